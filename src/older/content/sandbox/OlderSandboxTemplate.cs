/*
 * Builds the older sandbox as one scene object that carries the tools and the free camera, and
 * registers it under the sandbox's template path. Build makes a child for most tools and passes it
 * to a method that adds markers, sounds, layers and materials before the tool itself. Dot, Hidden
 * and Sound are the small helpers these methods share. Markers are made inactive, so a tool has to
 * activate its own when it wants them seen.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sandbox;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.UI;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The older sandbox with its free camera and its tools.</summary>
internal static class OlderSandboxTemplate
{
    private const float FlyingSpeed = 8f;
    /// <summary>
    /// How far the move tool's ray looks for something to pick up. It is long because the camera
    /// flies and may be well away from the ground.
    /// </summary>
    private const float CarryingReach = 40f;
    private const float BlastRadius = 6f;

    /// <summary>
    /// These looks are made once and shared by every sandbox built, so changing one at run time
    /// changes it for all its users.
    /// </summary>
    private static readonly Material RedTeam = ToolLooks.Veil(Palette.Red, 0.25f);
    private static readonly Material BlueTeam = ToolLooks.Veil(Palette.Blue, 0.25f);
    private static readonly Material Frozen = ToolLooks.Veil(Theme.Info, 0.25f);
    private static readonly Material Chosen = ToolLooks.Veil(Theme.Success, 0.25f);

    /// <summary>
    /// Registers the method, so each call of it makes a new set of objects.
    /// </summary>
    public static void Register() => Assets.ByPath.Register(Sandbox.TemplatePath, Build);

    private static SceneObject Build()
    {
        // The spawner and destroyer are made before the list because they are used twice: as tools
        // in their own right and as the two helpers of SpawnTool. Both uses must get the same
        // instances.
        var root = new SceneObject("Sandbox");
        (SpawnerTool spawner, DestroyerTool destroyer) = (AddSpawner(root.AddChild("Spawner")), AddDestroyer(root.AddChild("Destroyer")));
        root.Add(new Sandbox
        {
            _sandboxCamera = AddFreeCamera(root.AddChild("Free camera")),
            _activatePositionOffset = new Vector3(0f, 1.2f, 0f),
            _sandboxTools =
            [
                root.Add(new SpawnTool { EntitiesSpawner = spawner, EntitiesDestroyer = destroyer }),
                spawner,
                destroyer,
                AddBuilder(root.AddChild("Builder")),
                AddMover(root.AddChild("Mover")),
                AddExploder(root.AddChild("Exploder")),
                root.Add(new SpawnCraftTool { _entityView = Hidden(ToolLooks.AddSpawnMarker(root)), _layerMask = GameLayers.Scenery }),
            ],
        });
        // Added to the same root but not listed among the sandbox's tools above.
        Crafts.BuilderTemplate.AddConnectTool(root);
        return root;
    }

    /// <summary>
    /// The body itself is moved and turned, and the view hangs on it. First and third person share
    /// one setup, so the view is the same in either mode.
    /// </summary>
    private static InteractableObject AddFreeCamera(SceneObject body)
    {
        var view = new ObserveSetup(ObserveMode.FPP, body.Transform);
        return body.Add<InteractableObject>().With(
            new SimpleMovement { _moveTransform = body.Transform, _speed = FlyingSpeed },
            new SimpleLook { _root = body.Transform },
            new CustomViewPoint { FPPSetup = view, TPPSetup = view },
            new Indestructible());
    }

    /// <summary>
    /// Props and buildings are aimed with different layer masks. The nested braces on
    /// SpawnParameters set values on the object that the tool already has and do not replace it.
    /// </summary>
    private static SpawnerTool AddSpawner(SceneObject tool) => tool.Add(new SpawnerTool
    {
        _viewRoot = Dot(tool, Theme.Accent),
        _pivot = tool.AddChild("Pivot").Transform,
        _spawnSource = Sound(tool, InterfaceSounds.Spawn),
        _propsLayerMask = GameLayers.Shots,
        _buildingsLayerMask = GameLayers.Placement,
        _spawnMaterial = ToolLooks.Ghost,
        _spawnBuildingMaterial = ToolLooks.Valid,
        _redTeamMaterial = RedTeam,
        _blueTeamMaterial = BlueTeam,
        _greenSpawnGrabMaterial = Chosen,
        SpawnParameters = { CanSeePlayer = true, SpawnBehaviour = SpawnBehaviour.Angry },
    });

    private static DestroyerTool AddDestroyer(SceneObject tool) => tool.Add(new DestroyerTool
    {
        _destroyPoint = Dot(tool, Theme.Danger).SceneObject,
        _deleteMaterial = ToolLooks.Delete,
        _deleteSource = Sound(tool, InterfaceSounds.Remove),
    });

    private static BuilderTool AddBuilder(SceneObject tool)
    {
        // The group is inactive from the start, and the chosen marker relies on that, since unlike
        // the point marker it is not hidden by itself.
        SceneObject markers = Hidden(tool.AddChild("Snap markers")).SceneObject;
        return tool.Add(new BuilderTool
        {
            _root = tool.AddChild("Ghost root").Transform,
            _viewRoot = Dot(tool, Theme.Accent),
            _spawnSource = Sound(tool, InterfaceSounds.Spawn),
            _snapMarkers = markers.Add(new SnapMarkers
            {
                _pointMarker = Dot(markers, Theme.Info, diameter: 0.07f).SceneObject,
                _selectedSnapPoint = Sphere(0.075f).Glow(Theme.Accent).AddAsChild(markers, "Chosen").WithoutShadow().Transform,
                _nearestSnapPointRenderer = ToolLooks.AddPlumbLine(markers),
            }),
            _propsLayerMask = GameLayers.Things | GameLayers.Bones,
            _floorLayerMask = GameLayers.Scenery,
            _allLayersMask = GameLayers.Placement,
            _highlightConnectEntityMaterial = ToolLooks.Control,
            _allowedSpawnMaterial = ToolLooks.Valid,
            _unAllowedSpawnMaterial = ToolLooks.Invalid,
            _groundSpawnMaterial = ToolLooks.Ghost,
            _overlappedObjectMaterial = ToolLooks.Delete,
        });
    }

    /// <summary>
    /// Two separate dots, because the tool tracks the pivot and the point it moves to as different
    /// places.
    /// </summary>
    private static MoveTool AddMover(SceneObject tool) => tool.Add(new MoveTool
    {
        _pivot = Dot(tool, Theme.Success),
        _movePoint = Dot(tool, Theme.Accent),
        _highligthMaterial = ToolLooks.Control,
        _holdMaterial = Chosen,
        _freezeMaterial = Frozen,
        _layerMask = GameLayers.Shots,
        _raycastDistance = CarryingReach,
    });

    private static ExploderTool AddExploder(SceneObject tool)
    {
        // Everything to do with the charge hangs on this marker, so moving the marker moves the
        // ring, the ball and the blast together.
        SceneObject marker = Hidden(tool.AddChild("Marker")).SceneObject;
        (Sphere(0.12f) + Torus(0.6f, 0.03f, sides: 40)).Glow(Theme.Danger).AddAsChild(marker, "Look").WithoutShadow();
        // The blast starts 0.2 above the marker, so that its centre is not in the surface the
        // marker lies on. The ring has a fixed size and does not follow BlastRadius.
        InteractableObject charge = marker.Add<InteractableObject>()
            .With(new Blast(BlastRadius).At(marker.AddChild("Charge", Vector3.Up * 0.2f)), new Indestructible());
        return tool.Add(new ExploderTool { _exploder = charge, _layerMask = GameLayers.Shots });
    }

    /// <summary>A marker that stays hidden until its tool shows it.</summary>
    private static Transform Dot(SceneObject parent, Color color, float diameter = 0.12f) =>
        Hidden(Sphere(diameter / 2f).Glow(color).AddAsChild(parent, "Dot").WithoutShadow());

    /// <summary>
    /// Returns the transform so that a marker can be hidden and assigned in one expression.
    /// </summary>
    private static Transform Hidden(SceneObject marker)
    {
        marker.SetActive(false);
        return marker.Transform;
    }

    /// <summary>
    /// Spatial is 0 because these are interface sounds, not sounds with a place in the scene. Each
    /// tool that needs one gets its own source.
    /// </summary>
    private static SoundSource Sound(SceneObject tool, SoundClip clip) => tool.Add(new SoundSource { Clip = clip, Spatial = 0f });
}
