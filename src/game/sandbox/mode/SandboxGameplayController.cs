namespace CodeBase.Gameplay.GameplayControllers;

using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;

/// <summary>
/// Switches the player between a character and the free camera with its tools. It also owns pause, slow motion and the reset.
/// </summary>
public sealed partial class SandboxGameplayController : Component
{
    private const float SwitchLockSeconds = 0.5f;
    private const float TutorialStepBack = 3f;
    private const float TutorialPitch = 45f;

    [Authored] internal SandboxInteractable _sandboxInteractable = null!;

    /// <summary>How far above the view the free camera starts.</summary>
    [Authored] internal float _cameraStartOffset = 1f;
    [Authored] internal List<SandboxTool> _sandboxTools = [];

    private PlayerManager _player = null!;
    private InputService _inputService = null!;
    private TimeService _timeService = null!;
    private AdvertisingService _advertisingService = null!;
    private PersistentDataService _persistentDataService = null!;
    private SandboxTool? _currentTool;
    private bool _switchPaused;

    /// <summary>Raised with <see cref="IsActive"/> after every change of mode, pause or slow motion.</summary>
    public event Action<bool>? StateChanged;

    /// <summary>The player flies the free camera.</summary>
    public bool IsActive { get; private set; }

    /// <summary>What waits for the player to come back from the free camera. None while they are not flying.</summary>
    public IInteractable? LastBindedInteractable => IsActive ? _player.Presence.Place : null;

    public void Construct(
        PlayerManager player,
        InputService inputService,
        TimeService timeService,
        AdvertisingService advertisingService,
        PersistentDataService persistentDataService)
    {
        _player = player;
        _inputService = inputService;
        _timeService = timeService;
        _advertisingService = advertisingService;
        _persistentDataService = persistentDataService;
    }

    public T? GetSandboxToolByType<T>() where T : SandboxTool => _sandboxTools.OfType<T>().FirstOrDefault();

    public void ActivateSandboxTool(SandboxTool tool)
    {
        _currentTool.IfAlive()?.Deactivate();
        _currentTool = tool;
        tool.Activate();
    }

    /// <summary>Enters sandbox mode.</summary>
    public void Activate()
    {
        DeactivateTools();
        TakeOff(Camera.Main!.Transform);
        IsActive = true;
        StateChanged?.Invoke(true);
    }

    /// <summary>Leaves sandbox mode.</summary>
    /// <param name="bindLastInteractable">False when the caller has bound the player elsewhere already.</param>
    public void Deactivate(bool bindLastInteractable)
    {
        if (bindLastInteractable)
            _player.ReturnToPlace();

        DeactivateTools();
        IsActive = false;
        RestoreTime();
    }

    protected override void WhenEnabled()
    {
        InputData.SandboxActions actions = _inputService.InputData.Sandbox;
        actions.SwitchMode.Performed += SwitchModeOnPerformed;
        actions.Pause.Performed += PauseOnPerformed;
        actions.Reset.Canceled += ResetOnCanceled;
        DeactivateTools();
    }

    protected override void WhenDisabled()
    {
        InputData.SandboxActions actions = _inputService.InputData.Sandbox;
        actions.SwitchMode.Performed -= SwitchModeOnPerformed;
        actions.Pause.Performed -= PauseOnPerformed;
        actions.Reset.Canceled -= ResetOnCanceled;
        RestoreTime();
    }

    private void TakeOff(Transform view)
    {
        // A newcomer starts higher, further back and looking down, so that the first spawn has ground to land on.
        bool isNewcomer = !_persistentDataService.LoadTutorialState(TutorialPhase.Spawning);
        Vector3 rise = Vector3.Up * _cameraStartOffset;
        _sandboxInteractable.Root.SetPose(view.Position + (isNewcomer ? 2f * rise + Vector3.Back * TutorialStepBack : rise), view.Rotation);
        _player.TryBindInteractable(_sandboxInteractable);
        if (isNewcomer)
            view.Angles = _sandboxInteractable.Root.Angles with { X = TutorialPitch };

        _sandboxInteractable.Camera.ForcePose(view.Position, view.Rotation);
        _sandboxInteractable.Camera.SceneObject.SetActive(true);
    }

    private void DeactivateTools() => _sandboxTools.ForEach(tool => tool.Deactivate());

    private void SwitchModeOnPerformed(ActionContext context)
    {
        if (_switchPaused)
            return;

        if (IsActive)
            Deactivate(bindLastInteractable: true);
        else
            Activate();

        StartRoutine(LockSwitch());
    }

    private IEnumerator<Wait> LockSwitch()
    {
        _switchPaused = true;
        yield return Wait.RealSeconds(SwitchLockSeconds);
        _switchPaused = false;
    }
}
