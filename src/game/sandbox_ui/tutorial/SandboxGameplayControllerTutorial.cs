namespace CodeBase.UI;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Input;

/// <summary>Dims the screen and leads a newcomer from button to button, until its flag says that this has been done.</summary>
public sealed class SandboxGameplayControllerTutorial : Component
{
    /// <summary>Goes by the main menu's flag, and not by that of the spawning phase.</summary>
    [Authored] internal bool _mainMenuTutorial;

    /// <summary>Off for a tutorial that another window carries on: the dimming stays until that one stores the flag.</summary>
    [Authored] internal bool _completeAfterLastStage;
    [Authored] internal List<SandboxTutorialButtonBase> _tutorialStages = [];
    [Authored] internal TutorialFinger _tutorialFinger = null!;
    [Authored] internal SceneObject _tutorialBackground = null!;

    private readonly Queue<SandboxTutorialButtonBase> _tutorialStagesQueue = [];
    private PersistentDataService _persistentDataService = null!;

    private bool IsDone => _mainMenuTutorial
        ? _persistentDataService.LoadMainMenuTutorialState()
        : _persistentDataService.LoadTutorialState(TutorialPhase.Spawning);

    public void Construct(PersistentDataService persistentDataService) => _persistentDataService = persistentDataService;

    /// <summary>Stores the flag, which ends the tutorial at whatever stage it is.</summary>
    public void Complete()
    {
        if (_mainMenuTutorial)
            _persistentDataService.SaveMainMenuTutorialState(true);
        else
            _persistentDataService.SaveTutorialState(TutorialPhase.Spawning, true);
    }

    protected override void WhenEnabled()
    {
        if (IsDone || _tutorialStages.Count == 0)
            return;

        foreach (SandboxTutorialButtonBase stage in _tutorialStages)
        {
            stage.Prepare(_tutorialFinger, this);
            stage.StageCompleted += StageOnCompleted;
            _tutorialStagesQueue.Enqueue(stage);
        }

        _persistentDataService.PersistentDataChanged += StopIfDone;
        _tutorialBackground.SetActive(true);
        StartNextStage();
    }

    protected override void WhenDisabled() => Stop();

    private void StartNextStage()
    {
        // The last click may have opened a window. The keys are taken back from it, or Esc would close it under the tutorial.
        WithholdsKeys keys = _tutorialBackground.Require<WithholdsKeys>();
        keys.IsEnabled = false;
        keys.IsEnabled = true;
        _tutorialStagesQueue.Dequeue().StartStage();
    }

    private void StageOnCompleted(ISandboxTutorialStage stage)
    {
        if (_tutorialStagesQueue.Count > 0)
            StartNextStage();
        else if (_completeAfterLastStage)
            Complete();
    }

    private void StopIfDone()
    {
        if (IsDone)
            Stop();
    }

    private void Stop()
    {
        _persistentDataService.PersistentDataChanged -= StopIfDone;
        _tutorialStagesQueue.Clear();
        foreach (SandboxTutorialButtonBase stage in _tutorialStages)
        {
            stage.StageCompleted -= StageOnCompleted;
            stage.Dispose();
        }

        _tutorialFinger.IfAlive()?.Hide();
        _tutorialBackground.IfAlive()?.SetActive(false);
    }
}
