/*
 * Makes the clips for standing, walking, running, strafing and sneaking out of a few Style
 * presets. A public method takes a preset or mixes two with Between, then Curving, Strafe or Sneak
 * puts the wanted velocity or turn into a copy and bakes it. Style.Bake gives the gait two
 * footfalls and BodyAt, which poses everything above the legs for a phase. Idle is kept after its
 * first use, while the moving clips are baked anew at each call, so a caller that needs one again
 * should hold on to it.
 */
namespace Tarnwick.Data.People.Clips;

using Tarnwick.Data.Posing;
using Tarnwick.Engine.Animation;
using static BodySide;
using static Tarnwick.Data.Posing.Gait;

/// <summary>Standing, and every way of getting about on foot. In all gaits the left foot is under the body at phase 0.</summary>
public static class WalkClips
{
    public const float WalkSpeed = 1.5f;
    public const float RunSpeed = 4.4f;
    public const float SprintSpeed = 6.6f;
    public const float SneakSpeed = 1.2f;
    public const float StrafeAheadSpeed = 3.4f;
    public const float StrafeAsideSpeed = 2.4f;

    /// <summary>Degrees a second for each unit of the turn parameter.</summary>
    public const float TurnRate = 170f;

    private static readonly Style Stepping = new(new Gait(0.7f, Vector3.Zero, Contact: 0.55f) { Lift = 0.06f, PushOff = 12 })
    {
        Crouch = 0.016f,
        Bob = 0.005f,
        Stance = 0.125f,
        ArmSwing = 6,
    };

    /// <summary>
    /// At 1.5 metres a second and 0.94 seconds a cycle, one cycle covers 1.41 metres. Contact above
    /// a half makes the feet's times on the ground overlap, so a walk has no moment in the air.
    /// </summary>
    private static readonly Style Walking = new(new Gait(0.94f, Vector3.Forward * WalkSpeed, Contact: 0.57f)
    {
        Lift = 0.06f,
        HeelStrike = 18,
        PushOff = 42,
    })
    {
        Crouch = 0.033f,
        Bob = 0.023f,
        Lean = 4,
        HipSwing = 7,
        ArmSwing = 24,
        Behind = 0.045f,
    };

    private static readonly Style Running = new(
        new Gait(0.66f, Vector3.Forward * RunSpeed, Contact: 0.27f) { Lift = 0.27f, LiftTiming = 0.72f, HeelStrike = 8, PushOff = 52 })
    {
        Crouch = 0.05f,
        Bob = -0.024f,
        Lean = 13,
        HipSwing = 9,
        ArmSwing = 44,
        Elbow = 88,
        Fists = 0.8f,
        Stance = 0.075f,
        Behind = 0.1f,
    };

    /// <summary>
    /// Static fields are set in the order of the text, so Running has to stand above this and
    /// Strafing, and Walking above Sneaking; a copy from a field not yet set would throw.
    /// </summary>
    private static readonly Style Sprinting = Running with
    {
        Gait = Running.Gait with
        {
            Seconds = 0.56f,
            Velocity = Vector3.Forward * SprintSpeed,
            Contact = 0.21f,
            Lift = 0.36f,
            HeelStrike = 0
        },
        Lean = 22,
        ArmSwing = 60,
        Crouch = 0.068f,
    };

    private static readonly Style Strafing = Running with
    {
        Gait = new Gait(0.6f, Vector3.Zero, Contact: 0.32f) { Lift = 0.13f, LiftTiming = 0.9f, PushOff = 30 },
        Crouch = 0.085f,
        Bob = -0.018f,
        HipSwing = 4,
        ArmSwing = 20,
        Stance = 0.115f,
    };

    private static readonly Style Sneaking = Walking with
    {
        Gait = new Gait(0.8f, Vector3.Zero, Contact: 0.6f) { Lift = 0.07f, PushOff = 30 },
        Crouch = 0.36f,
        Bob = 0.008f,
        Lean = 38,
        ArmSwing = 10,
        Elbow = 60,
        Stance = 0.14f,
        Behind = -0.06f,
    };

    public static MotionClip Idle => field ??= ClipDraft.Idle("Idle", 4f, phase => Posture.Stand
        .Hips(0.012f * Wave(phase), -0.006f + 0.001f * Wave(2 * phase), 0, tilt: 1.2f * Wave(phase))
        .Back(lean: 1 + 1.2f * Wave(2 * phase), tilt: -1.8f * Wave(phase))
        .Head(nod: -1 - Wave(2 * phase), twist: 3 * Wave(phase + 0.2f))
        .Arms(forward: -3 + 1.5f * Wave(2 * phase + 0.1f), outward: 7, elbow: 16 + 2 * Wave(2 * phase))).Bake();

    /// <summary>On the spot; without a turn this is <see cref="Idle"/>.</summary>
    public static MotionClip TurnInPlace(float turn) => turn == 0 ? Idle : Curving("Turn", Stepping, turn);

    /// <summary>At a share of walking speed, with shorter steps. Merely blending a walk with standing would drag the feet.</summary>
    public static MotionClip Stroll(float share, float turn = 0) => Curving($"Stroll {share}", Between(Stepping, Walking, share), turn);

    public static MotionClip Walk(float turn = 0) => Curving("Walk", Walking, turn);

    /// <summary>A share of the way from a walk to a run.</summary>
    public static MotionClip Jog(float share, float turn = 0) => Curving($"Jog {share}", Between(Walking, Running, share), turn);

    public static MotionClip Run(float turn = 0) => Curving("Run", Running, turn);

    public static MotionClip Sprint(float turn = 0) => Curving("Sprint", Sprinting, turn);

    /// <summary>Moving with the chest kept to the front; each direction is from -1 to 1.</summary>
    public static MotionClip Strafe(float right, float forward)
    {
        if (right == 0 && forward == 0)
            return Idle;

        // The hips turn part of the way into the line of travel, so that the feet pass each other instead of crossing.
        var velocity = new Vector3(right * StrafeAsideSpeed, 0, forward * (forward > 0 ? StrafeAheadSpeed : StrafeAsideSpeed));
        // The full strafing stride is reached two thirds of the way out: a push of 0.4 gives a
        // share of 0.6, and 0.67 or more gives 1.
        Style stride = Between(Stepping, Strafing, MathF.Min(new Vector2(right, forward).Length() * 1.5f, 1f));
        // The hips turn 42 degrees going right, 32 going right and ahead, and 42 - 70 = -28 going
        // right and back. Going backwards, the feet move the other way through the cycle, so the
        // arm swing changes sign to stay opposed to the legs.
        Style style = stride with
        {
            Gait = stride.Gait with { Velocity = velocity, PushOff = forward < 0 ? 8 : stride.Gait.PushOff },
            HipTwist = right * (42 + forward * (forward > 0 ? -10 : 70)),
            Lean = 4 + 5 * forward,
            Behind = 0.05f * forward,
            ArmSwing = forward < 0 ? -stride.ArmSwing : stride.ArmSwing,
        };
        return style.Bake($"Strafe {right} {forward}");
    }

    /// <summary>Crouching; each direction is from -1 to 1.</summary>
    public static MotionClip Sneak(float right, float forward)
    {
        // Standing still keeps the zero velocity but slows the cycle to 2.4 seconds and drops lift
        // and push-off, so that the feet stay down while the body sways. Sideways goes at 0.6 of
        // the speed, 0.72 metres a second.
        Gait gait = right == 0 && forward == 0
            ? Sneaking.Gait with { Seconds = 2.4f, Lift = 0f, PushOff = 0 }
            : Sneaking.Gait with { Velocity = new Vector3(right * 0.6f, 0, forward) * SneakSpeed };
        return (Sneaking with { Gait = gait }).Bake($"Sneak {right} {forward}");
    }

    /// <summary>
    /// A Style property that is missing here falls back to its default in each mix, so a new one
    /// has to be added. Turn, Bank, HipTwist and the gait's TurnRate are left out, as Curving or
    /// Strafe sets those it needs afterwards. Stroll at 0.5 gets 0.82 seconds a cycle and 0.75
    /// metres a second.
    /// </summary>
    private static Style Between(Style from, Style to, float share)
    {
        var gait = new Gait(Mix(s => s.Gait.Seconds), Maths.Lerp(from.Gait.Velocity, to.Gait.Velocity, share), Mix(s => s.Gait.Contact))
        {
            Lift = Mix(s => s.Gait.Lift),
            LiftTiming = Mix(s => s.Gait.LiftTiming),
            HeelStrike = Mix(s => s.Gait.HeelStrike),
            PushOff = Mix(s => s.Gait.PushOff),
        };
        return new Style(gait)
        {
            Crouch = Mix(s => s.Crouch),
            Bob = Mix(s => s.Bob),
            Lean = Mix(s => s.Lean),
            HipSwing = Mix(s => s.HipSwing),
            ArmSwing = Mix(s => s.ArmSwing),
            Elbow = Mix(s => s.Elbow),
            Fists = Mix(s => s.Fists),
            Stance = Mix(s => s.Stance),
            Behind = Mix(s => s.Behind),
        };

        float Mix(Func<Style, float> of) => Maths.Lerp(of(from), of(to), share);
    }

    private static MotionClip Curving(string name, Style style, float turn)
    {
        const float HurryPerTurn = 0.22f;
        // Degrees of bank for each metre a second ahead, at a turn of 1: 2.25 for a walk, 6.6 for
        // a run, none on the spot.
        const float BankPerSpeed = 1.5f;

        // Long steps cannot follow a tight curve, so a walker takes quicker ones.
        float hurry =
            1f + HurryPerTurn * MathF.Abs(turn) * Maths.InverseLerp(Running.Gait.Contact, Walking.Gait.Contact, style.Gait.Contact);
        // The velocity stays, so a shorter cycle means shorter steps. A walk at a turn of 1 takes
        // 0.94 / 1.22 = 0.77 seconds, while a run's contact gives an InverseLerp of 0 and no
        // hurry.
        Gait gait = style.Gait with { TurnRate = turn * TurnRate, Seconds = style.Gait.Seconds / hurry };
        return (style with { Gait = gait, Turn = turn, Bank = turn * BankPerSpeed * gait.Velocity.Z })
            .Bake(turn == 0 ? name : $"{name} {turn}");
    }

    /// <summary>A gait, and how the body carries itself in it. Distances are metres and angles degrees.</summary>
    private sealed record Style(Gait Gait)
    {
        private const float GlanceIntoTurn = 14f;
        private const float ToesOut = 4f;

        public float Crouch { get; init; }

        /// <summary>A walker is highest over the standing foot, a runner lowest.</summary>
        public float Bob { get; init; }

        public float Lean { get; init; }

        public float HipSwing { get; init; }

        public float HipTwist { get; init; }

        public float ArmSwing { get; init; }

        public float Elbow { get; init; } = 22;

        public float Fists { get; init; } = 0.28f;

        /// <summary>From the line of travel to each foot.</summary>
        public float Stance { get; init; } = 0.09f;

        /// <summary>How far behind the hips the middle of a step lies.</summary>
        public float Behind { get; init; }

        public float Turn { get; init; }

        public float Bank { get; init; }

        public MotionClip Bake(string name) => Gait.Draft(name, [Foot("foot_l", Left, 0f), Foot("foot_r", Right, 0.5f)], BodyAt).Bake();

        /// <summary>
        /// The spot turns with the hips, so in a sideways strafe the feet stay side by side under
        /// the twisted pelvis. The toes point 4 degrees outward from wherever the hips face.
        /// </summary>
        private Footfall Foot(string bone, BodySide side, float phase) =>
            new(bone, phase, Quaternion.FromAngles(0, HipTwist, 0) * new Vector3(Stance * (int)side, 0, -Behind),
                HipTwist + ToesOut * (int)side);

        /// <summary>
        /// At phase 0 the weight is on the left foot: stride is 0 while weight and bounce are 1, so
        /// the hips shift to negative x, the left, and a positive Bob has them at their highest.
        /// </summary>
        private KeyPose BodyAt(float phase)
        {
            (float stride, float weight, float bounce) = (Wave(phase), Wave(phase + 0.25f), Wave(2 * phase + 0.25f));
            float sway = Gait.Contact > 0.5f ? 0.018f : 0.008f;
            float hipYaw = HipTwist - HipSwing * stride;
            float chestYaw = HipSwing * stride * 1.1f + Turn * GlanceIntoTurn / 2;
            // The twists add up along the spine to Turn * GlanceIntoTurn, so the face holds steady
            // while hips and chest swing. A walk at turn 1 and stride 1 has -7 in the hips, 21.7
            // in the back and -0.7 in the head, which makes 14.
            return Posture.Rest
                .Hips(Bank * 0.008f - sway * weight, Bob * bounce - Crouch - MathF.Abs(Bank) * 0.002f, 0, Lean / 2, hipYaw,
                    -2.5f * weight - Bank * 0.6f)
                .Back(Lean / 2 - Bob * 50 * bounce, chestYaw - hipYaw, 3f * weight - Bank * 0.3f)
                .Head(-Lean * 0.7f, Turn * GlanceIntoTurn - chestYaw, Bank * 0.4f)
                .Arm(Left, ArmSwing * stride - Elbow * 0.15f, outward: 9, Elbow + MathF.Abs(ArmSwing) * 0.4f * Wave(phase - 0.06f),
                    Elbow * 0.14f)
                .Arm(Right, -ArmSwing * stride - Elbow * 0.15f, outward: 9, Elbow - MathF.Abs(ArmSwing) * 0.4f * Wave(phase - 0.06f),
                    Elbow * 0.14f)
                .Grip(Fists);
        }
    }
}
