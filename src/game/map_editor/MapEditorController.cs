namespace CodeBase.Gameplay.MapEditor;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Rendering;

/// <summary>The spine of the map editor: it owns the free camera and the tools, and lets the player try the map as a character.</summary>
public sealed partial class MapEditorController : Component
{
    private const float StartStepBack = 3f;
    private const float StartPitch = 45f;
    private const int PreviewWidth = 1024;
    private const int PreviewHeight = 576;

    public MaterialEntity DefaultFloorMaterial = null!;
    public SkyboxMaterialEntity DefaultSkyboxMaterial = null!;
    public Transform PlayerSpawnPoint = null!;
    public SceneObject PlayerSpawnerIcon = null!;
    public MeshVisual Floor = null!;
    public Light DirectionalLight = null!;

    [Authored] internal SandboxInteractable _buildInteractable = null!;
    [Authored] internal List<SandboxTool> _tools = [];

    /// <summary>The camera starts twice this far above the scene's view.</summary>
    [Authored] internal float _cameraStartOffset = 1f;

    private PlayerManager _player = null!;
    private StaticDataService _staticDataService = null!;
    private GameScenesService _gameScenesService = null!;
    private UIService _uiService = null!;
    private EntityFactory _entityFactory = null!;
    private SandboxTool? _currentTool;

    /// <summary>Raised with <see cref="IsActive"/>.</summary>
    public event Action<bool>? StateChanged;

    public bool IsActive { get; private set; }

    /// <summary>What the player controlled when the editor took over.</summary>
    public IInteractable? LastBindedInteractable { get; private set; }

    public UIMapEditorWindow? MapEditorWindow => field ??= _uiService.GetWindow<UIMapEditorWindow>();

    public UnsavedWork UnsavedWork => _gameScenesService.UnsavedWork;

    private MapEditorSpawnerTool SpawnerTool => GetToolByType<MapEditorSpawnerTool>()!;

    public void Construct(
        PlayerManager player,
        StaticDataService staticDataService,
        GameScenesService gameScenesService,
        UIService uiService,
        EntityFactory entityFactory)
    {
        _player = player;
        _staticDataService = staticDataService;
        _gameScenesService = gameScenesService;
        _uiService = uiService;
        _entityFactory = entityFactory;
    }

    /// <summary>Destroys everything that has been put into the map.</summary>
    public static void RemoveEntities() => Scene.FindAll<InteractableObject>().ForEach(entity => entity.DestroySelf(0f));

    public T? GetToolByType<T>() where T : SandboxTool => _tools.OfType<T>().FirstOrDefault();

    public void Activate()
    {
        DeactivateTools();
        LastBindedInteractable = _player.CurrentInteractableObjectController?.Interactable;

        Transform view = Camera.Main!.Transform;
        _buildInteractable.Root.SetPose(view.Position + Vector3.Up * 2f * _cameraStartOffset + Vector3.Back * StartStepBack, view.Rotation);
        view.Angles = _buildInteractable.Root.Angles with { X = StartPitch };
        _buildInteractable.Camera.ForcePose(view.Position, view.Rotation);
        TakeToTheAir();

        IsActive = true;
        ActivateTool(SpawnerTool);
        StateChanged?.Invoke(true);
    }

    public void Deactivate(bool bindLastInteractable)
    {
        if (bindLastInteractable)
            _player.TryBindInteractable(LastBindedInteractable);

        IsActive = false;
        StateChanged?.Invoke(false);
    }

    public void ActivateTool(SandboxTool toolToActivate)
    {
        _currentTool?.Deactivate();
        _currentTool = toolToActivate;
        toolToActivate.Activate();
    }

    public void DeactivateTools() => _tools.ForEach(tool => tool.Deactivate());

    public Task ResetFloorAndSky() =>
        Task.WhenAll(GetToolByType<MapEditorFloorTool>()!.SetDefaultMaterial(), GetToolByType<MapEditorSkyboxTool>()!.SetDefaultMaterial());

    /// <summary>What the camera sees, without the tools' previews and markers.</summary>
    public Texture TakePreview()
    {
        List<SceneObject> shown = [.. _tools.Select(tool => tool.SceneObject).Append(PlayerSpawnerIcon).Where(aid => aid.IsActive)];
        shown.ForEach(aid => aid.SetActive(false));
        try
        {
            return ScreenshotUtility.TakeScreenshot(PreviewWidth, PreviewHeight);
        }
        finally
        {
            shown.ForEach(aid => aid.SetActive(true));
        }
    }

    // Not when enabled: that is during installation, before the scene has a camera.
    protected override void WhenStarted()
    {
        Activate();
        _gameScenesService.SetActiveScene(_staticDataService.GetSceneByTag(SceneTag.MapEditor));
    }

    // The body is flown by the player's controller alone, which is bound to it whenever the map is being edited.
    protected override void EachFrame() => _buildInteractable.IsHeldStill = MapEditorWindow is { AnySavePanelOpened: true };

    private void TakeToTheAir()
    {
        _buildInteractable.Camera.SceneObject.SetActive(true);
        _player.TryBindInteractable(_buildInteractable);
    }
}
