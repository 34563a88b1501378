/*
 * Assembles a drivable buggy from a body, a box collider and four wheel colliders when its
 * component is created, and steers its motion through wheel torques alone. Simulation and looks
 * are kept apart for the wheels: the colliders sit on fixed hubs, and separate pictures follow
 * their poses after the updates.
 */
namespace Tarnwick.Scenarios.Physics;

using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A small buggy on four driven wheel colliders.</summary>
internal sealed class Cart : Component
{
    private const float WheelRadius = 0.4f;

    private readonly List<(WheelCollider Wheel, Transform Picture)> _wheels = [];

    public Body Body { get; private set; } = null!;

    public void Drive(float torque) => _wheels.ForEach(corner => corner.Wheel.MotorTorque = torque);

    /// <summary>
    /// Cuts the motor as well, or the wheels would pull against the brakes. Drive leaves the brake
    /// torque as it is, so braking lasts.
    /// </summary>
    public void Brake() => _wheels.ForEach(corner => (corner.Wheel.MotorTorque, corner.Wheel.BrakeTorque) = (0f, 400f));

    protected override void WhenCreated()
    {
        Shape hoop = Tube([V(-0.5f, 0.2f, -0.7f), V(-0.42f, 0.95f, -0.6f), V(0.42f, 0.95f, -0.6f), V(0.5f, 0.2f, -0.7f)], 0.05f);
        Shape looks = ExtrudeX([(-1.2f, -0.2f), (1.2f, -0.2f), (1.3f, 0.05f), (0.4f, 0.3f), (0.2f, 0.15f), (-1.2f, 0.25f)], 1.2f).Gloss(Red)
            + Box(0.7f, 0.6f, 0.16f).At(0f, 0.45f, -0.45f).Matte(Charcoal)
            + hoop.Metal(Steel)
            + Sphere(0.1f).At(0.4f, 0.02f, 1.26f).MirrorX().Glow(Lamp);
        looks.AddTo(SceneObject);
        SceneObject.Add(new BoxCollider { Size = V(1.2f, 0.4f, 2.4f) });
        Body = SceneObject.Add(new Body { Mass = 300f, Interpolates = true });

        var tyre = (Torus(0.27f, 0.13f).Matte(Rubber) + Cylinder(0.2f, 0.22f).Gloss(Yellow)).AlongX().ToModel("Wheel");
        foreach (Vector3 hub in (Vector3[])[V(-0.75f, 0f, 0.85f), V(0.75f, 0f, 0.85f), V(-0.75f, 0f, -0.85f), V(0.75f, 0f, -0.85f)])
        {
            WheelCollider wheel = SceneObject.AddChild("Hub", hub)
                .Add(new WheelCollider { Radius = WheelRadius, Mass = 8f, Spring = 9000f, Damper = 900f });
            // The picture hangs from the cart and not from the hub, since its pose is overwritten
            // as a whole.
            _wheels.Add((wheel, tyre.AddTo(SceneObject.AddChild("Wheel")).Transform));
        }
    }

    /// <summary>
    /// Runs after the updates so that the wheels are drawn where the colliders now have them, spin
    /// and suspension included.
    /// </summary>
    protected override void AfterUpdates()
    {
        foreach ((WheelCollider wheel, Transform picture) in _wheels)
            picture.Pose = wheel.WorldPose;
    }
}
