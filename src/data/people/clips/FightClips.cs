/*
 * Makes the clips for striking, blocking and being struck. Blows run from poses wound up through
 * poses landed and back to guard or standing, and Blow then stamps the sound and hit events at
 * times reckoned from the moment of landing. Other code can read those moments with ProgressOf, so
 * a strike's timing follows its clip. OnTheRun reworks a finished blow for an upper body whose
 * legs do something else. The poses at the top are shared by several blows, so a change to one has
 * to be checked in each.
 */
namespace Tarnwick.Data.People.Clips;

using Tarnwick.Data.Posing;
using Tarnwick.Engine.Animation;
using static BodySide;
using static Posture;

/// <summary>Blows, and taking them. Each blow marks when it starts to hurt, lands and stops, with <see cref="PersonEvents"/>.</summary>
public static class FightClips
{
    /// <summary>
    /// Hips and back turn 26 each and the head turns back 48, so the face stays within 4 of
    /// straight ahead. Apart from Cross, this is the base for the wind-ups of Hook, Uppercut,
    /// Pound, RoundKick and MeleeSwing.
    /// </summary>
    private static readonly KeyPose CrossWound = Guard.Hips(0.03f, -0.08f, -0.1f, twist: 26).Back(lean: 4, twist: 26).Head(twist: -48)
        .Arm(Right, -28, 34, 128).Arm(Left, 52, 30, 84).MidStep;

    /// <summary>
    /// The mirror of the wind-up: hips and back turn -26 and -38, and the head makes up 58 of those
    /// 64. Hook, Uppercut, Pound and MeleeSwing start from this pose and override the hand, so what
    /// they leave unset, such as the braced right foot, comes from here.
    /// </summary>
    private static readonly KeyPose CrossLanded = Guard.Braced
        .Hips(-0.03f, -0.1f, 0.07f, lean: 6, twist: -26).Back(lean: 10, twist: -38).Head(nod: -10, twist: 58)
        .Hand(Right, 0.02f, 1.42f, 0.92f, flare: 45).Wrist(Right, palmDown: 25);

    /// <summary>
    /// Has the right foot lifted on its way forward, so that the braced foot steps back into guard
    /// instead of sliding there.
    /// </summary>
    private static readonly KeyPose Recovering = Guard.MidStep.Hips(0.03f, -0.05f, -0.02f, lean: 4, twist: 8);

    /// <summary>
    /// DashBlow starts in exactly this pose, and DashWindUp ends in it with the back turned 38
    /// instead of 30. Moving the feet here moves them in both clips.
    /// </summary>
    private static readonly KeyPose DashWound = Guard.Hips(0, -0.26f, -0.08f, lean: 26, twist: 28).Back(lean: 14, twist: 30)
        .Head(nod: -26, twist: -52)
        .Foot(Right, 0.2f, -0.4f, yaw: 25, heel: 38).Arm(Right, -34, 26, 124).Arm(Left, 78, 42, 44);

    /// <summary>A quick straight left.</summary>
    public static MotionClip Jab => field ??= MakeJab();

    /// <summary>A straight right with the whole body behind it.</summary>
    public static MotionClip Cross => field ??= Blow("Cross", new Timeline(Stand)
        .At(0.18f, CrossWound)
        .At(0.3f, CrossLanded)
        .At(0.39f, CrossLanded.Back(lean: 12, twist: -44).Hand(Right, -0.08f, 1.35f, 0.9f, flare: 45))
        .At(0.58f, Recovering)
        .At(0.72f, Guard), lands: 0.3f);

    /// <summary>A wide right.</summary>
    public static MotionClip Hook => field ??= Blow("Hook", new Timeline(Stand)
        .At(0.2f, CrossWound.Cover(Left).Hand(Right, 0.56f, 1.26f, -0.02f, flare: 30))
        .At(0.28f, Guard.Braced.Hips(0, -0.08f, 0).Back(lean: 10).Head(nod: -8).Hand(Right, 0.46f, 1.42f, 0.48f, flare: 50))
        .At(0.34f, CrossLanded.Hand(Right, 0.02f, 1.44f, 0.84f, flare: 55))
        .At(0.45f, CrossLanded.Back(lean: 11, twist: -52).Hand(Right, -0.36f, 1.38f, 0.6f, flare: 55))
        .At(0.66f, Recovering)
        .At(0.8f, Guard), lands: 0.34f);

    /// <summary>A rising right.</summary>
    public static MotionClip Uppercut => field ??= Blow("Uppercut", new Timeline(Stand)
        .At(0.22f, CrossWound.Hips(0.04f, -0.2f, -0.14f, lean: 14, twist: 22).Back(lean: 16, twist: 22, tilt: -12).Cover(Left)
            .Hand(Right, 0.32f, 0.88f, 0.04f))
        .At(0.35f, CrossLanded.Back(lean: 2, twist: -26).Hand(Right, 0.04f, 1.42f, 0.76f).Wrist(Right, palmDown: -60))
        .At(0.46f, CrossLanded.Hips(-0.03f, -0.04f, 0.1f, twist: -22).Back(lean: 0, twist: -26).Hand(Right, 0, 1.82f, 0.48f)
            .Wrist(Right, -60))
        .At(0.7f, Recovering)
        .At(0.82f, Guard), lands: 0.35f);

    /// <summary>A right driven down from a lunge, for whoever is short or lies there.</summary>
    public static MotionClip Pound => field ??= MakePound();

    /// <summary>The right sole, driven straight ahead and then down, for whoever is short or lies there.</summary>
    public static MotionClip FrontKick => field ??= MakeFrontKick();

    /// <summary>The right shin, swung round at chest height.</summary>
    public static MotionClip RoundKick => field ??= MakeRoundKick();

    /// <summary>A slanting blow with whatever the right hand holds.</summary>
    public static MotionClip MeleeSwing => field ??= MakeMeleeSwing();

    /// <summary>Sinking into a lunge with the fist drawn back; it ends where <see cref="DashBlow"/> begins.</summary>
    public static MotionClip DashWindUp => field ??= new Timeline(Stand)
        .At(0.12f, Guard.Foot(Right, 0.16f, -0.2f, yaw: 16, heel: 25, lift: 0.06f))
        .At(0.28f, DashWound)
        .At(0.5f, DashWound.Back(lean: 16, twist: 38))
        .Draft("DashWindUp").Bake();

    /// <summary>
    /// Meant to follow DashWindUp: it starts wound up instead of standing, which is why it can land
    /// as early as 0.11.
    /// </summary>
    public static MotionClip DashBlow => field ??= MakeDashBlow();

    /// <summary>Both forearms before the face.</summary>
    public static MotionClip Block => field ??= MakeBlock();

    /// <summary>The head snapping back from a blow to the face.</summary>
    public static MotionClip HeadHitFront => field ??= Reaction(
        "HeadHitFront",
        Stand.Hips(0, -0.03f, -0.04f, lean: -4).Back(lean: -18, twist: 12).Head(nod: -38, twist: 26).Arms(24, 20, 40),
        Stand.Hips(0, -0.09f, -0.1f).Back(lean: -8, twist: 20, tilt: -6).Head(nod: 6, twist: 22).Arm(Left, 20, 28, 50)
            .Arm(Right, 50, 20, 138, inward: 30));

    /// <summary>Doubling over from a blow to the belly.</summary>
    public static MotionClip BodyHitFront => field ??= Reaction(
        "BodyHitFront",
        Stand.Hips(0, -0.06f, -0.14f, lean: 12).Back(lean: 30).Head(nod: -14).Arms(52, 14, 30),
        Stand.Hips(0, -0.16f, -0.16f, lean: 22).Back(lean: 34).Head(nod: 6).Hands(0.06f, 0.86f, 0.14f, flare: 45));

    /// <summary>
    /// Struck from behind, so the head is thrown forward (nod 38) where HeadHitFront throws it back
    /// (nod -38).
    /// </summary>
    public static MotionClip HeadHitBack => field ??= Reaction(
        "HeadHitBack",
        Stand.Hips(0, -0.03f, 0.03f).Back(lean: 18).Head(nod: 38).Arms(-14, 20, 30),
        Stand.Hips(0, -0.1f, 0.02f, lean: 10).Back(lean: 24).Head(nod: 18).Arms(30, 24, 90));

    /// <summary>
    /// The blow pushes the hips forward by 0.12 while the trunk arches back over them and the arms
    /// trail behind.
    /// </summary>
    public static MotionClip BodyHitBack => field ??= Reaction(
        "BodyHitBack",
        Stand.Hips(0, -0.04f, 0.12f).Back(lean: -26).Head(nod: -18).Arms(-34, 26, 44),
        Stand.Hips(0, -0.1f, 0.08f, lean: 8).Back(lean: 6).Head(nod: 8).Arms(-8, 22, 54));

    /// <summary>Where in a clip an event lies, from 0 to 1: for setting a strike's window from its clip.</summary>
    public static float ProgressOf(MotionClip clip, string eventName) => clip.Events.First(moment => moment.Name == eventName).Progress;

    /// <summary>For the upper body of somebody whose legs run on: the back turns as far as the hips and the waist did.</summary>
    public static MotionClip OnTheRun(MotionClip blow)
    {
        // Multiplies the turns key by key, parent on the left, since the order of quaternion
        // products matters. Zip pairs keys by position and stops at the shorter list, so the
        // tracks of these bones need equal key counts.
        IEnumerable<Quaternion> waist = TurnsOf("pelvis").Zip(TurnsOf("spine_01"), Quaternion.Multiply);
        // The chest takes on the turns of the pelvis and lower spine besides its own. If the three
        // turned 20, 10 and 10 about one axis, it would turn 40, and a blow keeps its reach
        // although the running legs own the hips.
        BoneTrack chest = new("spine_02") { Rotations = [.. waist.Zip(TurnsOf("spine_02"), Quaternion.Multiply)] };
        // The pelvis and lower spine tracks stay in the clip unchanged, so it has to be played on
        // a layer that masks those bones out. On the whole body their turn would count twice.
        BoneTrack[] tracks = Array.ConvertAll(blow.Tracks, track => track.Bone == chest.Bone ? chest : track);
        // Length and events are carried over as they are, so ProgressOf gives the same answers for
        // this clip as for the blow it came from.
        return new MotionClip($"{blow.AssetName} on the run", blow.Seconds, tracks) { Events = blow.Events };

        // Throws if the clip has no track for the bone, so a blow must animate the pelvis,
        // spine_01 and spine_02.
        Quaternion[] TurnsOf(string bone) => blow.Tracks.First(track => track.Bone == bone).Rotations;
    }

    /// <summary>
    /// Each of these sets only the right foot and leaves the rest of the pose alone. A later Foot
    /// call for the same side takes its place, so the order in a chain matters.
    /// </summary>
    extension(KeyPose pose)
    {
        /// <summary>The right foot on its way back or forward.</summary>
        private KeyPose MidStep => pose.Foot(Right, 0.14f, -0.14f, yaw: 12, heel: 20, lift: 0.05f);

        /// <summary>Pushing off a foot behind, as the trunk has to stay above the root, which walls stop.</summary>
        private KeyPose Braced => pose.Foot(Right, 0.15f, -0.36f, yaw: 16, heel: 40);
    }

    /// <summary>
    /// Derives the events from one moment, so that retiming a blow means changing its keys and
    /// lands together. With lands at 0.3 and the usual follow-through, the whoosh comes at 0.2, the
    /// window opens at 0.25, the hit is at 0.3 and the window closes at 0.4. A value of lands below
    /// 0.1 would put the whoosh before the clip begins; DashBlow comes close with 0.11.
    /// </summary>
    private static MotionClip Blow(string name, Timeline keys, float lands, float followThrough = 0.1f) => keys.Draft(name)
        .Event(PersonEvents.Whoosh, lands - 0.1f)
        .Event(PersonEvents.StartHit, lands - 0.05f)
        .Event(PersonEvents.Hit, lands)
        .Event(PersonEvents.EndHit, lands + followThrough)
        .Bake();

    /// <summary>
    /// Gives the reactions one rhythm: struck within 0.09, reeling at 0.3 and upright again at 0.7.
    /// They start and end in Stand, so they join onto an idle body.
    /// </summary>
    private static MotionClip Reaction(string name, KeyPose struck, KeyPose reeling) =>
        new Timeline(Stand).At(0.09f, struck).At(0.3f, reeling).At(0.7f, Stand).Draft(name).Bake();

    private static MotionClip MakeJab()
    {
        // The turn is opposite to that of the right-handed blows: hips 26 and back 34 bring the
        // left shoulder forward, and the head turns -56 to keep facing the target.
        KeyPose landed = Guard.Braced.Hips(0, -0.08f, 0.07f, lean: 6, twist: 26).Back(lean: 8, twist: 34).Head(nod: -8, twist: -56)
            .Hand(Left, -0.02f, 1.45f, 0.9f, flare: 45).Wrist(Left, palmDown: 30);
        KeyPose wound = Guard.MidStep.Hips(0.02f, -0.05f, -0.05f, twist: 2).Back(lean: 6, twist: -8).Head().Arm(Left, 8, 18, 132);
        // The landed pose is keyed twice, at 0.23 and 0.3, to hold the fist out. Without the
        // second key the arm would start back at the very moment of the hit.
        return Blow("Jab", new Timeline(Stand)
            .At(0.13f, wound).At(0.23f, landed).At(0.3f, landed).At(0.44f, Recovering).At(0.58f, Guard), lands: 0.23f);
    }

    private static MotionClip MakePound()
    {
        KeyPose raised =
            CrossWound.Hips(0.02f, -0.16f, -0.12f, lean: 12, twist: 20).Back(lean: 8, twist: 26).Hand(Right, 0.34f, 1.5f, -0.1f, flare: 30);
        // The fist passes 0.8 high on its way from 1.5 to 0.32. This key keeps it well in front of
        // the body, where a straight blend from the raised pose would cut the corner.
        KeyPose passing =
            CrossLanded.Hips(-0.03f, -0.3f, -0.14f, lean: 26, twist: -26).Back(lean: 20, twist: -36).Hand(Right, 0.04f, 0.8f, 0.76f);
        KeyPose landed = passing.Hips(-0.03f, -0.46f, -0.18f, lean: 30, twist: -26).Back(lean: 24, twist: -38).Head(nod: 4, twist: 46)
            .Hand(Right, 0.04f, 0.32f, 0.62f);
        // Here lands falls between two keys, just after the fist passes at 0.32. The window runs
        // from 0.29 to 0.48, from the passing pose to the end of the hold near the ground, so one
        // blow covers both heights.
        return Blow("Pound", new Timeline(Stand)
            .At(0.2f, raised).At(0.32f, passing).At(0.4f, landed).At(0.48f, landed).At(0.7f, Recovering).At(0.84f, Guard),
            lands: 0.34f, followThrough: 0.14f);
    }

    private static MotionClip MakeFrontKick()
    {
        // The hips shift to -0.09, over the left foot, before the right leg carries no weight.
        // Without that the body would seem to balance on nothing.
        KeyPose chambered = Guard.Hips(-0.09f, -0.04f, 0, lean: -8).Back(lean: 18).Head().Foot(Right, 0.08f, 0.22f, heel: 15, lift: 0.5f);
        // The hips lean back 28 as a counterweight to the stretched leg while they move 0.13
        // forward, and the heel value of -78 turns the sole to the target.
        KeyPose landed = chambered.Hips(-0.08f, -0.05f, 0.13f, lean: -28, twist: -14).Back(lean: 16, twist: 20).Head(nod: 10)
            .Foot(Right, 0.02f, 1.13f, heel: -78, lift: 0.98f).Arm(Right, -36, 24, 30);
        KeyPose low =
            Guard.Hips(-0.05f, -0.16f, 0.08f, lean: -12).Back(lean: 20).Head(nod: 8).Foot(Right, 0.04f, 0.82f, heel: -12, lift: 0.28f);
        // The follow-through of 0.25 is chosen to end with the low pose: 0.39 + 0.25 = 0.64. The
        // window therefore takes in the sole at 0.98 high and again at 0.28, and moving either low
        // key calls for a new follow-through.
        return Blow("FrontKick", new Timeline(Stand)
            .At(0.12f, Guard.Hips(-0.07f, -0.08f, -0.02f, lean: 8).RaiseHeel(Right, 30))
            .At(0.28f, chambered).At(0.39f, landed).At(0.44f, landed).At(0.58f, low).At(0.64f, low)
            .At(0.8f, Guard.Foot(Right, 0.1f, 0.2f, heel: 15, lift: 0.12f)).At(0.96f, Guard), lands: 0.39f, followThrough: 0.25f);
    }

    private static MotionClip MakeRoundKick()
    {
        // The standing foot turns out once, and both kicking poses are built on it, so it doesn't
        // twist between chamber and impact.
        KeyPose pivoted = Guard.Foot(Left, -0.125f, 0.01f, yaw: -55, heel: 10);
        // Reach and Turn place the foot freely in the air, with its own orientation, where Foot
        // works from the ground with a heel and a lift.
        KeyPose chambered = pivoted.Hips(-0.1f, -0.03f, 0.02f, twist: -25, tilt: 26).Back(lean: 8, twist: 25, tilt: -8).Head(tilt: -14)
            .Reach("foot_r", new Vector3(0.5f, 0.76f, 0.05f), swivel: -20).Turn("foot_r", 70, -10, 50);
        KeyPose landed = pivoted.Hips(-0.08f, -0.02f, 0.08f, twist: -72, tilt: 44).Back(lean: 10, twist: 34, tilt: -28)
            .Head(twist: 34, tilt: -10)
            .Reach("foot_r", new Vector3(0.03f, 1.24f, 0.92f)).Turn("foot_r", 45, -60, 100).Arm(Right, -30, 50, 24);
        // The foot sweeps on from 0.03 to -0.3 across the body by 0.53, just inside the window
        // that closes at 0.54. The return swaps the free target for a lifted Foot, so the leg
        // comes down beneath the body before guard.
        return Blow("RoundKick", new Timeline(Stand)
            .At(0.15f, CrossWound.Hips(-0.05f, -0.1f, 0, twist: 24).RaiseHeel(Right, 30))
            .At(0.32f, chambered)
            .At(0.44f, landed)
            .At(0.53f, landed.Reach("foot_r", new Vector3(-0.3f, 1.16f, 0.86f)))
            .At(0.72f, chambered.Hips(-0.1f, -0.04f, 0.03f, twist: -30, tilt: 12)
                .Foot(Right, 0.12f, 0.22f, yaw: -20, heel: 40, lift: 0.36f))
            .At(0.92f, Guard)
            .At(1.04f, Guard), lands: 0.44f);
    }

    private static MotionClip MakeMeleeSwing()
    {
        KeyPose raised = CrossWound.Back(lean: -10, twist: 30).Hand(Right, 0.36f, 1.72f, -0.14f, flare: 30).Wrist(Right, cock: 15);
        // Bends the wrist from a cock of 15 to -50 between the raised pose and this one, which
        // whips the held thing forward beyond what the arm does.
        KeyPose landed = CrossLanded.Back(lean: 10, twist: -24).Hand(Right, -0.1f, 1.47f, 0.86f, flare: 10).Wrist(Right, palmDown: -25, cock: -50);

        // The blow is carried on down to the ground and back along it, for whatever lies there.
        KeyPose low = landed.Hips(-0.03f, -0.3f, -0.13f, lean: 24, twist: -24).Back(lean: 20, twist: -36)
            .Hand(Right, 0.04f, 0.6f, 0.7f).Wrist(Right, palmDown: -10, cock: -50).Arm(Left, -20, 24, 70);
        KeyPose spent = low.Hips(-0.03f, -0.28f, -0.16f, lean: 22, twist: -24).Back(lean: 22, twist: -46)
            .Hand(Right, -0.12f, 0.56f, 0.32f).Arm(Left, -30, 24, 70);
        // The window lasts from 0.31 to 0.56 and so takes in the landed, low and spent poses, with
        // the hand dropping from 1.47 to 0.56 and then drawing back. The right hand is still
        // closed in the last key, since it holds something.
        return Blow("MeleeSwing", new Timeline(Stand.Grip(1f))
            .At(0.22f, raised).At(0.36f, landed).At(0.46f, low).At(0.55f, spent).At(0.76f, Recovering.Arms(16, 12, 50))
            .At(0.92f, Stand.Grip(Right, 1f)), lands: 0.36f, followThrough: 0.2f);
    }

    private static MotionClip MakeDashBlow()
    {
        // The right foot keeps the place and yaw it has in DashWound and only its heel rises, from
        // 38 to 55, so the body drives off a planted foot.
        KeyPose landed = DashWound.Hips(-0.03f, -0.2f, 0.14f, lean: 22, twist: -26).Back(lean: 10, twist: -36).Head(nod: -24, twist: 54)
            .Foot(Right, 0.2f, -0.4f, yaw: 25, heel: 55).Hand(Right, 0, 1.34f, 1.06f, flare: 45).Arm(Left, -30, 22, 110);
        return Blow("DashBlow", new Timeline(DashWound)
            .At(0.11f, landed)
            .At(0.4f, landed.Back(lean: 14, twist: -44))
            .At(0.6f, Guard.Foot(Right, 0.16f, -0.18f, yaw: 14, heel: 20, lift: 0.06f))
            .At(0.8f, Stand), lands: 0.11f);
    }

    private static MotionClip MakeBlock()
    {
        KeyPose covered =
            Guard.Hips(0, -0.1f, -0.03f, lean: 6).Back(lean: 16).Head(nod: 14).Hands(0.065f, 1.5f, 0.36f).Wrists(palmDown: -50);
        KeyPose jolted = covered.Hips(0, -0.13f, -0.09f).Back(lean: 10).Hands(0.06f, 1.48f, 0.2f);
        // The jolt at 0.22 is part of the clip: hands and hips give way towards the body and
        // recover by 0.5. No hit events are set.
        return new Timeline(Stand).At(0.12f, covered).At(0.22f, jolted).At(0.5f, covered).At(0.75f, Guard).Draft("Block").Bake();
    }
}
