namespace Tarnwick.Data.Sandbox;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.Sandbox;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Impacts;

/// <summary>The sandbox's controller with its free camera and its tools. The editors take their pieces from here too.</summary>
internal static class SandboxTemplate
{
    private const float FlyingSpeed = 8f;

    /// <summary>How far away a thing can still be built onto, handed something, taken over and deleted.</summary>
    private const float AimingReach = 60f;

    private const float TakeOffHeight = 1.4f;

    public static SceneObject Build()
    {
        var root = new SceneObject("Sandbox");
        SandboxGameplayController controller = root.Add(
            new SandboxGameplayController { _sandboxInteractable = AddFreeCamera(root), _cameraStartOffset = TakeOffHeight });
        controller._sandboxTools = [AddSpawnerTool(root, controller), AddBuilderTool(root), AddControlTool(root, controller)];
        return root;
    }

    /// <summary>A body that flies, with its camera switched off.</summary>
    public static SandboxInteractable AddFreeCamera(SceneObject parent)
    {
        SceneObject body = parent.AddChild("Free camera body");
        VirtualCamera camera = AddFlyingView(parent.AddChild("Free camera"), body);

        // There is nothing in its hands, and from high up it has to tell a lawn from the ground just below.
        camera.Near = 0.2f;
        return body.Add(new SandboxInteractable { Root = body.Transform, Camera = camera, _moveSpeed = FlyingSpeed });
    }

    /// <summary>Makes the view a camera that looks freely about from the body. It starts switched off.</summary>
    public static VirtualCamera AddFlyingView(SceneObject view, SceneObject body)
    {
        view.SetActive(false);
        VirtualCamera camera = view.Add(new VirtualCamera { Follow = body.Transform });
        view.Add(new OrbitAim { Pitch = new OrbitAxis { Min = -89f, Max = 89f } });
        view.Add<FollowStage>();
        view.Add<CameraSensitivity>();
        return camera;
    }

    public static InteractableObjectGhost AddGhost(SceneObject parent)
    {
        SceneObject ghost = parent.AddChild("Ghost");
        return ghost.Add(new InteractableObjectGhost { _ghostRoot = ghost.Transform, _defaultMaterial = ToolLooks.Ghost });
    }

    private static SandboxSpawnerTool AddSpawnerTool(SceneObject root, SandboxGameplayController controller)
    {
        SceneObject holder = root.AddChild("Spawner tool");
        SceneObject marker = holder.AddChild("Marker");
        SceneObject look = ToolLooks.AddSpawnMarker(marker);
        SandboxSpawnerTool tool = holder.Add(new SandboxSpawnerTool
        {
            _sandboxGameplayController = controller,
            _ghostRoot = marker,
            _ghostLook = look,
            _layerMask = GameLayers.Shots,
            _distance = AimingReach,
            _lineRenderer = ToolLooks.AddPlumbLine(look),
            _itemIconRenderer = ToolLooks.AddIcon(look),
        });

        tool._spawned.Wire(tool, static (_, place) => Poof(place, InterfaceSounds.Spawn));
        tool._deleted.Wire(tool, static (_, place) => Poof(place, InterfaceSounds.Remove));
        return tool;
    }

    private static SandboxBuilderTool AddBuilderTool(SceneObject root)
    {
        SceneObject holder = root.AddChild("Builder tool");
        BuildTool build = holder.Add(new BuildTool
        {
            _floorMask = GameLayers.Placement,
            _triggersMask = LayerMask.Of(Layers.BuildTrigger),
            _distance = AimingReach,
            _ghost = AddGhost(holder),
            _validMaterial = ToolLooks.Valid,
            _notValidMaterial = ToolLooks.Invalid,
        });

        DeleteTool delete = holder.Add(
            new DeleteTool { _buildingsMask = GameLayers.Placement, _distance = AimingReach, _deleteMaterial = ToolLooks.Delete });

        build._built.Wire(build, static (_, place) => Poof(place, InterfaceSounds.Spawn));
        delete._deleted.Wire(delete, static (_, place) => Poof(place, InterfaceSounds.Remove));
        return holder.Add(new SandboxBuilderTool { _tools = [build, delete] });
    }

    private static SandboxControllTool AddControlTool(SceneObject root, SandboxGameplayController controller)
    {
        SceneObject holder = root.AddChild("Control tool");
        SceneObject marker = holder.AddChild("Marker");
        return holder.Add(new SandboxControllTool
        {
            _gameplayController = controller,
            _ghostRoot = marker,
            _ghostLook = ToolLooks.AddControlMarker(marker),
            _layerMask = GameLayers.Shots,
            _distance = AimingReach,
            _highlightMaterial = ToolLooks.Control,
        });
    }

    public static void Poof(Vector3 place, SoundClip sound)
    {
        EffectPool.PlaySound(sound, place, pitch: Chance.Range(0.92f, 1.08f));

        // A puff would hang in the air of a paused game and hide what was just placed.
        if (Clock.Scale > CodeBase.Infrastructure.Services.TimeService.PauseScale)
            EffectPool.PlayParticles(ParticleEffects.Poof, place, Vector3.Up);
    }
}
