/*
 * Makes a creature's motion clips from its skeleton, hip height and speeds, and joins them into
 * controllers. Trunk poses the body for a moment of the cycle; Planted then holds the feet still
 * for standing, while Stride has a Gait move them. Gestures such as Attack start and end in Stand,
 * so they join onto the idle stance. Most results are built at first reading and then kept, so the
 * species must be ready before that, and later changes to it would not show in them.
 */
namespace Tarnwick.Data.Creatures;

using Tarnwick.Data.Posing;
using Tarnwick.Engine.Animation;
using static Species;

/// <summary>The clips that every creature has, fitted to its skeleton and its speeds, and the controllers that play them.</summary>
internal sealed class CreatureClips(Species species)
{
    /// <summary>
    /// The event and state names are matched as text, so whatever listens for an event or plays a
    /// state should use these constants.
    /// </summary>
    public const string CryEvent = "Cry";
    public const string SnapEvent = "Snap";
    public const string Moving = "Movement";
    public const string Rising = "GetUp";
    public const float Fade = 0.2f;

    /// <summary>
    /// The getting-up clip is one second long, so its exit opens at 0.9 seconds and fades while the
    /// last of the rise plays.
    /// </summary>
    private const float NearlyOver = 0.9f;

    /// <summary>
    /// Read once at construction, so the hip height must be known by then. Body shifts and foot
    /// lift are multiples of it, which fits the same poses to large and small creatures.
    /// </summary>
    private readonly float _size = species.HipHeight;

    /// <summary>
    /// The jaw opens to 45 degrees, shuts at the deepest point of the lunge, and then the head
    /// shakes to both sides. The snap event falls while the jaw is closing.
    /// </summary>
    public MotionClip Attack => field ??= new Timeline(Stand)
        .At(0.1f, Acting(rearing: -0.7f, jaw: 45f))
        .At(0.2f, Acting(rearing: -1f, jaw: 0f))
        .At(0.36f, Acting(rearing: -0.3f, jaw: 4f, shake: 22f))
        .At(0.54f, Acting(rearing: 0.1f, jaw: 4f, shake: -20f))
        .At(0.8f, Stand).Draft("Attack").Event(SnapEvent, 0.15f).Bake();

    public MotionClip Roar => field ??= new Timeline(Stand)
        .At(0.2f, Acting(rearing: -0.25f, jaw: 5f))
        .At(0.5f, Acting(rearing: 1f, jaw: 48f, shake: 8f))
        .At(0.8f, Acting(rearing: 0.8f, jaw: 52f, shake: -14f))
        .At(1.1f, Acting(rearing: 0.6f, jaw: 44f, shake: 12f))
        .At(1.5f, Stand).Draft("Roar").Event(CryEvent, 0.25f).Bake();

    public MotionClip Spit => field ??= new Timeline(Stand)
        .At(0.25f, Acting(rearing: 0.5f, jaw: 15f, shake: -18f))
        .At(0.45f, Acting(rearing: -0.7f, jaw: 50f, shake: 14f))
        .At(0.9f, Stand).Draft("Spit").Bake();

    /// <summary>Standing, walking and running.</summary>
    public MotionClip[] Paces => field ??=
    [
        ClipDraft.Idle("Idle", 4f, phase => Planted(Trunk(phase, 0f)).Nudge(Head, 0f, 16f * Gait.Wave(phase))).Bake(),
        Stride("Walk", species.Speed.Walk, contact: species.Hops ? 0.35f : 0.58f, effort: 0.45f),
        Stride("Run", species.Speed.Run, contact: species.Hops ? 0.16f : 0.3f, effort: 1f),
    ];

    /// <summary>For a root-motion movement.</summary>
    public MotionController Walker => field ??= Controller("OnGround", Gaits("Forward"));

    /// <summary>For an <see cref="Animal"/>, which can also lie down.</summary>
    public MotionController Steered => field ??= Controller(
        "IsGrounded", Gaits("MovementVelocityZ"), pace: "MovementSpeedScale",
        special: ("IsCrouching", ClipDraft.Idle("Crouch", 3f, phase => Crouched.Nudge(Head, 3f * Gait.Wave(phase))).Bake()));

    public KeyPose Stand => field ??= Planted(Trunk(phase: 0f, effort: 0f));

    /// <summary>
    /// Lowers the hips by 0.38 of their height, so by 0.19 for a creature with hips at 0.5. Made
    /// anew at each read, though Stand is kept.
    /// </summary>
    public KeyPose Crouched => Stand.Shift(Hips, 0f, -0.38f * _size, 0f).Nudge(Head, 12f);

    private Skeleton Skeleton => species.Skeleton;

    private IEnumerable<Skeleton.Bone> Feet => Skeleton.Limbs.Select(limb => Skeleton.Bones[limb.End]);

    /// <summary>A walker's controller that goes over to the given motion while "Fly" is on.</summary>
    public MotionController Flyer(Motion flight) => Controller("OnGround", Gaits("Forward"), special: ("Fly", flight));

    /// <summary>Rearing up at 1, lunging at -1.</summary>
    private KeyPose Acting(float rearing, float jaw, float shake = 0f) => species.Gesture(
        Stand.Shift(Hips, 0f, _size * (0.05f * rearing - 0.09f), -0.12f * _size * rearing)
            .Turn(Hips, -9f * rearing, 0.2f * shake).Turn(Chest, -10f * rearing, 0.4f * shake)
            .Turn(Head, -12f * rearing - 0.3f * jaw, shake, -0.6f * shake).Turn(Jaw, jaw)
            .Ripple(species.Tail, new Vector3(10f * rearing, -0.5f * shake, 0f), phase: 0.25f, lag: 0f),
        rearing);

    /// <summary>
    /// Passes the pose from foot to foot, fixing each one at the ground position it has in the
    /// skeleton's rest pose.
    /// </summary>
    private KeyPose Planted(KeyPose pose) => Feet.Aggregate(pose, (planted, foot) => planted.Plant(foot.Name, foot.Position.Horizontal));

    /// <summary>
    /// Poses everything but the legs. Phase is the place in the cycle, and effort goes from 0 for
    /// standing through 0.45 for walking to 1 for running.
    /// </summary>
    private KeyPose Trunk(float phase, float effort)
    {
        float sway = species.Hops ? 0f : Gait.Wave(phase) * effort;
        // A hopper rises once in a cycle and not at all without effort. Others bob twice, once for
        // each step, and keep a slight movement of 0.012 even when standing.
        float bounce = species.Hops
            ? effort * (0.35f + 0.45f * Gait.Wave(phase - 0.25f))
            : (0.012f + 0.03f * effort) * Gait.Wave(2f * phase - 0.25f);
        // Taken off again in the head's turn below, so the head stays level while the hips tilt.
        float rocking = species.Hops ? -14f * effort * Gait.Wave(phase) : 5f * effort;
        KeyPose pose = Skeleton.Rest
            .Shift(Hips, 0f, _size * (bounce - 0.04f - 0.05f * effort), 0f)
            .Turn(Hips, rocking, 5f * sway, 4f * sway)
            .Turn(Chest, 1.5f * Gait.Wave(2f * phase), -7f * sway)
            .Turn(Head, (2f + 3f * effort) * Gait.Wave(2f * phase - 0.15f) - rocking, 2f * sway, -3f * sway)
            .Turn(Jaw, 4f + 12f * effort + 3f * Gait.Wave(2f * phase))
            .Ripple(species.Tail, new Vector3(0f, 10f, 0f), phase, lag: 0.14f);
        // The species has the last word, so its flourish can override anything set above.
        return species.Flourish(pose, phase, effort);
    }

    /// <summary>
    /// The speed parameter is a share and not metres a second: 0 is idle, 0.5 walking and 1
    /// running, whatever the species' real speeds. The indices rely on the order in Paces.
    /// </summary>
    public MotionBlend Gaits(MotionId speed) => new(speed, (0f, Paces[0]), (0.5f, Paces[1]), (1f, Paces[2]));

    /// <summary>The legs' length sets how far a foot can travel on the ground, and so the rhythm.</summary>
    private MotionClip Stride(string name, float speed, float contact, float effort)
    {
        // A planted foot must slide back exactly as fast as the body advances, or it would skate.
        // With thighs 1 m up, a run at 6 m/s and contact 0.3, travel is 0.9 and a cycle lasts 0.9
        // / (6 × 0.3) = 0.5 seconds. The speed must be above zero, as it is a divisor.
        float travel = Skeleton["thigh_r"].Position.Y * (0.55f + 0.35f * effort);
        var gait = new Gait(travel / (speed * contact), Vector3.Forward * speed, contact)
        {
            Lift = _size * effort * (species.Hops ? 0.85f : 0.28f),
            PushOff = 25f * effort,
        };
        Footfall[] feet = [.. Feet.Select(foot => new Footfall(foot.Name, PhaseOf(foot), foot.Position.Horizontal))];
        return gait.Draft(name, feet, phase => Trunk(phase, effort)).Bake();
    }

    /// <summary>Four legs trot: each forefoot goes with the opposite hind foot.</summary>
    private float PhaseOf(Skeleton.Bone foot) =>
        species.Hops || foot.Position.X > 0f == foot.Name.StartsWith("foot", StringComparison.Ordinal) ? 0f : 0.5f;

    /// <summary>
    /// The thighs swing in opposite directions from a shared lean of -20 degrees. No foot is
    /// planted, since this serves the airborne and writhing motions.
    /// </summary>
    private KeyPose Kicking(float phase, float swing) => species.Flourish(Skeleton.Rest, phase, effort: 1f)
        .Turn("thigh_r", swing * Gait.Wave(phase) - 20f).Turn("thigh_l", -swing * Gait.Wave(phase) - 20f)
        .Turn("shin_r", 30f).Turn("shin_l", 30f).Turn(Head, 0.3f * swing * Gait.Wave(phase)).Turn(Jaw, 25f)
        .Ripple(species.Tail, new Vector3(0f, 0.5f * swing, 0f), phase, lag: 0.14f);

    /// <summary>
    /// No exit leads to the Rising or InjuredTest states, so they have to be played by name.
    /// </summary>
    private MotionController Controller(
        MotionId onGround, Motion gaits, MotionId pace = default, (MotionId Flag, Motion Motion)? special = null)
    {
        const string Airborne = "Airborne", Special = "Special";
        // Without a special motion this is empty, and the states below get no exit to a state that
        // was never added.
        StateExit[] toSpecial = special is { Flag: var flag } ? [new(Special, Fade, When.On(flag))] : [];
        List<MotionState> states =
        [
            new(Moving, gaits) { SpeedParameter = pace, Exits = [.. toSpecial, new(Airborne, Fade, When.Off(onGround))] },
            new(Airborne, ClipDraft.Idle(Airborne, 0.7f, phase => Kicking(phase, swing: 12f)).Bake())
            {
                // Landing fades in 0.1 seconds, half the usual time, so the legs stop kicking soon
                // after touching down.
                Exits = [.. toSpecial, new(Moving, Fade / 2f, When.On(onGround))],
            },
            new(Rising, new Timeline(Crouched).At(0.45f, Crouched).At(1f, Stand).Draft(Rising).Bake())
            {
                Tag = "StandingUp",
                Exits = [new(Moving, Fade) { After = NearlyOver }],
            },
            new("InjuredTest", ClipDraft.Idle("Writhe", 1.4f, phase => Kicking(phase, swing: 35f)).Bake()),
        ];
        // Ignores the ground flag, so a flyer keeps its flight motion until its own flag goes off.
        // If it is still in the air then, Moving passes it on to Airborne.
        if (special is var (held, motion))
            states.Add(new MotionState(Special, motion) { Exits = [new(Moving, Fade, When.Off(held))] });

        // The ground flag starts on, so a new creature stands and does not begin by kicking in the
        // air.
        return new MotionController(new MotionLayer([.. states])) { AssetName = species.Name, Defaults = { [onGround] = 1f } };
    }
}
