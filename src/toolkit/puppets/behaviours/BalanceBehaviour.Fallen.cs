namespace Tarnwick.Toolkit.Puppets;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

// Falling, lying and getting up.
public sealed partial class BalanceBehaviour
{
    private const float FallFadeSeconds = 0.25f;
    private const float FallingTone = 0.5f;
    private const float CalmSpeed = 1f, PanicSpeed = 4f;
    private const float RelaxingSeconds = 1.2f;
    private const float StillSpeed = 0.4f, RestlessSpeed = 2f;

    /// <summary>A body that is on the ground but never quite still gets up after this long all the same.</summary>
    private const float RestlessSeconds = 5f;

    private const float GroundReach = 1f;

    /// <summary>The root is not moved for less, so that a body at rest costs nothing.</summary>
    private const float RootSlack = 0.02f;

    private float _tone;
    private float _downFor;
    private float _stillFor;
    private float _risingFor;

    public bool CanGetUp { get; set; } = true;

    /// <summary>How long the body lies still before it gets up.</summary>
    public float GetUpDelay { get; set; } = 1f;

    /// <summary>Getting up lasts as long as its animator state, and at least this long.</summary>
    public float LeastGetUpSeconds { get; set; } = 1f;

    public string FallingState { get; set; } = "Falling";

    public string GetUpFromFront { get; set; } = "GetUpProne";

    public string GetUpFromBack { get; set; } = "GetUpSupine";

    public LayerMask Ground { get; set; } = CharacterMotor.SolidGround;

    /// <summary>The way the character faces, in the space of its hips.</summary>
    public Vector3 Front { get; set; } = Vector3.Forward;

    /// <summary>From the hips to the head, in the space of the hips.</summary>
    public Vector3 Spine { get; set; } = Vector3.Up;

    public bool LiesFaceDown => (Puppet.Hips.Body.Rotation * Front).Y < 0f;

    private float Pace => MathF.Sqrt(Puppet.Scale);

    /// <summary>Whatever looks for the character, such as a camera or a save, looks at its root.</summary>
    protected internal override void BeforeReading()
    {
        if (State != BalanceState.Unpinned)
            return;

        float lowest = float.MaxValue;
        foreach (Muscle muscle in Puppet.Muscles)
            lowest = muscle.IsSevered ? lowest : MathF.Min(lowest, muscle.Transform.Position.Y);

        Vector3 place = Puppet.Hips.Transform.Position with { Y = lowest };
        if (Vector3.Distance(place, Puppet.Position) > RootSlack * Puppet.Scale)
            Puppet.MoveRoot(new Pose(place, Puppet.TargetRoot.Rotation));
    }

    internal void SetTone(float tone)
    {
        _tone = tone;
        foreach (Muscle muscle in Puppet.Muscles)
            (muscle.PinMultiplier, muscle.MuscleMultiplier) = (0f, tone);
    }

    internal bool FindGround(out RayHit ground) =>
        Cast.Ray(Puppet.Hips.Body.Position, Vector3.Down, out ground, GroundReach * Puppet.Scale, Ground, Triggers.Ignore);

    private void BeginFall()
    {
        _shock = 0f;
        SetTone(FallingTone);
        if (Puppet.Animator is not { IsRunning: true } animator || !animator.HasState(FallingState))
            return;

        animator.Get<ClipPlayer>()?.ReturnToController();
        animator.FadeTo(FallingState, FallFadeSeconds);
    }

    private void StepFallen(float step)
    {
        Puppet.Loosen();
        bool isOnGround = FindGround(out RayHit ground);

        // Measured against the ground, which may be the bed of a lorry.
        Vector3 groundVelocity = isOnGround ? ground.Body?.VelocityAt(ground.Point) ?? Vector3.Zero : Vector3.Zero;
        float speed = Vector3.Distance(Puppet.Hips.Body.Velocity, groundVelocity) / Pace;
        SetTone(Maths.MoveTowards(_tone, FallingTone * Maths.InverseLerp(CalmSpeed, PanicSpeed, speed), step / RelaxingSeconds));

        bool mayRise = CanGetUp && !Puppet.IsDead && isOnGround && !Puppet.Hips.Body.IsKinematic;
        _stillFor = mayRise && speed < StillSpeed ? _stillFor + step : 0f;
        _downFor = mayRise && speed < RestlessSpeed ? _downFor + step : 0f;
        if (_stillFor > GetUpDelay || _downFor > RestlessSeconds)
            BeginToRise(ground.Point.Y);
    }

    /// <summary>Lays the first pose of the get-up over the body as it lies. The pins then draw the limbs into it as they tighten.</summary>
    private void BeginToRise(float floor)
    {
        string state = LiesFaceDown ? GetUpFromFront : GetUpFromBack;
        if (Puppet.Animator is { IsRunning: true } animator && animator.HasState(state))
        {
            animator.Play(state, progress: 0f);
            animator.Advance(0f);
        }

        Puppet.ReadAnimation();
        Muscle hips = Puppet.Hips;
        var facing = Quaternion.FromAngles(0f, Heading(hips.Body.Rotation).Yaw - Heading(hips.Animated.Rotation).Yaw, 0f);
        Puppet.MoveRoot(new Pose((hips.Body.Position - facing * hips.Animated.Position) with { Y = floor }, facing));
        (State, _risingFor) = (BalanceState.GettingUp, 0f);
    }

    /// <summary>From the hips towards the head. For a body that sits or kneels, the way it would topple onto the same side.</summary>
    private Vector3 Heading(Quaternion hips)
    {
        (Vector3 spine, Vector3 front) = (hips * Spine, hips * Front);
        return spine.Horizontal + front.Horizontal * (MathF.Abs(spine.Y) * (front.Y > 0.01f ? -1f : 1f));
    }

    private void StepRising(float step, bool arePinsTight)
    {
        _risingFor += step;
        MotionId playing = Puppet.Animator is { IsRunning: true } animator ? animator.State().Name : default;
        if (_risingFor < LeastGetUpSeconds || !arePinsTight || playing == GetUpFromFront || playing == GetUpFromBack)
            return;

        (State, _calmFor) = (BalanceState.Balanced, 0f);
        RegainedBalance.Invoke();
    }
}
