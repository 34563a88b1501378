/*
 * Sets up the craft editor's scene and assembles the builder that works in it. BuildScene lays out
 * the installers, the root for vehicles, the yard and the main camera. Build makes the builder
 * itself: a root with a saver, a controller, a flying avatar and three tools, each on a child
 * object of its own. The helpers at the end make the dots, lines, sounds and materials that the
 * tools hold. Dots and lines start hidden, so they stay out of sight until something switches them
 * on.
 */
namespace Tarnwick.Data.Crafts;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Installers;
using CodeBase.UI.Crafts;
using Tarnwick.Data.App;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sandbox;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.UI;

/// <summary>The craft editor's scene, and the builder in it with its camera and tools.</summary>
internal static class BuilderTemplate
{
    private const float FlyingSpeed = 4f;
    private const float ConnectingReach = 30f;

    /// <summary>Of the ghost's line and picture against the sandbox's, as parts are placed from close by.</summary>
    private const float SignpostScale = 0.45f;

    /// <summary>
    /// Created once and shared, so a change to this material shows wherever it is used, the spawn
    /// tool's connect highlight included.
    /// </summary>
    public static Material Chosen { get; } = EntitiesContent.OutlineIn(Theme.Accent);

    public static void BuildScene()
    {
        Scenery yard = Scenery.TestYard;
        SceneObject installers = SceneParts.Installers();
        // The player manager, the building installer and the main camera all take their place from
        // this point, so moving it moves all three.
        Transform cameraPoint = installers.AddChild("Camera point", yard.CardView.Position, yard.CardView.Rotation).Transform;
        installers.Add<EntityFactoryInstaller>();
        installers.Add<EntitiesControllersFactoryInstaller>();
        // A spawn point is given, but no player entity is made, as the builder's own avatar does
        // the flying here.
        installers.Add(new PlayerManagerInstaller { _spawnPoint = cameraPoint, _skipPlayerEntityCreation = true });
        installers.Add(new VehicleBuildingInstaller { _cameraPoint = cameraPoint });

        new SceneObject(UIVehicleBuildingWindow.VehiclesRootName).Add<VehicleBuildingStartEventSender>();
        yard.Build();
        SceneParts.MainCamera(cameraPoint.Pose);
    }

    public static SceneObject Build()
    {
        var root = new SceneObject("Craft builder");
        root.Add<VehicleBuildingDataSaver>();
        VehicleBuildingGameplayController controller = root.Add(new VehicleBuildingGameplayController { _building = AddAvatar(root) });
        // The tools are filled in as a second step because the spawn tool keeps a reference back
        // to the controller, which must therefore exist first. They stand in the same order as the
        // Build, Connect and Tune choices on the screen.
        controller._buildingTools = [AddSpawnTool(root, controller), AddConnectTool(root), AddTuneTool(root)];
        return root;
    }

    private static VehicleBuilding AddAvatar(SceneObject root)
    {
        SceneObject body = root.AddChild("Avatar");
        // The camera hangs beside the avatar under the root, not on it, so AddFlyingView is given
        // the body as well.
        VirtualCamera camera = SandboxTemplate.AddFlyingView(root.AddChild("Builder camera"), body);
        return body.Add(new VehicleBuilding { Root = body.Transform, Camera = camera, _moveSpeed = FlyingSpeed });
    }

    private static VehicleBuildingSpawnTool AddSpawnTool(SceneObject root, VehicleBuildingGameplayController controller)
    {
        SceneObject holder = root.AddChild("Spawn tool");
        SceneObject ghost = holder.AddChild("Ghost");
        LineVisual plumbLine = ToolLooks.AddPlumbLine(ghost);
        MeshVisual icon = ToolLooks.AddIcon(ghost);
        // Multiplying keeps both in proportion to what ToolLooks makes, even if that changes. At
        // 0.45 on each axis the icon covers about a fifth of its former area, as 0.45 × 0.45 is
        // 0.2.
        plumbLine.Width *= SignpostScale;
        icon.Transform.LocalScale *= SignpostScale;
        return holder.Add(new VehicleBuildingSpawnTool
        {
            _vehicleBuildingController = controller,
            _ghostRoot = ghost,
            _lineRenderer = plumbLine,
            _itemIconRenderer = icon,
            _markers = holder.Add(new SnapPointMarkers
            {
                _marker = AddDot(holder, "Snap point", 0.035f, Palette.White),
                _selectedSnapPoint = AddDot(holder, "Chosen snap point", 0.075f, Theme.Accent),
                _nearestSnapPointRenderer = AddLine(holder, 0.015f),
            }),
            _connectionParameters = Preset(Connections.BeamPath),
            _spawnSource = AddSound(holder, InterfaceSounds.Spawn),
            _deleteSource = AddSound(holder, InterfaceSounds.Remove),
            _layerMask = GameLayers.Placement,
            _propsLayerMask = GameLayers.Things,
            _floorLayerMask = GameLayers.Scenery,
            _allowedSpawnMaterial = ToolLooks.Valid,
            _unAllowedSpawnMaterial = ToolLooks.Invalid,
            _groundSpawnMaterial = ToolLooks.Ghost,
            _highlightConnectEntityMaterial = Chosen,
            _overlappedObjectMaterial = ToolLooks.Delete,
        });
    }

    public static VehicleBuildingConnectTool AddConnectTool(SceneObject root)
    {
        SceneObject holder = root.AddChild("Connect tool");
        // Beams made here load the same preset path as the spawn tool's connections, so an edit to
        // that asset reaches both tools.
        return holder.Add(new VehicleBuildingConnectTool
        {
            _weldPoint = AddDot(holder, "Aimed point", 0.05f, Theme.Accent).Transform,
            _weldConnectPoint = AddDot(holder, "First point", 0.07f, Theme.Success),
            _weldConnectLine = AddLine(holder, 0.035f),
            _deleteConnectionMaterial = Flat(Theme.Danger),
            _highlightConnectionMaterial = Flat(Theme.Info),
            _beam = Preset(Connections.BeamPath),
            _rope = Preset(Connections.RopePath),
            _maxDistance = ConnectingReach,
            _layerMask = GameLayers.Things,
            _connectionLayerMask = GameLayers.Things,
            _weldSource = AddSound(holder, InterfaceSounds.Spawn),
        });
    }

    private static VehicleBuildingTuneTool AddTuneTool(SceneObject root)
    {
        SceneObject holder = root.AddChild("Tune tool");
        return holder.Add(new VehicleBuildingTuneTool
        {
            _viewRoot = AddDot(holder, "Aimed point", 0.04f, Theme.Accent).Transform,
            _propsLayerMask = GameLayers.Things,
            _tunableMaterial = EntitiesContent.OutlineIn(Theme.Info),
            _selectedTunableMaterial = ToolLooks.Control,
            _spawnSource = AddSound(holder, InterfaceSounds.Tick),
        });
    }

    /// <summary>
    /// The ! only quiets the compiler and checks nothing at run time, so the path has to name an
    /// asset that exists.
    /// </summary>
    private static PhysicalConnectionParameters Preset(string path) => Assets.ByPath.Load<PhysicalConnectionParameters>(path)!;

    /// <summary>
    /// Each call makes a new material, so recolouring one line leaves the others alone. Being unlit
    /// and two-sided, it keeps its colour in shadow and from behind.
    /// </summary>
    private static Material Flat(Color color) => new() { Color = color, IsLit = false, IsTwoSided = true };

    private static SoundSource AddSound(SceneObject holder, SoundClip clip) =>
        holder.Add(new SoundSource { Clip = clip, Spatial = 0f, Volume = 0.6f });

    private static LineVisual AddLine(SceneObject holder, float width) =>
        holder.AddChild("Line").Add(new LineVisual { IsEnabled = false, Width = width, Material = Flat(Theme.Accent) });

    private static SceneObject AddDot(SceneObject holder, string name, float radius, Color color)
    {
        MeshVisual dot = Shapes.Sphere(radius, sides: 10).Glow(color).AddAsChild(holder, name);
        dot.CastsShadows = false;
        // Nothing is aimed at yet, so the dot starts inactive. Some callers keep the object and
        // others only its Transform, which still leads back to the same dot.
        dot.SceneObject.SetActive(false);
        return dot.SceneObject;
    }
}
