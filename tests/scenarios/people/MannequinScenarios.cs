/*
 * Checks generated people and their animation by posing them in a Studio, running a TestEngine and
 * asserting on bones, skinned bounds and velocity. A test starts its engine before it builds the
 * studio, and the engine is disposed of when the test returns. Poses come either from the
 * controller while time runs, or from Show, which sets a clip's moment directly. Pictures are
 * taken along the way, so the camera has to be aimed before them. The tests share the table of
 * looks and the hinge check, neither of which keeps anything between tests.
 */
namespace Tarnwick.Scenarios.People;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using Tarnwick.Data.People.Clips;
using Tarnwick.Data.Posing;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;

public sealed class MannequinScenarios
{
    /// <summary>
    /// The order counts: the looks test centres the row on index 3 of these seven, and puts the
    /// suit on indices 2 and 3, the strong and the stout one.
    /// </summary>
    private static readonly PersonLook[] Looks =
    [
        new(),
        new()
        {
            Physique = Physique.Curvy,
            HairStyle = HairStyle.Bob,
            Hair = Palette.Copper,
            Top = Palette.Teal,
            SleevesTo = Landmarks.Wrist,
        },
        new()
        {
            Physique = Physique.Strong,
            HairStyle = HairStyle.Crest,
            Expression = Expression.Stern,
            Top = null,
            Trousers = Palette.Olive,
        },
        new()
        {
            Physique = Physique.Stout,
            HairStyle = HairStyle.Bald,
            FacialHair = FacialHair.Beard,
            Top = Palette.Red,
            Shoes = Palette.Black,
        },
        new()
        {
            Physique = Physique.Slim,
            Skin = Color.Hex(0x8A5A3C),
            HairStyle = HairStyle.Curly,
            Hair = Palette.Black,
            TrousersTo = Landmarks.Thigh,
        },
        new()
        {
            Physique = Physique.Curvy,
            HairStyle = HairStyle.Ponytail,
            Hair = Palette.Yellow,
            Top = Palette.Purple,
            SleevesTo = Landmarks.Collar,
        },
        new() { HairStyle = HairStyle.Short, FacialHair = FacialHair.Moustache, Expression = Expression.Calm, Top = Palette.White },
    ];

    [Scenario("mannequin-looks")]
    public void EveryLookStandsOnTheGroundAndTakesTheSameGarment()
    {
        using var engine = TestEngine.Start();
        var studio = new Studio();
        // Index 3 stands at zero, so the row runs 3 * 0.72 = 2.16 to either side. ToList matters
        // because Select is lazy: without it, each later pass over the people would add them to
        // the stage again.
        var people = Looks.Select((look, i) => studio.Add(Vector3.Left * (i - 3) * 0.72f, new Mannequin(look))).ToList();
        engine.Run(0.5f);
        // The bounds are those of the skinned mesh as posed, so one band of heights has to hold
        // for all physiques, hair styles included.
        foreach (Bounds body in people.Select(person => person.GetInChildren<SkinnedVisual>()!.Snapshot().Bounds))
        {
            Assert.InRange(body.Min.Y, -0.005f, 0.005f);
            Assert.InRange(body.Max.Y, 1.77f, 1.87f);
        }

        studio.Look(new Vector3(0.8f, 1.5f, 5.6f), new Vector3(0, 0.95f, 0));
        engine.Picture("all");
        studio.Look(new Vector3(1.9f, 1.65f, 2.1f), new Vector3(1.4f, 1.35f, 0));
        engine.Picture("close");
        studio.Look(new Vector3(-1.6f, 1.65f, 2.5f), new Vector3(-1.05f, 1.35f, 0));
        engine.Picture("closer");

        // A single suit, cut to the roomy physique, is built once and hung on two different
        // bodies. It is bound through the wearer's own transform tree, which is why one model can
        // serve both.
        SkinnedModel suit = new Tailor(Physique.Roomy)
            .Torso(Landmarks.Ground, Landmarks.Collar, Palette.Yellow).Arms(Landmarks.Wrist, Landmarks.Collar, Palette.Yellow)
            .Legs(Landmarks.Ankle, Landmarks.Waist, Palette.Yellow).Hands(Palette.Black).Shoes(Palette.Black, Palette.Grey).Finish("Suit");
        foreach (RigAnimator person in people.Skip(2).Take(2))
            suit.AddTo(person.SceneObject.AddChild("Suit"), person.Transform.Tree());

        studio.Look(new Vector3(-2.5f, 1.9f, -5.2f), new Vector3(0, 0.95f, 0));
        engine.Picture("behind");
    }

    /// <summary>
    /// Puts a fresh person through each gait by setting the controller's parameters, then compares
    /// speed and foot slip with the row's last two figures. The slow, curving and sideways gaits
    /// are allowed more slip than the straight ones.
    /// </summary>
    [Scenario("mannequin-gaits")]
    public void RootMotionCarriesAPersonWithoutSliding()
    {
        (string Name, float Forward, float Turn, float Right, float Speed, float MostSlip)[] gaits =
        [
            ("walk", 0.5f, 0, 0, WalkClips.WalkSpeed, 0.03f),
            ("run", 1f, 0, 0, WalkClips.RunSpeed, 0.03f),
            ("sprint", 1.5f, 0, 0, WalkClips.SprintSpeed, 0.03f),
            ("stroll", 0.2f, 0, 0, 0.62f, 0.06f),
            ("jog", 0.88f, 0, 0, 3.66f, 0.03f),
            ("curve", 1f, 1f, 0, WalkClips.RunSpeed, 0.05f),
            ("strafe", 0f, 0, 1f, WalkClips.StrafeAsideSpeed, 0.05f),
            ("diagonal", -0.707f, 0, 0.707f, WalkClips.StrafeAsideSpeed, 0.05f),
        ];
        const float Seconds = 3f;
        using var engine = TestEngine.Start();
        var studio = new Studio();
        foreach ((string Name, float Forward, float Turn, float Right, float Speed, float MostSlip) gait in gaits)
        {
            RigAnimator person = studio.Add(Vector3.Zero);
            // The clip's own movement must carry the person, as both the speed and the slip below
            // are measured from where it takes them.
            person.AppliesRootMotion = true;
            person.Set("Forward", gait.Forward);
            person.Set("Turn", gait.Turn);
            person.Set("Right", gait.Right);
            // The strafe and diagonal rows alone have a sideways part; the curve turns but still
            // walks in the ordinary, forward way.
            person.Set("IsStrafing", gait.Right != 0);
            // Gives the blend from standing time to settle, so that the measurement does not
            // include the start.
            engine.Run(0.5f);

            var slip = FootSlip.Measure(engine, person, Seconds);
            // Slip is judged as a share of the nominal distance. The stroll covers 0.62 * 3 = 1.86
            // m, so its limit of 0.06 allows about 0.11 m of sliding.
            float share = slip.Metres / (gait.Speed * Seconds);
            Console.WriteLine($"{gait.Name}: {person.Velocity.Length():0.00} m/s, slip {share:P1}, lowest {slip.Lowest:0.000} m");
            Assert.Equal(gait.Speed, person.Velocity.Length(), 0.08f);
            // The number of contacts guards against an empty success: feet that never touched the
            // ground would show no slip at all.
            Assert.True(slip.Contacts > 40 && share < gait.MostSlip && slip.Lowest > -0.015f, $"{gait.Name}: {slip.Contacts}, {share}");

            // The person has moved on from the origin by now, so the camera is placed relative to
            // them.
            studio.Look(person.Transform.PointToWorld(new Vector3(-4f, 1.4f, 2.4f)), person.Transform.Position + Vector3.Up * 0.9f);
            engine.Picture(gait.Name);
            // The next person starts from the same spot and would otherwise share the picture with
            // this one.
            person.SceneObject.DestroyNow();
        }
    }

    [Scenario("mannequin-reach")]
    public void HandsAndFeetReachAndJointsFoldOnlyTheirOwnWay()
    {
        using var engine = TestEngine.Start();
        var studio = new Studio();
        RigAnimator person = studio.Add(Vector3.Zero);
        (Vector3 hand, Vector3 foot) = (new Vector3(0.38f, 1.66f, 0.4f), new Vector3(-0.14f, 0.435f, 0.3f));
        // The box's top is at 0.175 + 0.35 / 2 = 0.35, while the foot's goal is at 0.435. The goal
        // is for the foot bone, which lies above the sole.
        Shapes.Box(0.5f, 0.35f, 0.5f).At(-0.25f, 0.175f, 0.45f).Matte(Palette.Wood).AddTo(new SceneObject("Step"));
        Shapes.Sphere(0.04f).At(hand + new Vector3(-0.05f, 0, 0.1f)).Gloss(Palette.Red).AddTo(new SceneObject("Apple"));
        // The step captures the variables hand and foot themselves, not their present values.
        // Assigning new targets to them later is therefore enough to move the goals.
        person.Ik.AddStep(ik =>
        {
            ik.Reach(IkGoal.RightHand, hand, 1f);
            ik.Orient(IkGoal.RightHand, Quaternion.Identity, 1f);
            ik.Reach(IkGoal.LeftFoot, foot, 1f);
            ik.Orient(IkGoal.LeftFoot, Quaternion.Identity, 1f);
            ik.LookAt(hand + Vector3.Forward * 0.3f, 1f);
        });
        engine.RunFrames();
        Assert.InRange(Vector3.Distance(hand, person.Bone(HumanBone.RightHand)!.Position), 0f, 0.002f);
        Assert.InRange(Vector3.Distance(foot, person.Bone(HumanBone.LeftFoot)!.Position), 0f, 0.002f);
        // With the hand oriented to identity, the bone's negative Up axis is the one that has to
        // point forward.
        Assert.InRange(Maths.Angle(Vector3.Forward, -person.Bone(HumanBone.RightHand)!.Up), 0f, 0.5f);
        studio.Look(new Vector3(-2.6f, 1.5f, 3.4f), new Vector3(0, 0.95f, 0));
        engine.Picture("reach");

        // Random targets may lie behind the body or out of reach, so nothing is asserted about
        // reaching them. What must hold for all of them is that knees and elbows still fold the
        // right way.
        for (int attempt = 0; attempt < 200; attempt++)
        {
            (hand, foot) = (Anywhere(), Anywhere());
            engine.RunFrames();
            AssertHinged(person);
        }

        // Shrinks the arm to nothing while its goal is still in force. The bones then have no
        // length, and a solver that divided by it would spread values that are not finite.
        person.Bone(HumanBone.RightUpperArm)!.LocalScale = Vector3.Zero;
        engine.RunFrames();
        Assert.True(person.Bone(HumanBone.RightHand)!.Position.AllFinite);

        static Vector3 Anywhere() => new(Chance.Range(-1f, 1f), Chance.Range(0f, 2f), Chance.Range(-1f, 1f));
    }

    /// <summary>
    /// Draws the clips as sheets for the eye, then steps one person through all of them to check
    /// joints and ground contact by number.
    /// </summary>
    [Scenario("mannequin-clips")]
    public void NoClipBendsAJointBackwardsOrSinksIntoTheGround()
    {
        (string Name, MotionClip[] Clips)[] sheets =
        [
            ("gaits", [WalkClips.Walk(), WalkClips.Run(), WalkClips.Sprint(), WalkClips.Strafe(1, 0)]),
            ("punches", [FightClips.Jab, FightClips.Cross, FightClips.Hook, FightClips.Uppercut]),
            ("blows", [FightClips.FrontKick, FightClips.RoundKick, FightClips.MeleeSwing, FightClips.Pound]),
            ("reactions", [FightClips.HeadHitFront, FightClips.BodyHitFront, FightClips.Block, FightClips.DashBlow]),
            ("floor", [FloorClips.GetUpProne, FloorClips.GetUpSupine, AirClips.Land, FightClips.DashWindUp]),
            ("air", [AirClips.Jump, AirClips.Fall, AirClips.TakeOff, AirClips.Boost]),
            ("hands", [HandlingClips.ReloadPistol, HandlingClips.ReloadLongGun, FloorClips.Injured, FloorClips.Gripped]),
            ("holds", [HandlingClips.Aim, HandlingClips.FistsReady, AirClips.Soar(1), FloorClips.Attached]),
            ("throw", [HandlingClips.Throw]),
        ];
        using var engine = TestEngine.Start();
        var studio = new Studio();
        foreach ((string name, MotionClip[] clips) in sheets)
            studio.Sheet(engine, name, clips);

        RigAnimator person = studio.Add(Vector3.Zero);
        // These clips are excused from the ground check, but not from the hinge check. They are
        // matched by equality with the entries of the sheets.
        MotionClip[] offTheGround =
            [AirClips.Jump, AirClips.Fall, AirClips.TakeOff, FloorClips.Injured, FloorClips.Gripped, FloorClips.Attached];
        foreach (MotionClip clip in sheets.SelectMany(sheet => sheet.Clips))
        {
            for (float progress = 0f; progress <= 1f; progress += 0.04f)
            {
                // Show poses the person at once and no frame runs inside this loop, so the
                // controller has no turn in which to replace the pose before it is measured.
                person.Show(clip, progress);
                AssertHinged(person);
                float lowest = person.GetInChildren<SkinnedVisual>()!.Snapshot().Bounds.Min.Y;
                Assert.True(lowest > -0.06f || offTheGround.Contains(clip), $"{clip} at {progress} reaches down to {lowest}");
            }
        }
    }

    [Scenario("mannequin-wound")]
    public void AWoundStaysOnItsSkinAndALimbComesOffAsItsOwnMesh()
    {
        using var engine = TestEngine.Start();
        var studio = new Studio();
        RigAnimator person = studio.Add(Vector3.Zero);
        (PaintSurface surface, SkinnedVisual body) = (person.GetInChildren<PaintSurface>()!, person.GetInChildren<SkinnedVisual>()!);
        // Keeps the controller from overwriting the poses set by Show when the engine draws its
        // pictures.
        person.IsEnabled = false;
        person.Show(WalkClips.Run(), 0.25f);
        (Transform forearm, Vector3 onForearm) = (person.Bone(HumanBone.LeftLowerArm)!, new Vector3(-0.045f, -0.1f, 0));
        var blood = new PaintBrush(Palette.Blood, 0.05f, PaintShape.Hole);
        // The stroke starts beside the forearm at -0.045 on its own x axis and heads along its
        // Right, so it runs into the arm. The one on the chest starts in front and heads back in
        // the same manner.
        Assert.True(blood.Paint(surface, forearm.PointToWorld(onForearm), Quaternion.Looking(forearm.Right)));
        Assert.True(blood.Paint(surface, person.Bone(HumanBone.UpperChest)!.PointToWorld(new Vector3(-0.05f, 0, 0.16f)),
            Quaternion.Looking(Vector3.Back)));
        studio.Look(new Vector3(-2.3f, 1.5f, 2.1f), new Vector3(0, 1.15f, 0));
        engine.Picture("painted");

        person.Show(FightClips.Block, 0.2f);
        // Marks are kept in the space of the rest pose. Taking the first one through the forearm's
        // matrix must give the same point on the arm in the new pose. It is index 0 because the
        // forearm was painted before the chest.
        var painted = Vector3.Transform(body.Paint.Marks[0].Center, body.RestToWorld(Array.IndexOf(body.Bones, forearm)));
        Assert.InRange(Vector3.Distance(painted, forearm.PointToWorld(onForearm)), 0f, 0.01f);
        engine.Picture("moved");

        SkinnedVisual severed = person.Transform.Find($"{Mannequin.MeshesName}/{PersonLimb.LeftArm}")!.Require<SkinnedVisual>();
        // The limb's mesh gets loose copies of its bones, 0.4 to the left in the same pose, so it
        // no longer follows the body. They must be copied before the upper arm is shrunk, which
        // would pull the real ones together.
        severed.Bones = Array.ConvertAll(severed.Bones, bone => new SceneObject("Loose")
            .AddChild("Bone", bone!.Position + Vector3.Left * 0.4f, bone.Rotation).Transform);
        severed.SceneObject.SetActive(true);
        person.Bone(HumanBone.LeftUpperArm)!.LocalScale = Vector3.Zero;
        surface.Fill(Mannequin.StumpOf(PersonLimb.LeftArm));
        // The diagonal must be about that of an arm: a bone left behind on the body would stretch
        // the mesh, and a shrunken one would collapse it.
        Assert.InRange(severed.Snapshot().Bounds.Size.Length(), 0.4f, 0.8f);
        engine.Picture("severed");
    }

    [Fact]
    public void TheControllerFollowsTheBodyThroughAirFlightAndGettingUp()
    {
        using var engine = TestEngine.Start();
        RigAnimator person = new Studio().Add(Vector3.Zero);
        (string Flag, bool IsOn, string State)[] steps =
        [
            ("OnGround", false, PersonController.Airborne),
            ("Fly", true, PersonController.Flying),
            ("IsStrafing", true, PersonController.FlyingStrafing),
            ("Fly", false, PersonController.Strafing),
            ("IsStrafing", false, PersonController.Airborne),
            ("OnGround", true, PersonController.Directional),
        ];
        // The flags add up from step to step, so the order is part of the test. When Fly goes off
        // in the fourth step, IsStrafing is still on and OnGround still off, and Strafing is
        // expected rather than Airborne.
        foreach ((string flag, bool isOn, string state) in steps)
        {
            person.Set(flag, isOn);
            engine.Run(0.8f);
            Assert.Equal(state, person.State().Name.ToString());
        }

        foreach (string getUp in (string[])[PersonController.GetUpProne, PersonController.GetUpSupine])
        {
            person.Play(getUp);
            // After the first frames the head must still be near the ground, which shows that the
            // clip begins lying down. The controller then has to return to walking by itself.
            engine.RunFrames();
            Assert.InRange(person.Bone(HumanBone.Head)!.Position.Y, 0f, 0.2f);
            engine.Run(2.2f);
            Assert.Equal(PersonController.Directional, person.State().Name);
        }
    }

    /// <summary>
    /// Checks that knees and elbows turn about their x axis alone, and in one direction. For a turn
    /// by angle a, X * W equals sin(a) / 2, whichever sign the quaternion carries. A knee bent by
    /// 60 degrees gives 0.5 * 0.866 = 0.433 and passes; one bent back by 1 degree gives about
    /// -0.009 and fails. Elbows fold the other way, hence their -1.
    /// </summary>
    private static void AssertHinged(RigAnimator person)
    {
        (HumanBone Bone, float Way)[] hinges =
            [(HumanBone.LeftLowerLeg, 1), (HumanBone.RightLowerLeg, 1), (HumanBone.LeftLowerArm, -1), (HumanBone.RightLowerArm, -1)];
        foreach ((HumanBone bone, float way) in hinges)
        {
            Quaternion turn = person.Bone(bone)!.LocalRotation;
            Assert.True(turn.X * turn.W * way > -0.002f && MathF.Abs(turn.Y) + MathF.Abs(turn.Z) < 0.002f,
                $"{bone} is turned by {turn.Angles}");
        }
    }
}
