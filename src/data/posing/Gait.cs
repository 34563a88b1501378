namespace Tarnwick.Data.Posing;

using Tarnwick.Engine.Animation;

/// <summary>
/// A way of walking, on any number of legs. A foot on the ground moves exactly against the root's travel and turn, so it does not
/// slide. Gaits that are to be blended must give each foot the same phase.
/// </summary>
/// <param name="Seconds">One cycle: a step with every foot.</param>
/// <param name="Velocity">Metres a second in the model's axes.</param>
/// <param name="Contact">The share of the cycle that a foot is down: above a half is a walk, below it a run.</param>
public sealed record Gait(float Seconds, Vector3 Velocity, float Contact)
{
    public const string StepEvent = "ID_STEP";

    // A foot leaves and meets the ground at the ground's own speed, unless that would carry it further than this many steps.
    private const float LongestFollowThrough = 1.15f;

    /// <summary>Degrees a second, to the right.</summary>
    public float TurnRate { get; init; }

    /// <summary>How high a foot is raised.</summary>
    public float Lift { get; init; } = 0.08f;

    /// <summary>Below 1 the foot is highest early in its swing, as when a runner's heel kicks up.</summary>
    public float LiftTiming { get; init; } = 1f;

    /// <summary>Degrees that the toes are raised as the foot lands.</summary>
    public float HeelStrike { get; init; }

    /// <summary>Degrees that the heel is raised as the foot leaves.</summary>
    public float PushOff { get; init; }

    /// <summary>A sine with a period of 1.</summary>
    public static float Wave(float phase) => MathF.Sin(phase * MathF.Tau);

    /// <summary>A looping clip with root motion and footstep events.</summary>
    /// <param name="name">The clip's name.</param>
    /// <param name="feet">The legs that carry the body.</param>
    /// <param name="bodyAt">The rest of the pose at each phase: bob, sway, arms, tail.</param>
    public ClipDraft Draft(string name, Footfall[] feet, Func<float, KeyPose> bodyAt) =>
        new(name, Seconds, phase => feet.Aggregate(bodyAt(phase), (pose, foot) => Step(pose, foot, phase)))
        {
            Loops = true,
            Velocity = Velocity,
            TurnRate = TurnRate,
            Events = Array.ConvertAll(feet, foot => new ClipEvent(StepEvent, Wrapped(foot.Phase - Contact / 2))),
        };

    private static float Wrapped(float phase) => phase - MathF.Floor(phase);

    private static float Eased(float from, float to, float value) => Maths.InverseLerp(from, to, value) is var t ? t * t * (3 - 2 * t) : 0;

    private KeyPose Step(KeyPose pose, Footfall foot, float phase)
    {
        float sinceLanding = Wrapped(phase - foot.Phase + Contact / 2);
        if (sinceLanding > Contact)
            return Swing(pose, foot, (sinceLanding - Contact) / (1f - Contact));

        (float share, float time) = (sinceLanding / Contact, (sinceLanding - Contact / 2) * Seconds);
        float pitch = PushOff * MathF.Pow(Maths.InverseLerp(0.5f, 1f, share), 2) - HeelStrike * (1f - Eased(0f, 0.28f, share));
        return pose.Plant(foot.Foot, OnGround(foot, time), foot.Yaw - TurnRate * time, pitch);
    }

    private KeyPose Swing(KeyPose pose, Footfall foot, float share)
    {
        float half = Contact * Seconds / 2;
        Vector3 slope = -Velocity * (MathF.Min(1f - Contact, Contact * LongestFollowThrough) * Seconds);
        Vector3 ground = Timeline.Hermite(OnGround(foot, half), slope, OnGround(foot, -half), slope, share);
        float height = Lift * MathF.Sin(MathF.PI * MathF.Pow(share, LiftTiming));
        float yaw = foot.Yaw + TurnRate * Maths.Lerp(-half, half, Eased(0f, 1f, share));
        float pitch = Maths.Lerp(PushOff, -HeelStrike, Eased(0.2f, 0.95f, share));
        KeyPose lifted = pose.Plant(foot.Foot, ground + Vector3.UnitY * height, yaw, pitch);

        int toe = pose.Skeleton.Limbs[pose.Skeleton.LimbIndexOf(foot.Foot)].Toe;
        return toe < 0 ? lifted : lifted.Turn(pose.Skeleton.Bones[toe].Name, -PushOff * (1f - Eased(0f, 0.3f, share)));
    }

    /// <summary>Where the spot that the foot stands on lies, seen from the root, some time after the foot was at home.</summary>
    private Vector3 OnGround(Footfall foot, float time)
    {
        // On a curve the root covers the chord of its arc, which points half-way round the turn.
        float halfTurn = float.DegreesToRadians(TurnRate * time / 2);
        float chordShare = MathF.Abs(halfTurn) > 1e-4f ? MathF.Sin(halfTurn) / halfTurn : 1f;
        Vector3 travelled = Quaternion.FromAngles(0, TurnRate * time / 2, 0) * Velocity * (time * chordShare);
        return Quaternion.FromAngles(0, -TurnRate * time, 0) * (foot.Home - travelled);
    }
}
