/*
 * Films ragdolls in larger scenes and checks the motion that the pictures show: a tumble down
 * stairs, getting up, a severed arm and a heap of thirty. Each scenario starts an engine, builds a
 * yard with its people, knocks them over or lets them fall, and takes pictures as time runs.
 * AssertFolds and RiseSmoothly look at the bones frame by frame, so a wrong bend or a snap that
 * lasts one frame is still caught. The engine has to be started before the yard is made.
 */
namespace Tarnwick.Scenarios.Ragdolls;

using Tarnwick.Data.People;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;
using Tarnwick.Toolkit.Ragdolls;

public sealed class RagdollScenarios
{
    private static readonly Vector3 SideView = new(4.2f, 1.1f, 1.2f);

    [Scenario("ragdoll-stairs")]
    public void TumblingDownStairsKneesAndElbowsBendOnlyTheRightWay()
    {
        const int steps = 16;
        const float rise = 0.24f;
        const float tread = 0.3f;
        using var engine = TestEngine.Start();
        var yard = new RagdollYard();
        // Builds the stairs from overlapping slabs. Slab i has its top at (16 - i) * 0.24, from
        // 3.84 m down to 0.24 m, and its front edge at i * 0.3 + 0.15, so one tread of each slab
        // is left showing. The person starts on the highest top, 0.35 m from its edge.
        for (int i = 0; i < steps; i++)
            yard.Block(new Vector3(0f, (steps - i - 0.5f) * rise, i * tread - 4f), new Vector3(3f, rise, 8f + tread));

        RagdollRig rig = yard.Person(new Vector3(0f, steps * rise, -0.2f));
        engine.Run(0.3f);
        rig.KnockDown(Vector3.Forward * 130f, struck: rig.Bone(HumanBone.UpperChest)!.Body);

        for (int frame = 0; frame < 240; frame++)
        {
            engine.RunFrames();
            // Knees and elbows fold in opposite directions, hence the mirrored ranges. Both allow
            // 8 degrees past straight, since a joint limit gives a little under a blow.
            foreach (HumanBone knee in (HumanBone[])[HumanBone.LeftLowerLeg, HumanBone.RightLowerLeg])
                AssertFolds(rig, knee, -8f, 148f);

            foreach (HumanBone elbow in (HumanBone[])[HumanBone.LeftLowerArm, HumanBone.RightLowerArm])
                AssertFolds(rig, elbow, -148f, 8f);

            yard.Watch(rig, SideView);
            // Takes pictures at frames 10, 30 and so on up to 230, which are numbered 00 to 11.
            if (frame % 20 == 10)
                engine.Picture($"tumble-{frame / 20:00}");
        }

        Assert.InRange(rig.Anchor.Source.Position.Y, 0f, 1f);
    }

    [Scenario("ragdoll-get-up")]
    public void ABodyGetsUpFromItsFrontAndItsBackWithoutASnap()
    {
        using var engine = TestEngine.Start();
        var yard = new RagdollYard();
        RagdollRig rig = yard.Person(Vector3.Zero, yaw: 20f, getsUp: true);
        // A push forwards lands the body on its front and one backwards on its back, and each
        // calls for its own animation. The same rig goes through both, so the second fall also
        // tests the state that the first rise left.
        foreach ((string side, string state, float push) in new[] { ("front", "GetUpProne", 100f), ("back", "GetUpSupine", -100f) })
        {
            engine.Run(0.3f);
            // Pushes along the root's own forward, because the person is turned by 20 degrees and
            // may face another way after the first rise.
            rig.KnockDown(rig.Root.Forward * push, struck: rig.Bone(HumanBone.UpperChest)!.Body);
            for (int i = 0; i < 5; i++)
            {
                engine.Run(0.22f);
                yard.Watch(rig, SideView);
                engine.Picture($"{side}-a{i}");
            }

            engine.Run(0.5f);
            RiseSmoothly(engine, rig, side, state);
            Assert.InRange(rig.Bone(HumanBone.Head)!.Source.Position.Y, 1.45f, 1.65f);
            // Once up, the bodies must be back on the animated bones, and the root body must be
            // free to move again.
            Assert.InRange(Vector3.Distance(rig.Anchor.Body.Position, rig.Anchor.Source.Position), 0f, 0.05f);
            Assert.False(rig.Root.Require<Body>().IsKinematic);
        }
    }

    [Scenario("ragdoll-arm")]
    public void ASeveredArmFliesOffInOnePiece()
    {
        using var engine = TestEngine.Start();
        var yard = new RagdollYard();
        RagdollRig rig = yard.Person(Vector3.Zero, yaw: 160f);
        // The list is fetched while the arm is still attached, and the same bones are used after
        // the cut to show it and to check it.
        List<RagdollBone> arm = rig.Chain(ChainKind.RightArm)!.Bones;
        yard.Look(new Vector3(-1.2f, 2f, -4.5f), new Vector3(-0.6f, 0.7f, 0f));
        engine.Run(0.3f);

        rig.Sever(arm[0]);
        ShowLooseArm(rig, arm);
        rig.Push(rig.Chain(ChainKind.RightArm)!.Bones[0], rig.Root.Right * 7f + Vector3.Up * 9f);
        for (int i = 0; i < 4; i++)
        {
            // The waits grow, 0.15, 0.3, 0.75 and 1.5 s, so the quick start of the flight gets
            // more pictures than its end.
            engine.Run(0.15f + i * i * 0.15f);
            engine.Picture($"arm-{i}");
        }

        // Cutting at the first bone marks the whole arm of three as severed. The gap must open at
        // that joint, while the others stay closed to within a centimetre.
        Assert.Equal(3, rig.Bones.Count(bone => bone.IsSevered));
        Assert.True(arm[0].Joint.Gap > 0.5f);
        Assert.InRange(RagdollYard.WidestGap(rig), 0f, 0.01f);
    }

    [Scenario("ragdoll-heap")]
    public void ThirtyBodiesMakeAHeap()
    {
        using var engine = TestEngine.Start();
        var yard = new RagdollYard();
        List<RagdollRig> heap = DropHeap(engine, yard);
        yard.Look(new Vector3(5f, 3.5f, -5f), Vector3.Up * 1.2f);
        engine.Run(1.1f);
        engine.Picture("falling");
        engine.Run(3f);
        engine.Picture("heap");

        // The highest hips show that the bodies lie on one another: below 0.4 m there would be no
        // heap, above 2 m somebody would still be standing on it or stuck in the air.
        Assert.InRange(heap.Max(rig => rig.Anchor.Body.Position.Y), 0.4f, 2f);
    }

    internal static List<RagdollRig> DropHeap(TestEngine engine, RagdollYard yard)
    {
        // Integer division sorts the thirty into five layers of six, three across and two deep, 2
        // m apart in height. Number 17 gets X 0.7, Y 4.2 and Z 0.35. The turn of 67 degrees from
        // one to the next keeps them from falling alike.
        List<RagdollRig> heap =
        [
            .. Enumerable.Range(0, 30)
                .Select(i => yard.Person(new Vector3((i % 3 - 1f) * 0.7f, 0.2f + i / 6 * 2f, (i / 3 % 2 - 0.5f) * 0.7f), i * 67f)),
        ];
        // Gives the new rigs two frames before they are told to fall.
        engine.RunFrames(2);
        heap.ForEach(rig => rig.Fall());
        return heap;
    }

    /// <summary>
    /// Turns the straight-down direction by the bone's local rotation and measures the angle about
    /// the sideways axis, where 0 is a straight limb. The bound on X limits sideways bending to
    /// about 9 degrees.
    /// </summary>
    private static void AssertFolds(RagdollRig rig, HumanBone id, float least, float most)
    {
        Vector3 along = rig.Bone(id)!.Source.LocalRotation * Vector3.Down;
        Assert.InRange(Maths.SignedAngle(Vector3.Down, along, Vector3.Right), least, most);
        Assert.InRange(along.X, -0.15f, 0.15f);
    }

    /// <summary>
    /// Follows a body from lying until it has been off the ground state for 170 frames, and fails
    /// if that takes more than 600. For each bone it compares this frame's move with the last one:
    /// from 0.10 to 0.11 m is a change of 0.01 and passes, from 0 to 0.03 m is a snap.
    /// </summary>
    private static void RiseSmoothly(TestEngine engine, RagdollRig rig, string side, string state)
    {
        // A snap is a sudden change in how far a bone moves from one frame to the next; an arm may well sweep fast.
        const float snap = 0.025f;
        var lastMoves = new Vector3[rig.Bones.Count];
        Vector3[] before = [.. rig.Bones.Select(bone => bone.Source.Position)];
        for (int frame = 0, risingFor = 0; risingFor < 170; frame++)
        {
            Assert.True(frame < 600, "The body never got up.");
            // Read before the frame runs, so the frame in which the blend ends is still tested for
            // a snap.
            bool wasBlending = rig.IsDown || rig.IsRising;
            engine.RunFrames();
            Vector3[] now = [.. rig.Bones.Select(bone => bone.Source.Position)];
            Vector3[] moves = [.. now.Zip(before, Vector3.Subtract)];
            (float jump, RagdollBone bone) = moves.Zip(lastMoves, Vector3.Distance).Zip(rig.Bones).MaxBy(change => change.First);
            (before, lastMoves) = (now, moves);
            // The previous positions and moves are already updated at this point, so the first
            // rising frame is compared with the last real move and not with an old one.
            if (rig.IsDown)
                continue;

            Assert.InRange(moves.Max(move => move.Length()), 0f, 0.15f);
            Assert.True(jump < snap || !wasBlending, $"{bone.Id} jumped {jump} m, {risingFor} frames into {state}.");
            // On the first frame off the ground the animator must be in the state that fits the
            // side the body lay on.
            if (risingFor == 0)
                Assert.Equal(state, rig.Animator!.State().Name.ToString());

            // The counter goes up after the comparison, so pictures come at 0, 20 and so on up to
            // 120, and are named b0 to b6.
            if (risingFor++ % 20 == 0 && risingFor < 140)
                engine.Picture($"{side}-b{risingFor / 20}");
        }
    }

    /// <summary>
    /// Makes the cut visible. The separate arm mesh is bound to the arm's Dummy bones and switched
    /// on, the arm in the body's own mesh is shrunk to nothing by its Source bone, and the stump is
    /// painted. Without the shrinking, two arms would be seen.
    /// </summary>
    private static void ShowLooseArm(RagdollRig rig, List<RagdollBone> arm)
    {
        Transform meshes = rig.Animator!.Transform.Find(Mannequin.MeshesName)!;
        SkinnedVisual loose = meshes.Find($"{PersonLimb.RightArm}")!.Require<SkinnedVisual>();
        loose.Bones = [.. arm.Select(bone => bone.Dummy)];
        loose.RootBone = arm[0].Dummy;
        loose.SceneObject.SetActive(true);
        arm[0].Source.LocalScale = Vector3.Zero;
        meshes.Find(Mannequin.BodyName)!.Require<PaintSurface>().Fill(Mannequin.StumpOf(PersonLimb.RightArm));
    }
}
