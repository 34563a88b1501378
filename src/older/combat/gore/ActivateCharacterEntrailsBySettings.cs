using CodeBase.Infrastructure.Services;
using Game.Settings;

/// <summary>Shows a character's entrails only while advanced gore is on.</summary>
public sealed class ActivateCharacterEntrailsBySettings : Component
{
    [Authored] internal MeshRenderersContainer _entrailsMeshContainer = null!;

    /// <summary>None in a copy that only sits for its picture.</summary>
    private GameSettingsService? _gameSettingsService;

    public void Construct(GameSettingsService gameSettingsService) => _gameSettingsService = gameSettingsService;

    protected override void WhenEnabled()
    {
        Apply();
        GoreSettings.GoreSettingsChanged += Apply;
    }

    protected override void WhenDisabled() => GoreSettings.GoreSettingsChanged -= Apply;

    private void Apply()
    {
        if (_gameSettingsService?.GoreSettings.GetAdvancedGoreState() == true)
            _entrailsMeshContainer.Show();
        else
            _entrailsMeshContainer.Hide();
    }
}
