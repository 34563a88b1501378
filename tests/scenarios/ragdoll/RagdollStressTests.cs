/*
 * Throws ragdolls about in a RagdollYard and checks, step by step, that the physics keeps them
 * whole. Each test starts an engine, sets Clock.Step before building the yard, and is repeated
 * with steps of 0.02 s and 1/30 s. Limits are checked inside the loop, so a brief breach counts
 * too; the wall and heap tests then check the state of rest. Counters per rig let some breaches
 * last a few steps before the test fails.
 */
namespace Tarnwick.Scenarios.Ragdolls;

using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

public sealed class RagdollStressTests
{
    public static TheoryData<float, float> StepsAndScales => new()
    {
        { 0.02f, 0.5f }, { 0.02f, 1f }, { 0.02f, 4f }, { 1f / 30f, 0.5f }, { 1f / 30f, 1f }, { 1f / 30f, 4f },
    };

    [Theory]
    [MemberData(nameof(StepsAndScales))]
    public void ThrownAtAWallABodyHoldsTogetherAndThenLiesStill(float step, float scale)
    {
        const float wallZ = 8f;
        using var engine = TestEngine.Start();
        Clock.Step = step;
        var yard = new RagdollYard();
        // The centre lies half the thickness behind wallZ, so the near face stands at exactly z =
        // 8.
        yard.Block(new Vector3(0f, 10f, wallZ + 0.15f), new Vector3(190f, 20f, 0.3f));
        RagdollRig[] rigs =
            [.. Enumerable.Range(0, 8).Select(i => yard.Person(new Vector3(i * 20f - 70f, 0.5f, i * 0.13f), i * 45f, scale))];
        engine.RunFrames(2);
        for (int i = 0; i < rigs.Length; i++)
        {
            rigs[i].Fall();
            // Odd rigs keep their muscles and even ones go limp, so both kinds meet the same wall.
            rigs[i].MusclePower = i % 2;
            rigs[i].SetVelocity(Vector3.Forward * 30f);
            rigs[i].SetSpin(Vector3.Right * i / scale);
        }

        // Toppling takes longer by the root of the height.
        float toLieStill = 4f * MathF.Sqrt(MathF.Max(scale, 1f));
        int[] openFor = new int[rigs.Length];
        for (float time = 0f; time < toLieStill; time += step)
        {
            engine.RunSteps();
            for (int i = 0; i < rigs.Length; i++)
            {
                // Counts steps in a row with a joint open wider than 5 cm times the scale; one
                // closed step sets it back to 0, and the fourth open one fails.
                openFor[i] = RagdollYard.WidestGap(rigs[i]) > 0.05f * scale ? openFor[i] + 1 : 0;
                Assert.InRange(openFor[i], 0, 3);
                Assert.InRange(rigs[i].Anchor.Body.Velocity.Y, -30f, 12f);
            }
        }

        // Limp rigs must rest by now; those with muscles get 2.5 s more.
        Assert.All(rigs.Where(rig => rig.MusclePower == 0f), rig => Assert.InRange(RagdollYard.TopSpeed(rig), 0f, 0.05f * scale));
        engine.Run(2.5f);
        Assert.All(rigs, rig => Assert.InRange(RagdollYard.TopSpeed(rig), 0f, 0.05f * scale));
        Assert.All(rigs.SelectMany(rig => rig.Bodies), body => Assert.InRange(body.WorldCenterOfMass.Z, -wallZ, wallZ));
    }

    [Theory]
    [InlineData(0.02f)]
    [InlineData(1f / 30f)]
    public void ThrownAlongAThinFloorABodyNeitherHangsStillNorSinksThrough(float step)
    {
        const float floorY = 5f, thickness = 0.05f;
        using var engine = TestEngine.Start();
        Clock.Step = step;
        var yard = new RagdollYard();
        yard.Block(Vector3.Up * floorY, new Vector3(190f, thickness, 190f));
        RagdollRig[] rigs = [.. Enumerable.Range(0, 16).Select(i => yard.Person(new Vector3(i * 6f - 45f, floorY + 0.5f, 0f), i * 23f))];
        engine.RunFrames(2);
        for (int i = 0; i < rigs.Length; i++)
        {
            rigs[i].Fall();
            rigs[i].MusclePower = i % 2;
            // The minus binds before the remainder, so the downward speed cycles through 0, 1 and
            // 2: i = 5 gives -5 % 3 = -2.
            rigs[i].SetVelocity(new Vector3(0f, -i % 3, 12f));
        }

        int[] heldFor = new int[rigs.Length];
        for (float time = 0f; time < 1.5f; time += step)
        {
            Vector3[] before = [.. rigs.Select(rig => rig.Anchor.Body.Position)];
            engine.RunSteps();
            for (int i = 0; i < rigs.Length; i++)
            {
                Body hips = rigs[i].Anchor.Body;
                // Held means moving forward by velocity only: at 12 m/s and a 0.02 s step the hips
                // should gain 0.24 m, and less than 0.08 m counts as held.
                bool isHeld = hips.Velocity.Z > 3f && hips.Position.Z - before[i].Z < hips.Velocity.Z * step / 3f;
                heldFor[i] = isHeld ? heldFor[i] + 1 : 0;
                Assert.InRange(heldFor[i], 0, 2);
                // The lowest limb's centre must stay above the plate's underside at 4.975; the
                // yard's ground lies at 0, so a body that sank through would be seen.
                Assert.InRange(rigs[i].Bodies.Min(limb => limb.WorldCenterOfMass.Y), floorY - thickness / 2f, floorY + 2f);
            }
        }
    }

    [Theory]
    [InlineData(0.02f)]
    [InlineData(1f / 30f)]
    public void AHeapOfThirtySettles(float step)
    {
        using var engine = TestEngine.Start();
        Clock.Step = step;
        List<RagdollRig> heap = RagdollScenarios.DropHeap(engine, new RagdollYard());

        // At the long step the heap comes down in several slides, the last as late as the seventh second.
        for (float time = 0f; time < 10f; time += step)
        {
            engine.RunSteps();
            Assert.InRange(heap.Max(rig => rig.Anchor.Body.Velocity.Y), -20f, 4f);
        }

        Assert.InRange(heap.Max(RagdollYard.TopSpeed), 0f, 0.05f);
        Assert.InRange(heap.Max(RagdollYard.WidestGap), 0f, 0.005f);
        Assert.All(heap, rig => Assert.InRange(rig.Root.Position.Length(), 0f, 6f));
    }
}
