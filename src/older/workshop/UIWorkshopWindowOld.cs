/*
 * Shows the saves panel on opening and, at each change of the connection while open, hides and
 * shows it again, since Show does nothing on a panel already shown. The undo steps registered on
 * opening detach the handler and hide the panel.
 */
using CodeBase.Infrastructure.Services;

/// <summary>The older workshop: a list of shared map saves, asked for anew whenever the connection comes or goes.</summary>
public sealed class UIWorkshopWindowOld : LocationWindow
{
    [Authored] internal UIMapSavesPanel _savesPanel = null!;

    private ApplicationService _applicationService = null!;

    public void Construct(ApplicationService applicationService) => _applicationService = applicationService;

    protected override void WhenOpening(object?[] parameters)
    {
        _savesPanel.Show();
        _applicationService.InternetConnectionChanged += InternetConnectionChanged;
        UndoWhenClosed(() => _applicationService.InternetConnectionChanged -= InternetConnectionChanged);
        UndoWhenClosed(_savesPanel.Hide);
        Analytics.WorkshopWindowOpen();
    }

    /// <summary>
    /// Covers a window destroyed without being closed; removing a handler that is already gone does
    /// nothing.
    /// </summary>
    protected override void WhenDestroyed() => _applicationService.InternetConnectionChanged -= InternetConnectionChanged;

    private void InternetConnectionChanged(bool isConnected)
    {
        _savesPanel.Hide();
        _savesPanel.Show();
    }
}
