/*
 * Assembles the older player from scene objects and joins the parts that must know one another.
 * Build puts the player on a root, adds the camera, then adds the detector, which looks along the
 * camera's root and so has to come last. The parts are linked by direct references set here, so
 * the hierarchy and those references have to change together.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using global::Player.Core;
using Tarnwick.Data.App;
using Tarnwick.Data.Entities;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Sensors;

/// <summary>An older player: the scene's camera on its rig, and the detector that the camera aims.</summary>
internal static class PlayerTemplate
{
    private const float StartPitch = 12f;
    /// <summary>
    /// Shared by the ray sensor and the detector's own raycast, so that both stop at the same
    /// distance.
    /// </summary>
    private const float Reach = 2.2f;

    /// <summary>Generous, so that what lies at the feet is found without looking straight down.</summary>
    private const float DetectionRadius = 1.3f;

    public static SceneObject Build(PlayerBase player)
    {
        var root = new SceneObject("Player");
        root.Add(player);
        player.PlayerCamera = AddCamera(root);
        // Reads back the camera assigned just above. With the two steps swapped there would be no
        // CameraRoot to aim with.
        player.PlayerDetector = AddDetector(root, player, player.PlayerCamera.CameraRoot);
        return root;
    }

    private static PlayerCamera AddCamera(SceneObject root)
    {
        var overview = new ObserveSetup(ObserveMode.TPP, root.AddChild("Overview", Vector3.Up * 1.5f).Transform)
        {
            Offset = new Vector3(0f, 0.3f, -4f),
        };

        // The rig takes its place from the overview's root and the mount below takes the
        // overview's offset, so the camera starts where the default setup puts it: 4 behind the
        // pivot and 0.3 above it, measured along the tilted rig.
        SceneObject rig = root.AddChild("Camera rig", overview.Root.Position, Quaternion.FromAngles(StartPitch, 0f, 0f));
        SceneObject mount = rig.AddChild("Camera root", overview.Offset);
        Camera camera = SceneParts.MainCamera(Pose.Identity);
        camera.Transform.SetParent(mount.Transform);
        camera.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        camera.SceneObject.Add(new CameraClearance { _pivot = rig.Transform, _obstacles = GameLayers.Scenery });

        // The rig hangs its target low. Raising the parent by as much puts the target under the crosshair.
        Transform target = mount.AddChild("Sight line", Vector3.Up * PlayerCamera.TargetDrop).AddChild("Target").Transform;
        return rig.Add(new PlayerCamera
        {
            Root = rig.Transform,
            CameraRoot = mount.Transform,
            Camera = camera,
            Target = target,
            DefaultObserveSetup = overview,
            _cameraMover = rig.Add<CameraMover>(),
            _cameraRotator = rig.Add(new CameraRotator { updateMode = UpdateMode.PerFrame }),
        });
    }

    /// <summary>
    /// Joins two searches: a sphere that gathers what is around the player and a ray that finds the
    /// part ahead. Each sensor sits on the same scene object as the collector that reads it.
    /// </summary>
    internal static PlayerDetector AddDetector(SceneObject root, IPlayer player, Transform view)
    {
        SceneObject around = root.AddChild("Entities in reach");
        SceneObject ahead = root.AddChild("Part in view");
        Sensor sphere = around.Add(new AreaSensor { Radius = DetectionRadius, DetectsTriggers = false, DetectsLayers = GameLayers.Shots });
        RaycastSensor ray = ahead.Add(new RaycastSensor { _checkDistance = Reach, _checkMask = GameLayers.Placement });
        return root.Add(new PlayerDetector
        {
            _player = player,
            _view = view,
            _interactableObjectCollector = around.Add(new InteractableObjectCollector { _itemSensor = sphere }),
            _interactiveObjectCollector = ahead.Add(new InteractiveObjectCollector { _raycastSensor = ray }),
            _raycastLayerMask = GameLayers.Shots,
            _raycastDistance = Reach,
        });
    }
}
