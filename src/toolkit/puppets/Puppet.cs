namespace Tarnwick.Toolkit.Puppets;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

/// <summary>
/// A physical skeleton of <see cref="Muscle"/>s beside an animated one. Each frame it reads the animated pose and then shows the
/// physical one in its place; each step the muscles strive for the pose that was read. Unlike a ragdoll it has no standing or fallen
/// mode, only weights, which its <see cref="Behaviours"/> or its owner turn up and down. Made by <see cref="PuppetBuilder"/>.
/// </summary>
[RunOrder(Order)]
public sealed partial class Puppet : Component
{
    /// <summary>After the components that move and pose a character. Whatever reads the final pose runs later still.</summary>
    public const int Order = 100;

    private const float DyingSeconds = 0.8f;

    [Authored] private bool _collidesWithItself;

    private bool _isReady;
    private bool _ignoresItself;
    private float _vigour = 1f;
    private PuppetBehaviour? _leader;

    /// <summary>Raised each frame before the animated pose is read: the moment to bend what the muscles will strive for.</summary>
    public event Action? BeforeReading;

    /// <summary>Raised each frame once the physical pose is shown: the moment for touches that are only to be seen.</summary>
    public event Action? AfterWriting;

    /// <summary>Each after its parent, the hips first.</summary>
    public List<Muscle> Muscles { get; set; } = [];

    public List<PuppetBehaviour> Behaviours { get; set; } = [];

    /// <summary>What the animated skeleton hangs on, and what is moved to walk it about.</summary>
    public Transform TargetRoot { get; set; } = null!;

    public RigAnimator? Animator { get; set; }

    /// <summary>How firmly the bodies are held to the animation in the world, 0 to 1. Without it the puppet falls.</summary>
    public float PinWeight { get; set; } = 1f;

    /// <summary>How hard the joints turn after the animation, 0 to 1.</summary>
    public float MuscleWeight { get; set; } = 1f;

    /// <summary>How much of the physical pose the skin shows, 0 to 1.</summary>
    public float MappingWeight { get; set; } = 1f;

    /// <summary>The stiffness of the joints at full weight. To stay as brisk, a scaled puppet needs it times the square of its scale.</summary>
    public float MuscleSpring { get; set; } = 100f;

    /// <summary>Damping on top of what the springs need, per second.</summary>
    public float MuscleDamper { get; set; }

    /// <summary>The joints' sockets move as the animation moves them.</summary>
    public bool UpdatesAnchors { get; set; } = true;

    /// <summary>The skin's bones take the place of their bodies, and not just their rotation. The hips and severed bones always do.</summary>
    public bool FollowsBoneShifts { get; set; } = true;

    public bool CollidesWithItself
    {
        get => _collidesWithItself;
        set
        {
            _collidesWithItself = value;
            if (_isReady)
                ApplySelfCollisions();
        }
    }

    [field: Authored]
    public bool IsDead { get; private set; }

    public Muscle Hips => Muscles[0];

    /// <summary>Where the character is. The puppet's own object stays where it was made.</summary>
    public Vector3 Position => TargetRoot.Position;

    public float Scale => Transform.WorldScale.Y;

    public BalanceBehaviour? Balance => Behaviours is [BalanceBehaviour first, ..] ? first : null;

    /// <summary>The behaviour in charge: the first, unless another has been activated.</summary>
    public PuppetBehaviour? Leader
    {
        get => _leader.IfAlive() ?? (Behaviours.Count > 0 ? Behaviours[0] : null);
        internal set => _leader = value == Balance ? null : value;
    }

    internal Pose RootPose => RootBody is { } body ? new Pose(body.Position, body.Rotation) : TargetRoot.Pose;

    private Body? RootBody => field ??= TargetRoot.Get<Body>();

    internal Vector3 RootVelocity => RootBody is { IsKinematic: false } body ? body.Velocity : Vector3.Zero;

    /// <summary>Drops the pins at once and lets the muscles ebb. One that is disabled falls when it is next brought back.</summary>
    public void Kill()
    {
        if (IsDead)
            return;

        IsDead = true;
        Balance?.Unpin();
        Loosen();
        CollidesWithItself = true;
    }

    public void Revive()
    {
        if (IsDead && _vigour <= 0f)
            Animator?.IsEnabled = true;

        (IsDead, _vigour) = (false, 1f);
    }

    /// <summary>Cuts a muscle off with all that hangs on it. The skin is the caller's to deal with.</summary>
    public void Sever(int index)
    {
        Muscle cut = Muscles[index];
        if (cut.Parent is null || !cut.Joint.IsEnabled)
            return;

        Loosen();
        cut.Joint.IsEnabled = false;
        PhysicsWorld.IgnorePair(cut.Body, cut.Parent.Body);
        foreach (Muscle muscle in Muscles.Where(muscle => muscle.HangsOn(cut)))
        {
            muscle.IsSevered = true;
            muscle.SetUpBody(isPosed: false, isSolid: true);
        }
    }

    /// <summary>Puts a severed limb back on its parent, whole.</summary>
    public void Reconnect(int index)
    {
        Muscle first = Muscles[index];
        while (first.Parent is { IsSevered: true } parent)
            first = parent;

        foreach (Muscle muscle in Muscles.Where(muscle => muscle.IsSevered && muscle.HangsOn(first)))
        {
            Muscle parent = muscle.Parent!;
            if (!muscle.Joint.IsEnabled)
                PhysicsWorld.IgnorePair(muscle.Body, parent.Body, ignore: false);

            var socket = new Pose(muscle.Joint.ConnectedAnchor * parent.Transform.WorldScale, muscle.Joint.RestRotation!.Value);
            muscle.Place(new Pose(parent.Body.Position, parent.Body.Rotation) * socket, parent.Body.Velocity);
            (muscle.IsSevered, muscle.Joint.IsEnabled) = (false, true);
        }

        SetUpBodies();
    }

    /// <summary>Puts the target root there and takes the body along at rest: in the skeleton's pose, or else in the one it has.</summary>
    public void Teleport(Vector3 position, Quaternion rotation, bool toTargets = true)
    {
        MakeReady();
        var target = new Pose(position, rotation);

        // The caller may have moved the root already, so the bodies' pose is reckoned from where they last saw it.
        Pose move = target * _lastRoot.Inverted;
        TargetRoot.Pose = _lastRoot = target;
        if (RootBody is { IsKinematic: false } body)
            body.Velocity = body.AngularVelocity = Vector3.Zero;

        foreach (Muscle muscle in Muscles)
        {
            if (!muscle.IsSevered)
                muscle.Place(toTargets ? muscle.Target.Pose : move * muscle.Transform.Pose, Vector3.Zero);
        }
    }

    /// <summary>Scales the puppet's parent about the character's feet, which may be far from that object's own origin.</summary>
    public void Resize(Vector3 scale)
    {
        Transform owner = Transform.Parent ?? Transform;
        Vector3 feet = TargetRoot.Position;
        owner.LocalScale = scale;
        owner.Position += feet - TargetRoot.Position;
        ReadAnimation();
        Muscles.ForEach(static muscle => muscle.MoveSocket());
    }

    /// <summary>Starts afresh under the first behaviour, with the bodies on the skeleton and the behaviours' multipliers at 1.</summary>
    public void Rebuild()
    {
        MakeReady();
        _leader = null;
        foreach (Muscle muscle in Muscles)
            muscle.PinMultiplier = muscle.MuscleMultiplier = muscle.DamperMultiplier = 1f;

        SetUpBodies();
        SnapToSkeleton();
    }

    protected override void WhenStarted() => MakeReady();

    private void MakeReady()
    {
        if (_isReady)
            return;

        _isReady = true;
        IgnoreOverlappingBodies();
        ApplySelfCollisions();
        SetUpBodies();
        SnapToSkeleton();
    }

    private void Ebb(float step)
    {
        if (!IsDead || _vigour <= 0f)
            return;

        _vigour = MathF.Max(_vigour - step / DyingSeconds, 0f);

        // Bones without a body, such as the fingers, would go on moving.
        if (_vigour <= 0f)
            Animator?.IsEnabled = false;
    }

    /// <summary>The trunk's pieces, and the limbs where they leave it, overlap in ordinary poses.</summary>
    private void IgnoreOverlappingBodies()
    {
        foreach (Muscle muscle in Muscles)
        {
            if (RootBody is { } capsule)
                PhysicsWorld.IgnorePair(muscle.Body, capsule);

            if (muscle.Parent?.Parent is { } grandparent)
                PhysicsWorld.IgnorePair(muscle.Body, grandparent.Body);

            foreach (Muscle sibling in Muscles.Take(muscle.Index).Where(other => other.Parent == muscle.Parent))
                PhysicsWorld.IgnorePair(muscle.Body, sibling.Body);
        }
    }

    private void ApplySelfCollisions()
    {
        if (_ignoresItself != _collidesWithItself)
            return;

        _ignoresItself = !_collidesWithItself;
        for (int i = 0; i < Muscles.Count; i++)
        {
            for (int other = 0; other < i; other++)
                PhysicsWorld.IgnorePair(Muscles[i].Body, Muscles[other].Body, _ignoresItself);
        }
    }
}
