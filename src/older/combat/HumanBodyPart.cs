using Game.HitReactionSystem;
using Tarnwick.Engine.Physics;

/// <summary>One physical bone of a character. It turns all that the world does to it into events, and decides nothing itself.</summary>
public class HumanBodyPart : Component, IPaintable, IHittable, IDamageable, ICollisionEnter, IDetachable, IPirceable
{
    private const float FastSpeed = 8f;
    private const float InertiaWhenFast = 4.2f;

    private readonly List<IPiercer> _piercers = [];
    private Vector3 _initialTensor;

    public event Action<PaintData, IPaintable>? PaintSignal;

    public event Action<IHittable, HitData>? Hitted;

    public event Action<Damage, IDamageable>? DamageTaken;

    public event Action<Contact, ICollisionEnter>? CollisionEnter;

    /// <summary>Raised while <see cref="Detached"/> is still false: listeners pass over parts that are off already.</summary>
    public event Action<IDetachable, DetachType>? DetachSignal;

    /// <summary>The bone of the skin that shows this one.</summary>
    public Transform? VisualBone { get; set; }

    [field: Authored]
    public Body Rigidbody { get => field ??= Require<Body>(); set; }

    public BodyPart BodyPartType { get; set; }

    /// <summary>Makes the bone hard to spin while it moves fast, which keeps a flung body from flailing apart.</summary>
    public bool ReduceInertia { get; set; } = true;

    public bool Detached { get; set; }

    public Transform PierceParent => Transform;

    public IReadOnlyList<IPiercer> AttachedPiercers => _piercers;

    public void Paint(PaintData paintData) => PaintSignal?.Invoke(paintData, this);

    public void Hit(HitData hitData) => Hitted?.Invoke(this, hitData);

    public void TakeDamage(Damage damage) => DamageTaken?.Invoke(damage, this);

    public void Detach(DetachType detachType)
    {
        if (Detached)
            return;

        DetachSignal?.Invoke(this, detachType);
        Detached = true;
    }

    /// <summary>Does nothing: these parts come off only through <see cref="Detach"/>.</summary>
    public void ReduceAttach(int reduceValue, DetachType detachType)
    {
    }

    public void AddPiercer(IPiercer piercer) => _piercers.Add(piercer);

    /// <summary>Forgets the piercers, which stay where they are.</summary>
    public void UnpierceAll() => _piercers.Clear();

    protected override void WhenEnabled() => _initialTensor = Rigidbody.Inertia;

    protected override void WhenContactBegins(Contact contact) => CollisionEnter?.Invoke(contact, this);

    protected override void EachPhysicsStep()
    {
        if (!ReduceInertia)
            return;

        Vector3 inertia = Rigidbody.Velocity.Length() > FastSpeed ? new Vector3(InertiaWhenFast) : _initialTensor;
        if (Rigidbody.Inertia != inertia)
            Rigidbody.Inertia = inertia;
    }
}
