namespace Tarnwick.Toolkit.Puppets;

using Tarnwick.Engine.Physics;

public enum MotorMoveMode
{
    /// <summary>Turns to where it is going.</summary>
    Directional,

    /// <summary>Steps in any direction while it faces the look point.</summary>
    Strafe,
}

/// <summary>
/// Walks a character's capsule about as its <see cref="Controls"/> ask, at the speed of its animation, so that the feet do not slide.
/// While the character's puppet is down the motor waits, and the capsule is out of the way until the puppet is up again.
/// </summary>
public sealed partial class CharacterMotor : Component
{
    private const float GreatestTurnRate = 720f;
    private const float BriskTurnFactor = 3f;
    private const float StumbleFading = 2.6f;
    private const float FastestStumble = 3f;

    private BalanceBehaviour? _watchedBalance;
    private Vector3 _move;

    [Authored] private bool _isDown;

    public event Action? Jumped;

    public event Action? Landed;

    public Body Body { get; set; } = null!;

    public CapsuleCollider Capsule { get; set; } = null!;

    public MotorControls Controls { get; set; } = null!;

    public MotorAnimation Animation { get; set; } = null!;

    /// <summary>None for a character without a puppet.</summary>
    public BalanceBehaviour? Balance { get; set; }

    public MotorMoveMode MoveMode { get; set; }

    /// <summary>Turns to the look point even while it stands.</summary>
    public bool FacesLook { get; set; }

    /// <summary>Eases into each new heading. Without it, turns as fast as a body can.</summary>
    public bool SmoothRotation { get; set; } = true;

    /// <summary>Eased turns are several times brisker, as a character that follows a route needs.</summary>
    public bool InstantSmoothRotation { get; set; }

    /// <summary>The share of the angle still to go that is turned each second.</summary>
    public float TurnSpeed { get; set; } = 7f;

    /// <summary>How fast the pace follows the controls, in full runs a second.</summary>
    public float Acceleration { get; set; } = 4f;

    /// <summary>What the legs are to do, in the character's own space; a length of 1 is a run.</summary>
    public Vector3 Stride { get; private set; }

    /// <summary>In degrees a second.</summary>
    public float TurnRate { get; private set; }

    public bool IsStumbling => Stumble != Vector3.Zero;

    private Vector3 Stumble { get; set; }

    private bool IsInControl => Balance is null || Balance.State == BalanceState.Balanced;

    private float Scale => Transform.WorldScale.Y;

    /// <summary>Forgets the pace it had gathered.</summary>
    public void ClearMovement() => _move = Stride = Vector3.Zero;

    protected override void WhenDisabled()
    {
        Watch(null);
        ClearMovement();
        (Stumble, TurnRate, IsOnGround, _airborneFor) = (Vector3.Zero, 0f, true, 0f);
    }

    protected override void EachPhysicsStep()
    {
        float step = Clock.DeltaTime;
        bool wantsJump = Controls.Jump;
        Controls.Jump = false;
        Watch(Balance);
        SetDown(Balance is { State: BalanceState.Unpinned });

        // While it gets up, its limbs may push whoever lies on it against the capsule, and so all of them would fly off.
        Capsule.IsEnabled = IsInControl;
        if (_isDown || Body.IsKinematic)
        {
            StandStill();
            return;
        }

        Steer(step);
        Travel(wantsJump && IsInControl, step);
    }

    /// <summary>The capsule is wider than the trunk inside it, so most things that are thrown meet it first.</summary>
    protected override void WhenContactBegins(Contact contact)
    {
        if (Balance is not { } balance || contact.Body is null || !IsRunning)
            return;

        Muscle nearest = balance.Puppet.Hips;
        foreach (Muscle muscle in balance.Puppet.Muscles)
        {
            if (!muscle.IsSevered && Distance(muscle, contact.Point) < Distance(nearest, contact.Point))
                nearest = muscle;
        }

        balance.WhenBumped(nearest, contact);

        static float Distance(Muscle muscle, Vector3 point) => Vector3.DistanceSquared(muscle.Body.WorldCenterOfMass, point);
    }

    private void Watch(BalanceBehaviour? balance)
    {
        if (balance == _watchedBalance)
            return;

        _watchedBalance?.Staggered -= BeginStumble;
        _watchedBalance = balance;
        _watchedBalance?.Staggered += BeginStumble;
    }

    private void BeginStumble(Vector3 velocity) => Stumble = (Stumble + velocity).ClampedTo(FastestStumble);

    private void SetDown(bool isDown)
    {
        if (isDown == _isDown)
            return;

        (_isDown, Body.UsesGravity) = (isDown, !isDown);
        (Stumble, IsOnGround, _airborneFor) = (Vector3.Zero, true, 0f);
    }

    private void StandStill()
    {
        ClearMovement();
        TurnRate = 0f;
        if (!Body.IsKinematic)
            Body.Velocity = Body.AngularVelocity = Vector3.Zero;
    }

    private void Steer(float step)
    {
        Vector3 wanted = IsInControl ? Controls.Move.Horizontal.ClampedTo(1f) : Vector3.Zero;
        _move = Maths.MoveTowards(_move, wanted, Acceleration * step);
        Stumble = Maths.MoveTowards(Stumble, Vector3.Zero, StumbleFading * step);

        bool strafes = MoveMode == MotorMoveMode.Strafe;
        bool facesLook = strafes ? FacesLook || wanted.HasDirection : FacesLook && !wanted.HasDirection;
        Vector3 heading = facesLook ? (Controls.LookPoint - Body.Position).Horizontal : wanted;
        Vector3 forward = Body.Rotation * Vector3.Forward;
        float angle = heading.HasDirection && IsInControl && !IsStumbling ? Maths.DeltaAngle(forward.Yaw, heading.Yaw) : 0f;
        float briskness = SmoothRotation ? TurnSpeed * (InstantSmoothRotation ? BriskTurnFactor : 1f) : float.MaxValue;
        TurnRate = Maths.Clamp(angle * MathF.Min(briskness, 1f / MathF.Max(step, Clock.DefaultStep)), -GreatestTurnRate, GreatestTurnRate);
        Body.AngularVelocity = Vector3.Up * (TurnRate * Maths.DegreesToRadians);

        if (IsStumbling)
            Stride = Body.Rotation.Inverted * (_move / 2f + Stumble / FastestStumble).ClampedTo(1f);
        else if (strafes)
            Stride = Body.Rotation.Inverted * _move;
        else
            Stride = Vector3.Forward * (_move.Length() * Maths.InverseLerp(180f, 60f, MathF.Abs(angle)));
    }
}
