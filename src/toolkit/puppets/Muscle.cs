namespace Tarnwick.Toolkit.Puppets;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>
/// One body of a <see cref="Puppets.Puppet"/>. A pin draws it after its animated bone through the world, and its joint turns it against
/// its parent as the animation does. It sits on the object of its body, marks that as part of a puppet, and passes on what hits it.
/// </summary>
public sealed partial class Muscle : Component
{
    /// <summary>More than any balance can stand.</summary>
    private const float OverwhelmingUnpin = 1_000_000f;

    private SkinBone? _skin;

    public Puppet Puppet { get; set; } = null!;

    public int Index { get; set; }

    public HumanBone? Id { get; set; }

    /// <summary>The animated bone. A severed muscle may be given another transform to carry along.</summary>
    public Transform Target { get; set; } = null!;

    public Body Body { get; set; } = null!;

    public Collider Collider { get; set; } = null!;

    /// <summary>The first muscle's is always disabled, and so is that of a muscle that was cut off.</summary>
    public AxisJoint Joint { get; set; } = null!;

    /// <summary>None for the first muscle.</summary>
    public Muscle? Parent { get; set; }

    /// <summary>This muscle's own share of the puppet's pin weight.</summary>
    public float PinWeight { get; set; } = 1f;

    public float MuscleWeight { get; set; } = 1f;

    public float Damper { get; set; } = 1f;

    public float MappingWeight { get; set; } = 1f;

    /// <summary>A second factor on <see cref="PinWeight"/>, for whatever keeps the balance to write each step.</summary>
    public float PinMultiplier { get; set; } = 1f;

    public float MuscleMultiplier { get; set; } = 1f;

    public float DamperMultiplier { get; set; } = 1f;

    /// <summary>Cut off, or hanging on a muscle that is.</summary>
    [field: Authored]
    public bool IsSevered { get; internal set; }

    /// <summary>From the body to where the animation wants it, in metres. None while the body is posed.</summary>
    public Vector3 Stray => Body.IsKinematic ? Vector3.Zero : (Puppet.RootPose * Animated).Position - Body.Position;

    /// <summary><see cref="Stray"/> as the velocity that would make it good in one step.</summary>
    public Vector3 PinOffset => Stray / Clock.DefaultStep;

    /// <summary>How firmly it is pinned, all weights taken together.</summary>
    public float Grip => IsSevered || Puppet.IsDead ? 0f : Maths.Clamp01(Puppet.PinWeight * PinWeight * PinMultiplier);

    /// <summary>Where the animation last wanted the bone, relative to the puppet's target root but in metres.</summary>
    internal Pose Animated { get; set; } = Pose.Identity;

    internal SkinBone Skin => _skin?.Transform == Target ? _skin : _skin = new SkinBone(Target, physical: null);

    public static Muscle? Of(Collider? collider) => collider?.Body?.Get<Muscle>();

    public bool HangsOn(Muscle other) => this == other || (Parent?.HangsOn(other) ?? false);

    /// <summary>How many joints lie between the two.</summary>
    public int JointsTo(Muscle other) => this == other ? 0 : 1 + (Index > other.Index ? Parent!.JointsTo(other) : JointsTo(other.Parent!));

    /// <summary>Loosens the pins round this muscle, and pushes it with a force that lasts for one step of the usual length.</summary>
    public void Hit(float unpin, Vector3 force, Vector3 point)
    {
        if (!IsSevered)
            Puppet.Leader?.WhenHit(this, unpin, force);

        Body.AddForceAt(Bearable(force * Clock.DefaultStep), point, ForceKind.Impulse);
    }

    /// <summary>Fells the puppet without pushing it.</summary>
    public void KnockLoose()
    {
        Puppet.Balance?.Unpin();
        Hit(OverwhelmingUnpin, Vector3.Zero, Body.Position);
    }

    protected override void WhenContactBegins(Contact contact)
    {
        if (!IsSevered && Puppet.IsRunning)
            Puppet.Leader?.WhenBumped(this, contact);
    }

    /// <summary>A blow that would send a hand off any faster only tears at the joints, and looks no harder.</summary>
    private Vector3 Bearable(Vector3 impulse)
    {
        const float greatestSpeed = 25f;
        return impulse.ClampedTo(Body.Mass * greatestSpeed);
    }
}
