namespace Tarnwick.Toolkit.Puppets;

using Tarnwick.Engine.Physics;

// The pin and the joint's drive.
public sealed partial class Muscle
{
    /// <summary>How fast a fully pinned body makes up its distance from the animation, per second.</summary>
    private const float PinRate = 35f;

    /// <summary>The fastest that it does so, in metres a second at scale 1. A body that something holds shoots off as fast once it is free.</summary>
    private const float PinSpeed = 8f;

    /// <summary>A weak pin closes the distance at this share of the rate, so that a limb drifts back instead of snapping.</summary>
    private const float WeakPinShare = 0.15f;

    /// <summary>From the puppet's spring to the square of the rate at which a limb swings.</summary>
    private const float SpringGain = 2f;

    private const float DampingRatio = 0.6f;
    private const float SlackStrength = 0.005f;

    /// <summary>The friction of a slack joint, in radians a second squared. It sets as the body lies, or that would ooze for seconds.</summary>
    private const float LooseFriction = 2.5f, SetFriction = 18f;

    private const float LooseSpinDamping = 1.2f, SetSpinDamping = 10f;

    /// <summary>A bone's radius of gyration over its bulk: stouter than it is, or any graze would set it whirling.</summary>
    private const float Stoutness = 0.4f;

    private float _weighedAt;

    /// <summary>The inertia of all that the joint swings, at scale 1.</summary>
    public float Load { get; set; }

    /// <summary>The length that the body's inertia is reckoned from, at scale 1.</summary>
    public float Bulk { get; set; }

    /// <summary>The joint's axes in the bone's space.</summary>
    public Quaternion Axes { get; set; } = Quaternion.Identity;

    /// <summary>A posed body has a layer of its own, on which it meets nothing, as nothing could stop it.</summary>
    internal void SetUpBody(bool isPosed, bool isSolid)
    {
        (Body.IsKinematic, Body.DetectsCollisions) = (isPosed, isSolid);
        SceneObject.Layer = isPosed ? Layers.StableRagdoll : Layers.Ragdoll;
    }

    internal void Place(Pose pose, Vector3 velocity)
    {
        (Body.Position, Body.Rotation) = (pose.Position, pose.Rotation);
        if (!Body.IsKinematic)
            (Body.Velocity, Body.AngularVelocity) = (velocity, Vector3.Zero);
    }

    internal void Follow(Pose target, Vector3 travel)
    {
        if (Body.IsKinematic)
            Body.MoveTo(target.Position + travel, target.Rotation);
    }

    internal void Pin(Pose target, Vector3 rootVelocity, float grip, float step)
    {
        if (grip <= 0f || Body.IsKinematic)
            return;

        // A steep curve, because even a tenth of the full correction in every step holds a body up.
        float share = 1f - MathF.Pow(1f - grip * grip * grip, step / Clock.DefaultStep);
        float rate = MathF.Min(PinRate * Maths.Lerp(WeakPinShare, 1f, grip * grip), 1f / step);
        (Vector3 axis, float degrees) = (target.Rotation * Body.Rotation.Inverted).AxisAndAngle;
        Vector3 spin = axis * (Maths.DeltaAngle(0f, degrees) * Maths.DegreesToRadians * rate);

        // The velocity is that of the centre of mass, whereas the target is for the joint.
        var swing = Vector3.Cross(spin, Body.WorldCenterOfMass - Body.Position);
        Vector3 lift = Body.UsesGravity ? -PhysicsWorld.Gravity * (step * grip * grip * (1f - share / 4f)) : Vector3.Zero;
        Vector3 pull = (Stray * rate).ClampedTo(PinSpeed * Puppet.Scale);
        Body.Velocity = Maths.Lerp(Body.Velocity, rootVelocity + pull + swing, share) + lift;
        Body.AngularVelocity = Maths.Lerp(Body.AngularVelocity, spin, share);
    }

    internal void Drive(float puppetStrength, float setting)
    {
        Weigh();
        Body.AngularDamping = Maths.Lerp(LooseSpinDamping, SetSpinDamping, IsSevered ? 0f : setting);
        if (Parent is null)
            return;

        float strength = IsSevered ? 0f : puppetStrength * MuscleWeight * MuscleMultiplier;
        if (strength < SlackStrength)
        {
            // The old target is left alone: any change would wake a body that has come to rest.
            float friction = Maths.Lerp(LooseFriction, SetFriction, IsSevered ? 0f : setting) + Puppet.MuscleDamper;
            Joint.SlerpDrive = new AxisDrive(0f, float.PositiveInfinity, Load * _weighedAt * friction);
            return;
        }

        float inertia = Load * _weighedAt * _weighedAt;
        float spring = Load * SpringGain * Puppet.MuscleSpring * strength;
        float damper = 2f * DampingRatio * MathF.Sqrt(spring * inertia) + Puppet.MuscleDamper * inertia;
        Quaternion rest = Parent.Animated.Rotation * Joint.RestRotation!.Value * Axes;
        Joint.SlerpDrive = new AxisDrive(spring, damper * Damper * DamperMultiplier);
        Joint.TargetRotation = Quaternion.Conjugate(Quaternion.Conjugate(rest) * Animated.Rotation * Axes);
    }

    /// <summary>Bones without a body, such as a collar bone, carry the joint about on its parent.</summary>
    internal void MoveSocket()
    {
        if (Parent is { } parent && !IsSevered)
            Joint.ConnectedAnchor = (parent.Animated.Inverted * Animated.Position).DividedBy(parent.Transform.WorldScale);
    }

    private void Weigh()
    {
        float scale = Transform.WorldScale.Y;
        if (MathF.Abs(scale - _weighedAt) < 1e-3f || scale <= 0f)
            return;

        _weighedAt = scale;
        float gyration = Stoutness * Bulk * scale;
        Body.Inertia = new Vector3(Body.Mass * gyration * gyration);
    }
}
