/*
 * Opens and closes two panels together with their window: the window opens first and the panels
 * are shown after it, while closing hides the panels before the window.
 */
using CodeBase.Infrastructure.Services;
using CodeBase.UI;

/// <summary>Lists the player's creations, each with a button that shares it.</summary>
public sealed class UIModioUploadWindow : UIWindow
{
    [Authored] internal UIEntitiesCategoryPanel _entitiesCategoryPanel = null!;
    [Authored] internal UIMapEditorLoadSavePanel _mapEditorLoadSavePanel = null!;

    private UIService _uiService = null!;

    public void Construct(UIService uiService) => _uiService = uiService;

    public override async Task Open(params object?[] parameters)
    {
        // A repeated call on an open window ends here, so the base and both panels are not opened
        // again.
        if (IsOpen)
            return;

        await base.Open(parameters);
        _mapEditorLoadSavePanel.Show();
        _entitiesCategoryPanel.Show();
    }

    public override void Close()
    {
        _mapEditorLoadSavePanel.Hide();
        _entitiesCategoryPanel.Hide();
        base.Close();
    }

    protected override void CloseWindowButtonClicked(UIButton uiButton) => _uiService.CloseWindow<UIModioUploadWindow>();
}
