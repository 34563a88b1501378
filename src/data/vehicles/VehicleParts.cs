namespace Tarnwick.Data.Vehicles;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Game.ExplosionSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Capabilities = Game.InteractiveSystem;

/// <summary>Pieces that vehicles of several kinds have in common.</summary>
internal static class VehicleParts
{
    /// <summary>Of a road tyre: enough to stay parked on a slope of three degrees.</summary>
    public const float RollingResistance = 0.06f;

    private static readonly Dictionary<string, Model> Models = [];

    public static VehicleEntity Entry(string id, string name, string description, Func<string, SceneObject> build) => Catalogue.Entry(
        new VehicleEntity { ID = id, Name = name, Description = description, ResourceTags = [ResourceTag.Vehicle] },
        () => build(name));

    /// <summary>Adds a child that shows a shape. The mesh is made once for that place in that vehicle.</summary>
    public static SceneObject AddModel(this SceneObject parent, string name, Func<Shape> shape)
    {
        SceneObject child = parent.AddChild(name);
        if (!Models.TryGetValue(child.Path, out Model? model))
            Models[child.Path] = model = shape().ToModel(name);

        model.AddTo(child);
        return child;
    }

    /// <summary>Gives a model a blob shadow for each piece of a shape, where one for the whole would be far too wide.</summary>
    public static void AddBlobShadows(this SceneObject model, Shape bulk)
    {
        foreach (Piece piece in bulk.Pieces)
            model.Require<MeshVisual>().AddBlobShadow(new Shape([piece]).Bounds);
    }

    /// <summary>A wheel that stands on the ground at rest with half of its travel used.</summary>
    public static WheelCollider Suspension(float radius, float travel, float load, float springRate, float grip) => new()
    {
        Center = Vector3.Up * (travel / 2f),
        Radius = radius,
        Mass = 12f,
        SuspensionDistance = travel,
        Spring = load * springRate * springRate,
        Damper = load * springRate * 1.2f,
        SpinDamping = 0.05f,
        RollingResistance = RollingResistance,
        ForwardFriction = new FrictionCurve(0.2f, grip, 0.5f, grip * 0.85f),
        SidewaysFriction = new FrictionCurve(0.12f, grip, 0.3f, grip * 0.95f),
    };

    /// <summary>Makes the vehicle go up in a blast when it explodes, and smoke from then on.</summary>
    public static void AddFuel(Vehicle vehicle, SceneObject root, Vector3 place, float blastRadius)
    {
        AddFuelTank(vehicle, root, place, blastRadius);
        vehicle._actionAfterExplosion.Wire(AddFire(root, place), static flames => flames.SetActive(true));
    }

    /// <summary>Flames and smoke that wait to be made active.</summary>
    public static SceneObject AddFire(SceneObject root, Vector3 place)
    {
        SceneObject fire = root.AddChild("Fire", place, Quaternion.Looking(Vector3.Up));
        fire.SetActive(false);
        ParticleEffects.Fire.Instantiate(fire.Transform).PlaysWhenEnabled = true;
        ParticleEffects.Smoke.Instantiate(fire.Transform).PlaysWhenEnabled = true;
        fire.Add(Crackling());
        return fire;
    }

    /// <summary>What a burning wreck sounds like.</summary>
    public static SoundSource Crackling() =>
        new() { Clip = AmbientSounds.Fire, Loops = true, PlaysWhenEnabled = true, Volume = 0.7f, NearDistance = 4f, FarDistance = 50f };

    /// <summary>The blast alone. It does not throw the vehicle, which makes a hop of its own.</summary>
    public static void AddFuelTank(Vehicle vehicle, SceneObject root, Vector3 place, float blastRadius)
    {
        SceneObject tank = root.AddChild("Fuel tank", place);
        new Blast(blastRadius) { Push = 6f, Unmoved = root.Require<Body>() }.AddTo(tank);
        vehicle._actionAfterExplosion.Wire(tank.Require<Capabilities.InteractableObject>(), static fuel =>
            fuel.GetInteractive<IExplodeable>()!.Explode());
    }
}
