/*
 * Shows a phase's hints while its stored flag is unset. The trigger button stores the flag, and
 * the service's change event brings control back to Refresh, which hides the hints. Enable and
 * Disable are to be called in pairs, since each Enable adds both handlers anew.
 */
namespace CodeBase.Infrastructure.Services;

/// <summary>The hints of one phase. The first press of its button takes them away, and shows the panel that explains the phase.</summary>
public sealed class SandboxTutorialPart
{
    [Authored] internal TutorialPhase _tutorialPhase;
    [Authored] internal UIButton _triggerButton = null!;
    [Authored] internal UIPanel _videoPanel = null!;
    [Authored] internal List<SceneObject> _hints = [];

    private PersistentDataService _persistentDataService = null!;

    private bool IsCompleted => _persistentDataService.LoadTutorialState(_tutorialPhase);

    public void Enable(PersistentDataService persistentDataService)
    {
        _persistentDataService = persistentDataService;
        _triggerButton.ButtonClicked += Trigger;
        _persistentDataService.PersistentDataChanged += Refresh;
        Refresh();
    }

    public void Disable()
    {
        _triggerButton.ButtonClicked -= Trigger;
        _persistentDataService.PersistentDataChanged -= Refresh;
    }

    private void Refresh() => _hints.ForEach(hint => hint.SetActive(!IsCompleted));

    private void Trigger(UIButton button)
    {
        if (IsCompleted)
            return;

        // Saving raises PersistentDataChanged before it returns, so the hints are already hidden
        // when the panel opens.
        _persistentDataService.SaveTutorialState(_tutorialPhase, true);
        _videoPanel.Show();
    }
}
