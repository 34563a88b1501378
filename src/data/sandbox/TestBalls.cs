/*
 * Makes a rolling ball that the player can control, and the HUD that goes with it. Ball gives
 * Build to its catalogue entry as the recipe, and SandboxContent registers that entry. Build
 * assembles the shape, the physics body and a switched-off camera, with size and forces worked out
 * from Radius and Mass.
 */
namespace Tarnwick.Data.Sandbox;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.UI;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The ball that the player can become, and its HUD.</summary>
internal static class TestBalls
{
    private const float Radius = 0.5f;
    private const float Mass = 20f;

    /// <summary>
    /// The spawn offset is one radius, 0.5, so the ball rests on the spawn point instead of sinking
    /// half into it.
    /// </summary>
    public static ResourceEntity Ball { get; } = Catalogue.Entry(
        new ResourceEntity
        {
            ID = "6b1f0c52e8a94d37b2c5a7e9013d4f68",
            Name = "Stunt ball",
            Description = "Take control of it, then roll, jump and dash.",
            ResourceTags = [ResourceTag.Prop],
            SpawnOffset = Vector3.Up * Radius,
        },
        Build);

    public static SceneObject BuildHud() => Hud.Screen("Stunt ball",
            Hud.Help(("W A S D", "Roll"), ("Tab", "Leave, and pick another body")),
            Hud.Stick(),
            Hud.Gauges(Hud.Readout(Icons.Gauge, "m/s", "0").As(out Label speed)),
            Hud.Actions(Hud.Row(Hud.Action(Icons.Run, "Dash", Key.F), Hud.Action(Icons.Jump, "Jump", Key.Space))))
        .With(new UITestBallControllerWindow { _ballSpeed = speed });

    private static SceneObject Build()
    {
        // The ring reaches 0.475 + 0.035 = 0.51, so it stands 0.01 proud of the ball.
        Shape band = Torus(Radius - 0.025f, 0.035f, sides: 32).Gloss(Charcoal);
        Shape cap = Cylinder(0.15f, 0.06f).At(0f, 0.46f, 0f).Glow(Teal);
        Shape shape = Sphere(Radius, sides: 32).Gloss(Orange) + band + band.AlongX() + (cap.AlongX() + cap.AlongX().Yaw(180f))
            + band.AlongZ();

        // The three strengths scale with Mass, here to 80, 120 and 240, so a heavier ball keeps
        // the same push for its weight.
        TestBall ball = new EntityTemplate("Stunt ball", shape) { Mass = Mass, Solids = Solids.Ball, Surface = Surfaces.Rubber }
            .Build(new TestBall { _speed = 4f * Mass, _jumpForce = 6f * Mass, _dashForce = 12f * Mass });

        Body body = ball.Require<Body>();
        body.MaxSpin = 40f;
        body.AngularDamping = 0.6f;
        body.Interpolates = true;

        SceneObject view = ball.SceneObject.AddChild("Camera");
        // Switched off before the camera is added, so that spawning a ball does not take over the
        // view.
        view.SetActive(false);
        ball.FreeLookCamera = view.Add(new VirtualCamera { Follow = ball.Transform });
        view.Add<OrbitAim>();
        view.Add(new FramingStage { Distance = 5f });
        return ball.SceneObject;
    }
}
