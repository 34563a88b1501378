namespace Tarnwick.Toolkit.Ragdolls;

using Tarnwick.Engine.Physics;

// What makes a fall look alive: the body braces, flails while it is fast, is stunned by a hard landing, and goes slack once it lies.
public sealed partial class RagdollRig
{
    /// <summary>How fast a limb at full strength swings to its target, in radians a second.</summary>
    private const float MuscleRate = 12f;

    private const float MuscleDampingRatio = 0.6f;

    /// <summary>
    /// The friction of a slack joint, as the rate at which it stops its limb in radians a second squared; gravity gives about 30.
    /// It starts low, so that limbs flop to the ground, and sets as the body lies: with mere damping it would ooze for seconds.
    /// </summary>
    private const float LooseFriction = 2.5f;

    private const float SetFriction = 18f;

    private const float SlackStrength = 0.04f;

    private const float CalmSpeed = 1.2f;
    private const float PanicSpeed = 6f;
    private const float StunningChange = 5f;
    private const float StunnedTone = 0.1f;
    private const float TensingSeconds = 0.6f;
    private const float RelaxingSeconds = 0.7f;
    private const float BracingSeconds = 0.15f;
    private const float StartledSeconds = 0.4f;
    private const float FlailsPerSecond = 1.5f;

    /// <summary>How hard the bones of a standing body are drawn after the animation, per second.</summary>
    private const float PinRate = 40f;

    private const float StrayDistance = 1.5f;

    private float _tone = 1f;
    private float _fallenFor;
    private float _flailTurns;
    private Vector3 _lastVelocity;
    private (float Target, float Rate, float Delay)? _fade;

    /// <summary>0 is limp, 1 is the usual strength.</summary>
    public float MusclePower { get; set; } = 1f;

    /// <summary>A second factor on the strength, for passing states that must not disturb a fade.</summary>
    public float MuscleMultiplier { get; set; } = 1f;

    /// <summary>How firmly the anchor of a standing body keeps to the animation, 0 to 1.</summary>
    public float AnchorSpring { get; set; } = 1f;

    /// <summary>The reflexes of a fall. Without them the muscles follow the animation and never tire.</summary>
    public RagdollFeature FallingPose { get; set; } = new();

    /// <summary>A standing body shows its physical pose only where it has just been bumped. Without this, it always does.</summary>
    public RagdollFeature BlendOnCollisions { get; set; } = new();

    /// <summary>Bigger bodies fall for longer, so all their speeds and times grow by this.</summary>
    private float Pace => MathF.Sqrt(_scale);

    /// <summary>Takes <see cref="MusclePower"/> to a value. Meanwhile a fallen body acts out its animation.</summary>
    public void FadeMuscles(float power, float seconds, float delay = 0f) =>
        _fade = (power, MathF.Abs(power - MusclePower) / MathF.Max(seconds, 1e-4f), delay);

    /// <summary>Call each step to bring <see cref="MuscleMultiplier"/> to a value; from 0 to 1 takes the given time.</summary>
    public void EaseMuscleMultiplier(float multiplier, float seconds) =>
        MuscleMultiplier = Maths.MoveTowards(MuscleMultiplier, multiplier, Clock.DeltaTime / MathF.Max(seconds, 1e-4f));

    private void AdvanceFades(float step)
    {
        if (_fade is not var (target, rate, delay))
            return;

        if (delay <= 0f)
            MusclePower = Maths.MoveTowards(MusclePower, target, rate * step);

        _fade = MusclePower == target ? null : (target, rate, delay - step);
    }

    private void StepFallen(float step)
    {
        if (!IsRunning || IsSuspended)
            return;

        _fallenFor += step;
        Vector3 velocity = Anchor.Body.Velocity;
        float speed = velocity.Length() / Pace;
        if (FallingPose.IsEnabled && _fade is null)
        {
            UpdateTone(speed, Vector3.Distance(velocity, _lastVelocity) / Pace, step / Pace);
            float bracing = Maths.Clamp01(_fallenFor / (BracingSeconds * Pace));
            DriveMuscles(_tone, bracing, Maths.InverseLerp(CalmSpeed, PanicSpeed, speed));
        }
        else
        {
            DriveMuscles(_tone = 1f, bracing: 0f, panic: 0f);
        }

        _lastVelocity = velocity;
        ConsiderGettingUp(step);
    }

    private void UpdateTone(float speed, float speedChange, float step)
    {
        _flailTurns += FlailsPerSecond * step;
        if (speedChange > StunningChange && speed * Pace < _lastVelocity.Length())
            _tone = MathF.Min(_tone, StunnedTone);

        float wanted = _fallenFor < StartledSeconds * Pace ? 1f : Maths.InverseLerp(CalmSpeed, PanicSpeed, speed);
        _tone = Maths.MoveTowards(_tone, wanted, step / (wanted > _tone ? TensingSeconds : RelaxingSeconds));
    }

    private void DriveMuscles(float tone, float bracing, float panic)
    {
        float strength = Mode == RagdollMode.Sleep ? 0f : MathF.Max(tone * MusclePower * MuscleMultiplier, 0f);
        float rate = MuscleRate * MathF.Sqrt(strength) / Pace;
        float damping = 2f * MuscleDampingRatio * rate;
        foreach (RagdollBone bone in Bones)
            Prefetch.Object(bone);

        foreach (RagdollBone bone in Bones)
        {
            if (bone.Parent is null || bone.IsSevered)
                continue;

            if (strength < SlackStrength)
            {
                Slacken(bone);
                continue;
            }

            float inertia = InertiaOf(bone);
            bone.Joint.SlerpDrive = new AxisDrive(inertia * rate * rate, inertia * damping);
            bone.Joint.TargetRotation = Quaternion.Conjugate(MuscleTarget(bone, bracing, panic));
        }
    }

    private Quaternion MuscleTarget(RagdollBone bone, float bracing, float panic)
    {
        if (bracing >= 1f)
            return bone.Reflex.At(_flailTurns, panic);

        Quaternion rest = bone.Parent!.Animated.Rotation * bone.Joint.RestRotation!.Value * bone.Axes;
        Quaternion animated = Quaternion.Conjugate(rest) * bone.Animated.Rotation * bone.Axes;
        return bracing <= 0f ? animated : Maths.Lerp(animated, bone.Reflex.At(_flailTurns, panic), bracing);
    }

    private float InertiaOf(RagdollBone bone) => bone.Load * _totalMass * _scale * _scale;

    /// <summary>The old target is left alone: any change would wake a body that has come to rest.</summary>
    private void Slacken(RagdollBone bone)
    {
        float friction = Maths.Lerp(LooseFriction, SetFriction, Setting);
        bone.Joint.SlerpDrive = new AxisDrive(0f, float.PositiveInfinity, InertiaOf(bone) * friction / _scale);
    }

    private void StepStanding(float step)
    {
        Pose root = Root.Get<Body>() is { } body ? new Pose(body.Position, body.Rotation) : Root.Pose;
        bool hasStrayed = Vector3.Distance(Anchor.Body.Position, root * Anchor.Animated.Position) > StrayDistance * _scale;
        DriveMuscles(tone: 1f, bracing: 0f, panic: 0f);
        foreach (RagdollBone bone in Bones)
        {
            if (bone.IsSevered)
                continue;

            Pose target = root * bone.Animated;
            if (hasStrayed)
                Place(bone, target);
            else if (bone.Body.IsKinematic)
                bone.Body.MoveTo(target.Position, target.Rotation);
            else
                Pin(bone, target, step);
        }
    }

    private void Pin(RagdollBone bone, Pose target, float step)
    {
        Body body = bone.Body;
        float grip = AnchorSpring * (bone.Parent is null ? 1f : MusclePower * MuscleMultiplier * (1f - 0.9f * bone.Jolt));
        float share = Maths.Clamp01(grip * PinRate * step);
        float rate = MathF.Min(PinRate, 1f / step);
        (Vector3 axis, float degrees) = (target.Rotation * body.Rotation.Inverted).AxisAndAngle;
        Vector3 spin = axis * (Maths.DeltaAngle(0f, degrees) * Maths.DegreesToRadians * rate);
        body.Velocity = Maths.Lerp(body.Velocity, (target.Position - body.Position) * rate, share);
        body.AngularVelocity = Maths.Lerp(body.AngularVelocity, spin, share);
    }
}
