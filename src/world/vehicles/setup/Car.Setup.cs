/*
 * Builds a game car from an imported model, telling windows, doors, wheels, bumpers and lights by
 * words in their object names. SetupVehicle runs the steps in an order that matters. Materials and
 * layers are set while the model is still whole, and MatchColliders then hangs the collision
 * meshes below the visible parts, where the window, door and bumper steps look for them. From the
 * windows onwards, each step moves what it claims to a root of its own, so with those roots
 * outside the model, a later step does not find it again.
 */
namespace Core.Systems.InteractableSystem;

using Game.InteractiveSystem;
using Kestrow;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

// For making templates: turns an imported model into a game car, going by the names of its objects.
public sealed partial class Car
{
    private const string CollisionMark = ".col";
    private const string DriverSideDoor = "door_d";

    [Authored] internal Transform? _setupRoot;
    [Authored] internal Transform _wheelsRoot = null!;
    [Authored] internal Transform _doorsRoot = null!;
    [Authored] internal Transform _bumpersRoot = null!;
    [Authored] internal Transform _windowsRoot = null!;
    [Authored] internal Transform _lightsRoot = null!;
    [Authored] internal Transform _steerWheelRoot = null!;

    [Authored] internal VehicleBasicMaterialsStorage _vehicleBasicMaterialsStorage = null!;
    [Authored] internal CarDoorConfig _doorConfigLeft = null!;
    [Authored] internal CarDoorConfig _doorConfigRight = null!;
    [Authored] internal WindowConfig _windowConfig = null!;
    [Authored] internal SoundSource? _crashSource;
    [Authored] internal SoundSource? _doorsSource;
    [Authored] internal SoundSource? _glassSource;

    [Authored] internal SceneObject _redLightParticle = null!;
    [Authored] internal SceneObject _whiteLightParticle = null!;
    [Authored] internal SceneObject _yellowLightParticle = null!;
    [Authored] internal Material? _turnOnLightMaterial;
    [Authored] internal LightObject _lightTemplate = null!;
    [Authored] internal PhysicalBumper _bumperTemplate = null!;
    [Authored] internal Wheel _wheelRear = null!;
    [Authored] internal Wheel _wheelNormal = null!;
    [Authored] internal SceneObject _wheelRearVisual = null!;
    [Authored] internal SceneObject _wheelNormalVisual = null!;

    [Authored] internal Material? _initialMaterial;
    [Authored] internal Material? _targetMaterial;

    public void SetupVehicle()
    {
        if (_setupRoot is null)
        {
            Log.Error("Setup root is null");
            return;
        }

        FixMaterials();
        FixPhysicalLayer();
        MatchColliders();
        SetupWindows();
        SetupDoors();
        SetupWheels();
        SetupBumpers();
        SetupSteeringWheel();
        SetupLights();
    }

    public Material? GetBasicMaterialByName(string name) => _vehicleBasicMaterialsStorage.GetBasicMaterialByName(name);

    public void SwapMaterials()
    {
        // Covers the whole car, not just the model. Slots that hold another material get the same
        // one back, so their number and order stay as they were.
        foreach (MeshVisual visual in GetAllInChildren<MeshVisual>())
            visual.Materials = Array.ConvertAll(visual.Materials, material => material == _initialMaterial ? _targetMaterial : material);
    }

    public void FixMaterials()
    {
        foreach (MeshVisual visual in _setupRoot!.GetAllInChildren<MeshVisual>().Where(visual => !IsCollision(visual.Transform)))
            _vehicleBasicMaterialsStorage.ApplyTo(visual);
    }

    public void FixPhysicalLayer() => _setupRoot!.SceneObject.SetLayerOfTree(Layers.PhysicalObject);

    /// <summary>Gives each visible object the collision meshes named after it, and switches the others off.</summary>
    public void MatchColliders()
    {
        List<Transform> solids = _setupRoot!.Tree().FindAll(IsCollision);
        // MakeSolid wakes the matched ones again, so a mesh that fits no visible object stays off.
        // A visible "bonnet" takes "bonnet.col", and "bonnet.col2" as well.
        solids.ForEach(solid => solid.SceneObject.SetActive(false));
        foreach (Transform visible in VisibleNodes("").Where(node => node.Get<MeshVisual>() is not null))
        {
            // Wheels are made from their collision meshes in a later step, which needs those as they are.
            foreach (Transform solid in solids.Where(solid => solid.Name.Contains(visible.Name + CollisionMark) && !IsWheel(solid)))
            {
                solid.SetParent(visible);
                MakeSolid(solid);
            }
        }
    }

    public void SetupWindows()
    {
        foreach (Transform node in VisibleNodes("wind").Where(node => !node.Name.Contains("shattermap")))
        {
            node.SetParent(_windowsRoot);
            // This is the collider that MatchColliders hung here. The shards start from its
            // position, and DamageableGlass switches it off on shattering.
            MeshCollider solid = node.GetInChildren<MeshCollider>()!;
            ParticleEmitter shards = _windowConfig.GlassDestroyParticles.Instantiate(solid.Transform.Position, Quaternion.Identity, node);
            shards.SceneObject.Name = "DestroyParticles";
            node.SceneObject.Add(new DamageableGlass
            {
                Health = _windowConfig.Health,
                _glassSource = _glassSource,
                _glassRenderer = node.GetInChildren<MeshVisual>()!,
                _meshCollider = solid,
                _damageStates = _windowConfig.DamageStates,
                _destroyGlassClips = _windowConfig.DestroyGlassClips,
                _destroyGlassParticles = shards,
                _damageSender = node.GetInChildren<DamageSender>() ?? solid.SceneObject.Add<DamageSender>(),
            });
        }
    }

    /// <summary>
    /// The list is complete before the first door is hung, so moving parts away does not disturb
    /// the search. Case counts: "Door" would be missed.
    /// </summary>
    public void SetupDoors() => VisibleNodes("door", "bonnet", "hood", "boot").ForEach(HangDoor);

    public void SetupWheels()
    {
        Require<VehicleController>().Wheels = [.. _setupRoot!.Tree().FindAll(IsWheel).Select(MountWheel)];
        // MountWheel copies these two looks, so they may go only after the last wheel is mounted.
        _wheelNormalVisual.IfAlive()?.DestroyNow();
        _wheelRearVisual.IfAlive()?.DestroyNow();
    }

    public void SetupBumpers()
    {
        foreach (Transform node in VisibleNodes("bumper", "wing"))
        {
            // The bumper takes its pose from the collider, so the part must have one by now. The
            // part is hung below it before TryFindColliders runs, so that its colliders are there
            // to be found.
            Transform solid = node.GetInChildren<Collider>()!.Transform;
            PhysicalBumper bumper = _bumperTemplate.Instantiate(solid.Position, solid.Rotation, _bumpersRoot);
            bumper._detachSource = _crashSource;
            node.SetParent(bumper.Transform);
            bumper.CollidersContainer?.TryFindColliders();
        }
    }

    public void SetupSteeringWheel()
    {
        if (_setupRoot!.Tree().Find(node => node.Name.Contains("steeringwheel") && !IsCollision(node)) is not { } wheel)
            return;

        // The pivot moves to the wheel's middle before the wheel hangs on it; moved afterwards, it
        // would carry the wheel along.
        _steerWheelRoot.Position = wheel.Require<MeshVisual>().WorldBounds.Center;
        wheel.SetParent(_steerWheelRoot);
    }

    public void SetupLights()
    {
        VisibleNodes("brakelight").ForEach(node => CreateLight(node, CarLightType.Brake, _redLightParticle));
        VisibleNodes("reversinglight", "taillight").ForEach(node => CreateLight(node, CarLightType.Reverse, _whiteLightParticle));
        VisibleNodes("headlight").ForEach(node => CreateLight(node, CarLightType.Main, _whiteLightParticle));
        VisibleNodes("indicator").ForEach(node => CreateLight(node, CarLightType.TurnLeft, _yellowLightParticle));
    }

    private static bool IsCollision(Transform node) => node.Name.Contains(CollisionMark);

    /// <summary>
    /// So "wheel_lr.col" is a wheel, while "wheel_lr" lacks the mark and "steeringwheel.col" is
    /// ruled out.
    /// </summary>
    private static bool IsWheel(Transform node) => IsCollision(node) && node.Name.Contains("wheel") && !node.Name.Contains("steering");

    /// <summary>
    /// Wakes the object and exchanges its drawn mesh for a convex collider made from it. Without a
    /// visual it returns the collider already there, so MatchColliders may come to one solid twice
    /// when two visible names fit it; the last one keeps it.
    /// </summary>
    private static MeshCollider MakeSolid(Transform node)
    {
        node.SceneObject.SetActive(true);
        if (node.Get<MeshVisual>() is not { } visual)
            return node.Require<MeshCollider>();

        MeshCollider solid = node.SceneObject.Add(new MeshCollider { Mesh = visual.Mesh, IsConvex = true });
        visual.DestroyComponentNow();
        return solid;
    }

    /// <summary>The active objects still in the model that are drawn, and whose name holds any of the words.</summary>
    private List<Transform> VisibleNodes(params string[] words) => _setupRoot!.Tree().FindAll(node =>
        !IsCollision(node) && words.Any(node.Name.Contains) && IsActiveInModel(node));

    /// <summary>
    /// Climbs towards _setupRoot and fails at the first inactive object. The root's own state is
    /// not asked, so a model hidden as a whole can still be set up. The node must lie below the
    /// root, or the climb would run past the top.
    /// </summary>
    private bool IsActiveInModel(Transform node) => node == _setupRoot || (node.SceneObject.IsActive && IsActiveInModel(node.Parent!));

    private void HangDoor(Transform node)
    {
        // Bonnets, boots and the remaining doors all take the right-hand settings.
        bool isLeft = node.Name.Contains(DriverSideDoor);
        CarDoorConfig config = isLeft ? _doorConfigLeft : _doorConfigRight;

        // Rolled, so that the joint's first axis stands upright.
        SceneObject pivot = _doorsRoot.SceneObject.AddChild(node.Name);
        // The collision mesh's position becomes the hinge. The pivot is placed before the door
        // hangs on it, so that the door is not carried along.
        pivot.Transform.SetPose(node.GetInChildren<MeshCollider>()!.Transform.Position, Quaternion.Looking(Vector3.Forward, Vector3.Left));
        node.SetParent(pivot.Transform);
        pivot.Add<CollidersContainer>().TryFindColliders();
        pivot.Add(new Body { Mass = config.Mass, Interpolates = true });
        AxisJoint joint = pivot.Add(new AxisJoint { ConnectedBody = Require<Body>() });
        config.JointParameters.ApplyParametersToJoint(joint);
        // Both poses keep the pivot's quarter roll of 90. A left door opens to 60 about Y and any
        // other to 300, which is 60 the opposite way.
        pivot.Add(new PhysicalDoor
        {
            Health = config.Health,
            _breakForce = config.BreakForce,
            _openClip = config.OpenSound,
            _closeClip = config.CloseSound,
            _detachClip = config.DetachSound,
            _pitchRange = config.PitchRange,
            _doorSource = _doorsSource,
            _joint = joint,
            _openAngles = new Vector3(0f, isLeft ? 60f : 300f, 90f),
            _closeAngles = new Vector3(0f, 0f, 90f),
        });
    }

    private Wheel MountWheel(Transform node)
    {
        (Wheel template, SceneObject look) =
            node.Name.Contains("f.col") ? (_wheelRear, _wheelRearVisual) : (_wheelNormal, _wheelNormalVisual);
        Wheel wheel = template.Instantiate(node.Position, _wheelsRoot.Rotation, _wheelsRoot);
        wheel.SceneObject.Name = node.Name;

        Transform visual = look.Instantiate(wheel.WheelView).Transform;
        visual.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        // A negative X mirrors the look, so one model serves both sides: "wheel_lr.col" gets -1
        // and "wheel_rr.col" gets 1.
        visual.LocalScale = new Vector3(node.Name.Contains("wheel_l") ? -1f : 1f, 1f, 1f);
        node.SetParent(wheel.WheelView);
        // Half the height of the mesh: a wheel 0.7 high gets a radius of 0.35.
        wheel.WheelCollider.Radius = wheel.GetInChildren<MeshVisual>()!.WorldBounds.Extents.Y;

        // It is for when the wheel has come off; until then it would drag along the road.
        MakeSolid(node).IsEnabled = false;
        return wheel;
    }

    private void CreateLight(Transform node, CarLightType type, SceneObject glow)
    {
        MeshVisual glass = node.Require<MeshVisual>();
        // The mesh's own origin may lie elsewhere, so the light and its glow are placed by the
        // middle of its bounds.
        Vector3 middle = glass.WorldBounds.Center;
        LightObject light = _lightTemplate.Instantiate(middle, Quaternion.Identity, _lightsRoot);
        Transform holder = light.LightRoot!.Transform;
        node.SetParent(holder);
        node.SceneObject.Add(new MeshCollider { Mesh = glass.Mesh, IsConvex = true });
        light.CarLightType = type;
        light.OnLightMaterial = _turnOnLightMaterial;
        light.LightParticle = glow.Instantiate(middle, glow.Transform.Rotation, holder);
    }
}
