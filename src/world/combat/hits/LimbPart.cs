namespace Core.Systems.InteractableSystem;

using Game.DamageSystem;
using Game.HitReactionSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>What weapons, blows and paint find on a ragdoll bone. It passes everything on to the body's owner.</summary>
public sealed class LimbPart : Component, IPaintable, IDamageable, IDetachable, IHittable, ICollisionEnter
{
    /// <summary>What any damage to the head counts as.</summary>
    public const float HeadDamage = 1000f;

    public event Action<Contact, ICollisionEnter>? CollisionEnter;

    public event Action<PaintData, IPaintable>? PaintSignal;

    public event Action<Damage, IDamageable>? DamageTaken;

    public event Action<IDetachable, DetachType>? DetachSignal;

    public event Action<IHittable, HitData>? Hitted;

    public bool Detached { get; set; }

    /// <summary>Neither shots nor what people swing knock this body over.</summary>
    public bool KnockoutBlocked { get; set; }

    public RagdollBone RagdollBone { get; private set; } = null!;

    /// <summary>Not named Construct, which the container would try to inject when a live body is copied.</summary>
    public void Bind(RagdollBone bone) => RagdollBone = bone;

    public void Paint(PaintData data) => PaintSignal?.Invoke(data, this);

    public void TakeDamage(Damage damage) =>
        DamageTaken?.Invoke(RagdollBone.Id == HumanBone.Head ? damage with { DamageCount = HeadDamage } : damage, this);

    public void Detach(DetachType type) => DetachSignal?.Invoke(this, type);

    public void Hit(HitData data) => Hitted?.Invoke(this, data);

    /// <summary>A limb comes off at once or not at all.</summary>
    public void ReduceAttach(int amount, DetachType type)
    {
    }

    protected override void WhenContactBegins(Contact contact) => CollisionEnter?.Invoke(contact, this);
}
