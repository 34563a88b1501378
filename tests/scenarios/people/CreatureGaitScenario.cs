/*
 * Builds a four-legged beast from a skeleton, a skin and a generated trot, then plays it with root
 * motion and counts how often feet stand still or are raised. Trot and Skin both work from the
 * joints of Beast, so moving or renaming a joint affects the gait, the mesh and the counts
 * together.
 */
namespace Tarnwick.Scenarios.People;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.Posing;
using Tarnwick.Engine.Animation;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The tools that pose people, on a body with four legs, a tail and wings.</summary>
public sealed class CreatureGaitScenario
{
    /// <summary>
    /// Positions are those of the rest pose, with the front legs at z 0.35 and the hind legs at
    /// -0.35. AddPair is given the right side and yields the left as well, which is how Trot can
    /// name paw_l and foot_l.
    /// </summary>
    private static readonly Skeleton Beast = new Skeleton()
        .Add("hips", null, 0, 0.7f, -0.35f)
        .Add("chest", "hips", 0, 0.7f, 0.35f)
        .Add("tail", "hips", 0, 0.72f, -0.55f).Add("tail_tip", "tail", 0, 0.72f, -0.9f)
        .AddPair("wing_r", "chest", 0.12f, 0.85f, 0.2f).AddPair("wing_tip_r", "wing_r", 0.6f, 0.85f, 0.2f)
        .AddPair("arm_r", "chest", 0.14f, 0.65f, 0.35f).AddPair("forearm_r", "arm_r", 0.14f, 0.35f, 0.35f)
        .AddPair("paw_r", "forearm_r", 0.14f, 0.05f, 0.35f)
        .AddPair("thigh_r", "hips", 0.14f, 0.65f, -0.35f).AddPair("shin_r", "thigh_r", 0.14f, 0.35f, -0.35f)
        .AddPair("foot_r", "shin_r", 0.14f, 0.05f, -0.35f)
        .AddLimbs("paw_r", Vector3.Back, isLeg: true)
        .AddLimbs("foot_r", Vector3.Forward, isLeg: true);

    [Scenario("creature-gait")]
    public void FourFeetTrotRoundABendWithoutSliding()
    {
        using var engine = TestEngine.Start();
        var studio = new Studio();
        var beast = new SceneObject("Beast");
        Transform[] bones = Beast.Build(beast);
        Skin().AddTo(beast, bones);
        // Root motion carries the body along with the clip; without it the planted feet would
        // slide backwards under a beast that stays in place.
        beast.Add(new RigAnimator { AppliesRootMotion = true, Controller = new(new MotionLayer(new MotionState("Trot", Trot()))) });
        engine.Run(0.5f);

        Transform[] feet = [.. Beast.Limbs.Select(limb => bones[limb.End])];
        (int planted, int lifted) = (0, 0);
        for (int frame = 0; frame < 70; frame++)
        {
            // Positions are copied before the frame, because the transforms themselves move on
            // with it.
            Vector3[] before = Array.ConvertAll(feet, foot => foot.Position);
            engine.RunFrames();
            planted += feet.Zip(before).Count(foot => Vector3.Distance(foot.First.Position, foot.Second) < 0.001f);
            lifted += feet.Count(foot => foot.Position.Y > 0.1f);
        }

        // Four feet over 70 frames give 280 samples. With a contact share of 0.5 about 140 are
        // planted, less some in which a foot lands or leaves. Lifted means above 0.1 m, twice the
        // 0.05 m at which the feet rest.
        Assert.InRange(planted, 115, 145);
        Assert.True(lifted > 60);
        studio.Look(beast.Transform.PointToWorld(new Vector3(3.4f, 1.7f, 2f)), beast.Transform.Position + Vector3.Up * 0.6f);
        engine.Picture("trot");
    }

    private static MotionClip Trot()
    {
        // Diagonal feet share a phase, and the second pair follows half a cycle later, which is
        // what makes this a trot.
        Footfall[] feet = [Step("paw_l", 0f), Step("foot_r", 0f), Step("paw_r", 0.5f), Step("foot_l", 0.5f)];
        var gait = new Gait(Seconds: 0.6f, Vector3.Forward * 1.6f, Contact: 0.5f) { Lift = 0.12f, TurnRate = 30 };
        // The legs are straight at rest, so the hips are lowered by about 0.08 m to bend them and
        // give the feet room to reach. Doubling the phase makes the hips bob twice a cycle, once
        // for each diagonal pair.
        return gait.Draft("Trot", feet, phase => Beast.Rest
            .Shift("hips", 0, 0.01f * Gait.Wave(2 * phase) - 0.08f, 0)
            .Ripple(["tail", "tail_tip"], new Vector3(0, 20, 0), phase, lag: 0.15f)
            .RipplePair(["wing_r", "wing_tip_r"], new Vector3(0, 0, 30), phase, lag: 0.12f)).Bake();

        static Footfall Step(string foot, float phase) => new(foot, phase, Beast[foot].Position.Horizontal);
    }

    private static SkinnedModel Skin()
    {
        // The middle rings at 0.42 and 0.28 lie on either side of the joint at 0.35, so the bend
        // is spread over the stretch between them. Modelled at z 0, the leg serves for front and
        // hind alike.
        Shape leg = Tube([V(0.14f, 0.68f, 0), V(0.14f, 0.42f, 0), V(0.14f, 0.28f, 0), V(0.14f, 0.02f, 0)], 0.08f, endRadius: 0.04f)
            .Matte(Palette.Teal);
        // Subdividing gives the flat box vertices between its ends, without which it could not
        // bend at the wing tip's joint.
        Shape wing = Box(0.9f, 0.02f, 0.4f).Subdivide(0.2f).At(0.55f, 0.85f, 0.15f).Matte(Palette.Yellow);
        return new SkinBuilder(Beast)
            .Rigid((Capsule(0.2f, 1.2f).AlongZ() + Sphere(0.16f).At(0, 0.2f, 0.65f)).At(0, 0.7f, 0).Matte(Palette.Teal), "hips")
            .Along(Tube([V(0, 0.72f, -0.5f), V(0, 0.72f, -0.9f), V(0, 0.72f, -1.3f)], 0.08f, endRadius: 0.01f)
                .Matte(Palette.Teal), 0.1f, "tail", "tail_tip")
            .AlongBoth(wing, 0.1f, "wing_r", "wing_tip_r")
            .AlongBoth(leg.At(0, 0, 0.35f), 0.06f, "arm_r", "forearm_r")
            .AlongBoth(leg.At(0, 0, -0.35f), 0.06f, "thigh_r", "shin_r")
            .Build("Beast");
    }
}
