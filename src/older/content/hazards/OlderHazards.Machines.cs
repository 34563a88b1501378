/*
 * Builds the dodgem, the magnetic coil and the paint sprayer, each as a templated entity with its
 * behaviour added on top. The dodgem gets a driving component with two camera setups. The coil and
 * the sprayer instead offer a ToggleAction on a DeviceSwitch, whose two callbacks are wired to the
 * parts that should react. Emitters and sounds are configured before they are attached or while
 * their object is inactive, so that the machines spawn quiet.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;
using static Tarnwick.Data.Modelling.Shapes;

// What waits for the player to work it.
public static partial class OlderHazards
{
    /// <summary>
    /// The minimum rule makes the other surface irrelevant: 0 against 0.6 still gives 0. With the
    /// default mix a rough floor could bring friction back.
    /// </summary>
    internal static PhysicsMaterial Slippery { get; } = new() { Friction = 0f, FrictionMix = MixRule.Minimum };

    /// <summary>
    /// The solid is a plain 0.8 high ellipse with the outline of the bumper, so the pole and
    /// exhaust catch on nothing. Its material has no friction, which leaves the damping to slow the
    /// car.
    /// </summary>
    private static InteractableObject BuildDodgem(string name)
    {
        InteractableObject car = new EntityTemplate(name, HazardShapes.Dodgem)
        {
            Mass = 220f,
            Surface = Surfaces.Rubber,
            Solids = Solids.Of(ExtrudeY(Outline.Ellipse(1.7f, 2.4f), 0.8f, bevel: 0.1f).Grounded()),
            Material = Slippery,
        }.BuildOlder();
        (SceneObject root, Body body) = (car.SceneObject, car.Rigidbody!);
        (body.LinearDamping, body.AngularDamping, body.CenterOfMass) = (1.5f, 3f, Vector3.Up * 0.1f);
        // A count of 0 removes the opening burst and PerSecond makes a steady stream instead. The
        // flame must not play when enabled, because the car component holds it as _exhaust and it
        // would otherwise burn from the start.
        ParticleEmitter flame = ParticleEffects.Embers(count: 0, speed: 9f, size: 0.12f, spread: 8f, seconds: 0.25f);
        (flame.PerSecond, flame.Loops, flame.PlaysWhenEnabled) = (90f, true, false);
        // Both cameras follow this one point; the third-person setup stands back from it by its
        // Offset.
        Transform eyes = root.AddChild("Eyes", V(0, 1.35f, 0.1f)).Transform;
        return car.With(root.Add(new global::Dodgem
        {
            _rigidbody = body,
            _exitPoint = root.AddChild("Exit", V(-1.5f, 0.1f, 0)).Transform,
            _exhaust = root.AddChild("Exhaust", V(0, 0.72f, -1.15f), Quaternion.FromAngles(0, 180, 0)).Add(flame),
            _acceleration = 11f,
            _turnSpeed = 2.2f,
            FPPSetup = new ObserveSetup(ObserveMode.FPP, eyes) { FolowTargetRotation = true, FolowTargetRotationSpeed = 10f },
            TPPSetup = new ObserveSetup(ObserveMode.TPP, eyes) { Offset = V(0, 0.7f, -4.5f), Duration = 0.3f },
        }));
    }

    private static InteractableObject BuildCoil(string name)
    {
        InteractableObject coil = Fixture(name, HazardShapes.Coil, Solids.Hull);
        SceneObject root = coil.SceneObject, crown = root.AddChild("Crown", Vector3.Up * 1.7f);
        Magnet magnet = root.Add(new Magnet
        {
            point = crown.Transform,
            magnetForce = 22f,
            magnetRadius = 7f,
            magnetForceMode = ForceKind.Acceleration,
        });
        ParticleEmitter sparks = ParticleEffects.Embers(count: 0, speed: 4f, size: 0.03f, spread: 180f);
        (sparks.PerSecond, sparks.Loops, sparks.Color, sparks.OtherColor) = (50f, true, Palette.White, Palette.Sky);
        // Deactivated before the drone is added, since the drone plays when enabled and would hum
        // while the power is off. From here on the switch drives the crown's sparks and hum
        // through its active state, and the magnet through its own calls.
        crown.SetActive(false);
        crown.Add(sparks);
        crown.AddDrone(HazardSounds.Hum, volume: 0.4f, reach: 20f);
        DeviceSwitch power = root.Add<DeviceSwitch>();
        power._switchedOn.Wire(magnet, static pull => pull.Activate()).Wire(crown, static live => live.SetActive(true));
        power._switchedOff.Wire(magnet, static pull => pull.Deactivate()).Wire(crown, static live => live.SetActive(false));
        return coil.Offering(new ToggleAction { _toggle = power });
    }

    private static InteractableObject BuildPaintSprayer(string name)
    {
        InteractableObject pot =
            new EntityTemplate(name, HazardShapes.PaintPot) { Mass = 40f, Surface = Surfaces.Metal, Solids = Solids.Hull }.BuildOlder();
        SceneObject root = pot.SceneObject;
        Puncher stamp = root.AddChild("Aim", V(0, 1.2f, 0.8f)).Add(new Puncher { _decals = [new PaintBrush(Palette.Pink, radius: 0.45f)] });
        ParticleEmitter mist = ParticleEffects.Puffs(Palette.Pink, count: 14, size: 0.25f, spread: 20f);
        mist.PlaysWhenEnabled = false;
        root.AddChild("Nozzle", V(0, 1.2f, 0.3f)).Add(mist);
        SoundSource hiss = root.Add(new SoundSource { Clip = BodySounds.Whooshes[0] });
        DeviceSwitch valve = root.Add<DeviceSwitch>();
        // On and off do the same thing here: each use of the valve gives one stamp of paint, one
        // puff and one hiss. Wiring only _switchedOn would make every second use do nothing.
        foreach (Callback flick in (Callback[])[valve._switchedOn, valve._switchedOff])
        {
            flick.Wire(stamp, static puncher => puncher.Paint()).Wire(mist, static cloud => cloud.Play())
                .Wire(hiss, static sound => sound.Play());
        }

        return pot.Offering(new ToggleAction { _toggle = valve });
    }
}
