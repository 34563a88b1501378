namespace Tarnwick.Data.Vehicles;

using CodeBase.Gameplay.Entities._Base;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Paths;

/// <summary>What the templates of all vehicles share: the body, the two views and the finishing touches.</summary>
public static class VehicleTemplate
{
    /// <summary>Blotches of soot and rust.</summary>
    public static Material Burnt => field ??= new Material
    {
        AssetName = "Burnt",
        Gloss = 0.03f,
        VertexColors = VertexColorUse.Ignored,
        Mapping = TextureMapping.Object,
        TextureScale = new Vector2(0.6f),
        Texture = new TexturePainter(128, Color.Hex(0x6B5548)).Mottle(4, 0.35f).Mottle(17, 0.65f).ToTexture("Burnt"),
    };

    public static SceneObject Root(string name, float mass)
    {
        var root = new SceneObject(name);
        root.Add(new Body { Mass = mass, Interpolates = true });
        root.Add(new ImpactSurface { Surface = Surfaces.Metal });
        return root;
    }

    /// <summary>The view from behind, which the mouse orbits and which swings back by itself.</summary>
    public static VirtualCamera ChaseCamera(SceneObject root, float distance, float height, float pitch = 11f)
    {
        SceneObject view = root.AddChild("Third-person camera");
        view.Add(new OrbitAim
        {
            Yaw = new OrbitAxis { RecenterDelay = 1f, RecenterTime = 0.3f },
            Pitch = new OrbitAxis { Min = -20f, Max = 75f, Center = pitch, RecenterDelay = 1f },
        });

        // Halfway up, so that a vehicle on its roof is framed like one on its wheels.
        Vector3 half = Vector3.Up * (height / 2f);
        view.Add(new FramingStage { TrackedOffset = half, Distance = distance, Damping = 0.04f });
        return AddCamera(view, root.AddChild("TPVCameraTarget", half).Transform, fieldOfView: 54f);
    }

    /// <summary>The view from a point in the vehicle, which rolls and turns with it.</summary>
    public static VirtualCamera CockpitCamera(SceneObject carrier, Vector3 eye, float pitch = 4f, float fieldOfView = 72f)
    {
        SceneObject target = carrier.AddChild("FPVCameraTarget", eye);
        SceneObject view = target.AddChild("First-person camera");
        view.Add(new OrbitAim
        {
            TurnsWithTarget = true,
            Yaw = new OrbitAxis { Min = -130f, Max = 130f, IsRecentering = true },
            Pitch = new OrbitAxis { Min = -50f, Max = 60f, Value = pitch, Center = pitch, IsRecentering = true },
        });
        view.Add(new FollowStage());
        return AddCamera(view, target.Transform, fieldOfView, near: 0.05f);
    }

    /// <summary>
    /// Call it last. Puts the vehicle on its root, moves whatever has no layer yet to that of things, lets people find it, and
    /// gives it a burnt look, a point to aim at and an owner for a behaviour.
    /// </summary>
    public static T Complete<T>(SceneObject root, T vehicle) where T : Vehicle
    {
        MoveToLayerOfThings(root);
        EntityTemplate.Complete(root.Add(vehicle));
        root.Add(new InteractableTrigger { InteractableObject = vehicle });
        root.GetOrAdd<RunsPeopleOver>();
        root.Add<ViewObstacle>();
        root.GetOrAdd<RouteObstacle>();
        vehicle._damageMaterial ??= Burnt;
        vehicle._targetRoot ??= root.AddChild("Aim point", vehicle.Bounds.Center).Transform;
        vehicle._FSMOwner ??= root.GetOrAdd<GraphOwner>();
        return vehicle;
    }

    /// <summary>Leaves alone whatever has been given a layer of its own.</summary>
    public static void MoveToLayerOfThings(SceneObject root)
    {
        foreach (Transform node in root.Transform.Tree().Where(node => node.SceneObject.Layer == Layers.Default))
            node.SceneObject.Layer = Layers.PhysicalObject;
    }

    private static VirtualCamera AddCamera(SceneObject view, Transform followed, float fieldOfView, float near = 0.1f)
    {
        view.SetActive(false);
        view.Add<CameraSensitivity>();
        return view.Add(new VirtualCamera { Follow = followed, FieldOfView = fieldOfView, Near = near });
    }
}
