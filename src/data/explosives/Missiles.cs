/*
 * Builds the rocket, the guided missile and the energy ball, each on first use, and hands out the
 * same template from then on. The rocket and the guided missile share Powered, which joins body,
 * model, motor, blast and flight. The guided one then hands its motor and steering to the
 * TopAttack graph. The energy ball has no motor or fuse of that kind and is moved by its own
 * BFGMissile component.
 */
namespace Tarnwick.Data.Explosives;

using Core.Systems.InteractableSystem;
using Core.Systems.InteractableSystem.BFG;
using Game.ExplosionSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Sensors;
using Capabilities = Game.InteractiveSystem;

/// <summary>What launchers fire, as templates that fly along +Z.</summary>
public static class Missiles
{
    /// <summary>
    /// Seconds that the smoke trail outlives its missile.
    /// </summary>
    private const float TrailLingers = 2.5f;

    /// <summary>Flies straight on unless it is given a target, as a vehicle's launcher may.</summary>
    public static SceneObject Rocket => field ??= Template.Build(() => Powered("Rocket", LauncherModels.Rocket(), new Blast(6f),
        new HomingProjectile { MovementSpeed = 38f, RotationSpeed = 270f, LifeDuration = 5f, AimTargetRedirectionIsEnabled = true }).Root);

    /// <summary>
    /// Every reader gets the same object, so changing it would change the missiles made from it
    /// later.
    /// </summary>
    public static SceneObject Guided => field ??= Template.Build(BuildGuided);

    public static SceneObject Energy => field ??= Template.Build(BuildEnergy);

    /// <summary>A missile with a motor, a smoke trail and an impact fuse, which explodes by itself at the end of its life.</summary>
    public static (SceneObject Root, SceneObject Motor) Powered(string name, Shape shape, Blast blast, HomingProjectile flight)
    {
        var root = new SceneObject(name) { Layer = Layers.PhysicalObject };
        // Continuous collision matters here: at a speed of 38, a sphere of radius 0.1 could
        // otherwise pass through a thin wall between two physics steps.
        flight.Rigidbody = root.Add(new Body { Mass = 3f, UsesGravity = false, IsContinuous = true, Interpolates = true, MaxSpin = 20f });
        // Set here for all callers, so the LifeDuration they pass always counts.
        flight.LifeDurationIsEnabled = true;
        root.Add(new SphereCollider { Radius = 0.1f });
        shape.AddAsChild(root, EntityTemplate.ModelName);

        // The motor sits at the model's rear end and faces backwards, so forward for its children
        // means behind the missile. The trail is therefore half a unit behind the tail.
        SceneObject motor = root.AddChild("Motor", Vector3.Forward * shape.Bounds.Min.Z, Quaternion.Looking(Vector3.Back));
        motor.Add(BlastEffects.Exhaust(0.24f));
        motor.Add(new SoundSource { Clip = BlastSounds.Motor, Loops = true, PlaysWhenEnabled = true, NearDistance = 8f });
        motor.Add(new Light { Kind = LightKind.Point, Color = Palette.Orange, Intensity = 2f, Range = 5f });
        SceneObject trail = motor.AddChild("Trail", Vector3.Forward * 0.5f);
        trail.Add(BlastEffects.SmokeTrail(0.24f));

        // The trail is detached when the blast goes off, as it would otherwise vanish with the
        // missile while its smoke still hangs in the air.
        blast.AddTo(root).Reactors.Add(new UnparentAndDestroy { _gameObject = trail, _destroyAfter = TrailLingers });
        // The guided missile's graph later finds its projectile through this object.
        root.Require<Capabilities.InteractableObject>().Interactives.Add(flight);
        root.Add(new ExplodeWhenCollide());
        return (root, motor);
    }

    private static SceneObject BuildGuided()
    {
        // At a speed of 26 for 14 seconds it can cover 364, which leaves room for the climb beyond
        // the launcher's lock distance of 220.
        var flight = new JavelinProjectile { MovementSpeed = 26f, RotationSpeed = 220f, LifeDuration = 14f, DetonationRange = 1f };
        var blast = new Blast(8f) { Push = 15f, ChainDistance = 2.5f };
        (SceneObject root, SceneObject motor) = Powered("Guided missile", LauncherModels.GuidedMissile(), blast, flight);
        // The missile leaves the tube unlit. TopAttack switches the motor on when the climb
        // begins, and finds it by the name that Powered gave it.
        motor.SetActive(false);
        root.Add(new GraphOwner { Graph = TopAttack.Graph, PlaysWhenEnabled = true });
        return root;
    }

    private static SceneObject BuildEnergy()
    {
        var root = new SceneObject("Energy missile");
        LauncherModels.EnergyBall().AddAsChild(root, EntityTemplate.ModelName);
        root.Add(new SoundSource { Clip = BlastSounds.EnergyHum, Loops = true, PlaysWhenEnabled = true, NearDistance = 8f });
        root.Add(new Light { Kind = LightKind.Point, Color = BlastEffects.Plasma, Intensity = 3f, Range = 8f });
        root.AddChild("Wake", default, Quaternion.Looking(Vector3.Back)).Add(BlastEffects.EnergyWake(0.6f));
        root.AddChild("Corona").Add(BlastEffects.Corona(2f));

        new Blast(8f) { Effect = BlastEffects.Energetic, Glow = BlastEffects.Plasma, Sound = BlastSounds.EnergyBoom }.AddTo(root);
        // The body is kinematic, so gravity and impacts do not move it. The component receives the
        // body, the sensor and the interactable object here, after the blast has been added to the
        // root.
        root.Add(new BFGMissile
        {
            _interactableObject = root.Require<Capabilities.InteractableObject>(),
            _rigidbody = root.Add(new Body { IsKinematic = true, Interpolates = true }),
            _targetsSensor = root.Add(new AreaSensor
            {
                Radius = 5f,
                DetectsLayers = GameLayers.Shots,
                DetectsTriggers = false,
                ReportsColliders = true,
            }),
            _layerMask = GameLayers.Placement,
            _moveSpeed = 7f,
            _lineRendererWidth = 0.07f,
            _lineMaterial = new Material { Color = BlastEffects.Plasma, IsLit = false, Blending = Blending.Transparent },
        });
        return root;
    }
}
