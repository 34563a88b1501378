/*
 * Puts together motion controllers from the people's clips, each on first use and then kept.
 * Private helpers supply the parts: Playing gives a layer of one state, Leading a state that moves
 * on by itself, Paced and Striding blends that follow parameters, and Actions a layer that rests
 * between single acts. State names, parameter names and the order of layers are a contract with
 * the components that drive them, so a renamed string or a moved layer breaks the link without a
 * compile error.
 */
namespace Tarnwick.Data.Demos.Exhibits;

using Tarnwick.Data.Older.Characters;
using Tarnwick.Data.People;
using Tarnwick.Data.People.Clips;
using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Posing;

/// <summary>The people's clips, in the states and under the parameters that the exhibits' components ask for.</summary>
internal static class ExhibitMotions
{
    /// <summary>
    /// Layer indices, counted from zero. Index 3 is the layer for hits, throws and reloads in
    /// Shooter; index 2 holds the punch in Gunner and the kicks in Sparring. A layer inserted
    /// before these shifts them, and the constants must follow.
    /// </summary>
    public const int BlowLayer = 2, ShooterActionLayer = 3;

    private const string Rest = "Rest";
    private const float Fade = 0.15f;
    private const float NearlyOver = 0.88f;

    private static readonly float[] Ends = [-1, 0, 1];

    public static MotionController Idle => field ??= new(Playing(WalkClips.Idle));

    public static MotionController Marching => field ??= new(Playing(WalkClips.Walk()));

    /// <summary>
    /// The three states lead round in a ring, so the boxing goes on with no trigger or parameter.
    /// </summary>
    public static MotionController ShadowBoxing => field ??= new(new MotionLayer(
        Leading("Guard", HandlingClips.FistsReady, to: "Jab"),
        Leading("Jab", FightClips.Jab, to: "Hook"),
        Leading("Hook", FightClips.Hook, to: "Guard")));

    /// <summary>
    /// The two layers without a motion are there to put "Agony" at layer index 3. No exit leads to
    /// it, so it has to be played by name.
    /// </summary>
    public static MotionController Writhing => field ??= new(
        Playing(WalkClips.Idle), Playing(null), Playing(null),
        new MotionLayer(new MotionState(Rest), new MotionState("Agony", FloorClips.Injured)));

    /// <summary>Goes as many metres a second as "Z" says.</summary>
    public static MotionController Led => field ??= new(Playing(Paced("Z")));

    public static MotionController Driven => field ??= new(new MotionLayer(
        new MotionState(Rest, Paced("Speed")) { Exits = [new("Air", Fade, When.Off("Grounded"))] },
        new MotionState("Air", AirClips.Peak) { Exits = [new(Rest, Fade, When.On("Grounded"))] }));

    /// <summary>Layers: walking, kicking, holding a gun, and what the hands do besides.</summary>
    public static MotionController Shooter => field ??= new(
        new MotionLayer(
            new MotionState(Rest, Striding(WalkClips.Strafe))
            {
                Exits = [new("Crouch", Fade, When.On("crouch")), new("Sprint", Fade, When.On("sprint"))],
            },
            new MotionState("Crouch", Striding(WalkClips.Sneak)) { Exits = [new(Rest, Fade, When.Off("crouch"))] },
            new MotionState("Sprint", WalkClips.Sprint()) { Exits = [new(Rest, Fade, When.Off("sprint"))] }),
        Actions(null, Triggered("Kick", FightClips.FrontKick)),
        new MotionLayer(new MotionState(Rest, CharacterMotions.RifleLowered)) { Mask = PersonSkeleton.UpperBody },
        Actions(
            PersonSkeleton.UpperBody,
            Triggered("Hit", FightClips.Cross), Triggered("Throw", HandlingClips.Throw), Triggered("Reload", HandlingClips.ReloadLongGun)));

    /// <summary>
    /// The aim and the punch are both masked to the upper body, so the legs go on strafing
    /// underneath.
    /// </summary>
    public static MotionController Gunner => field ??= new(
        Playing(Striding(WalkClips.Strafe)),
        new MotionLayer(new MotionState(Rest, HandlingClips.Aim)) { Mask = PersonSkeleton.UpperBody },
        Actions(PersonSkeleton.UpperBody, Triggered("Hit", FightClips.Jab)));

    /// <summary>Layers: standing, the pose of the hands, blows of the whole body, punches, and recoil.</summary>
    public static MotionController Sparring => field ??= new(
        Playing(WalkClips.Idle),
        new MotionLayer(new MotionState(Rest, new MotionBlend("Handling", (1f, HandlingClips.FistsReady), (2f, HandlingClips.Aim))))
        {
            // Confines the "Handling" blend, fists at 1 and aim at 2, to the upper body, so that
            // the legs keep the idle of the first layer.
            Mask = PersonSkeleton.UpperBody,
        },
        Actions(null,
            [.. Enum.GetValues<KickType>().Select(Kick), .. Enum.GetNames<HitType>().Select(hit => Named(hit, FightClips.MeleeSwing))]),
        Actions(
            PersonSkeleton.UpperBody,
            Punch(PunchType.Jab, FightClips.Jab), Punch(PunchType.Hook, FightClips.Hook),
            Punch(PunchType.Elbow, FightClips.Cross), Punch(PunchType.Uppercut, FightClips.Uppercut)),
        Actions(new BoneMask("neck_01"), [.. Enum.GetNames<RecoilType>().Select(recoil => Named(recoil, FightClips.HeadHitFront))]));

    /// <summary>For a gun in view: "Gun" rolls over to reload, and "Kick" below it jumps back.</summary>
    public static MotionController GunInView => field ??= new(
        new MotionLayer(
            new MotionState(GunStates.Empty),
            Leading(GunStates.Reload, Swing("Gun", 1f, new Vector3(0f, -0.1f, 0f), new Vector3(-25f, -20f, 40f)), to: GunStates.Empty)),
        Actions(null, Named(GunStates.Fire, Swing("Kick", 0.16f, new Vector3(0f, 0f, -0.07f), new Vector3(-5f, 0f, 0f)))));

    /// <summary>
    /// The four keys are rest, the full swing, 80 % of it, and rest again, so the bone ends where
    /// it began. A shift of -0.1 thus passes through -0.08 on its way back. The bone's name also
    /// names the clip, and it must match an object in the animated model.
    /// </summary>
    private static MotionClip Swing(string bone, float seconds, Vector3 shift, Vector3 turn) => new(bone, seconds, new BoneTrack(bone)
    {
        Positions = [Vector3.Zero, shift, shift * 0.8f, Vector3.Zero],
        Rotations = [Quaternion.Identity, Quaternion.FromAngles(turn), Quaternion.FromAngles(turn * 0.8f), Quaternion.Identity],
    });

    private static MotionLayer Playing(Motion? motion) => new(new MotionState(Rest, motion));

    private static MotionState Leading(string name, MotionClip clip, string to) =>
        new(name, clip) { Exits = [new(to, Fade) { After = NearlyOver }] };

    /// <summary>
    /// The stops are speeds, not shares: a parameter equal to WalkSpeed gives the walk, and one
    /// between WalkSpeed and RunSpeed mixes the walk with the run.
    /// </summary>
    private static MotionBlend Paced(MotionId speed) =>
        new(speed, (0f, WalkClips.Idle), (WalkClips.WalkSpeed, WalkClips.Walk()), (WalkClips.RunSpeed, WalkClips.Run()));

    /// <summary>
    /// Nests one blend in another, which asks for nine clips: three steps of "moveX" for each of
    /// three of "moveY". The clip function takes the sideways value first, so moveX 1 with moveY 0
    /// plays clip(1, 0).
    /// </summary>
    private static MotionBlend Striding(Func<float, float, MotionClip> clip) =>
        Across("moveY", forward => Across("moveX", right => clip(right, forward)));

    private static MotionBlend Across(MotionId parameter, Func<float, Motion> motionAt) =>
        new(parameter, Array.ConvertAll(Ends, stop => (stop, motionAt(stop))));

    private static Act Named(string state, MotionClip clip) => new(state, clip, []);

    private static Act Triggered(string trigger, MotionClip clip) => new(trigger, clip, [When.Triggered(trigger)]);

    /// <summary>
    /// The punches share one trigger, and "PunchID" tells them apart, so whoever sets the trigger
    /// has to write the number of the enum member as well.
    /// </summary>
    private static Act Punch(PunchType punch, MotionClip clip) =>
        new($"{punch}", clip, [When.Triggered("Punch"), When.Is("PunchID", (int)punch)]);

    /// <summary>
    /// The state is named after the enum member, so MidFront becomes "MidFrontKick". The three
    /// middle kicks use the front kick's clip, and the others the round kick's.
    /// </summary>
    private static Act Kick(KickType kick) =>
        Named($"{kick}Kick",
            kick is KickType.MidFront or KickType.MidBack or KickType.MidSide ? FightClips.FrontKick : FightClips.RoundKick);

    /// <summary>
    /// Builds a hub: Rest has an exit to each act that has conditions, and each act fades back to
    /// Rest near its end. The reactor is given as a factory and not as an instance, because the
    /// controller itself is shared by whoever uses the property.
    /// </summary>
    private static MotionLayer Actions(BoneMask? mask, params Act[] acts) => new(
    [
        new MotionState(Rest)
        {
            // Acts with empty Starts are left out here, since an exit made from them would have no
            // condition to hold it back.
            Exits = [.. acts.Where(act => act.Starts.Length > 0).Select(act => new StateExit(act.State, Fade, act.Starts))],
        },
        .. acts.Select(act => new MotionState(act.State, act.Clip)
        {
            Tag = ShooterRig.BusyHands,
            Exits = [new(Rest, Fade) { After = NearlyOver }],
            Behaviours = [() => new AnimatorEventReactor { _reactorTag = act.State }],
        }),
    ])
    {
        // Null leaves the layer unmasked, which the kicks need because they move the legs.
        Mask = mask,
    };

    /// <summary>A state that plays once. Without conditions to start on, it waits to be played by name.</summary>
    private sealed record Act(string State, MotionClip Clip, When[] Starts);
}
