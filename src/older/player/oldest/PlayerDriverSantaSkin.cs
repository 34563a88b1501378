/*
 * Shows one of two sets of renderers and hides the other, by a flag read from the settings when
 * enabled and after each settings change.
 */
using CodeBase.Infrastructure.Services;
using Game.Settings;

/// <summary>Shows a figure's seasonal outfit or its usual one, as the player's settings say.</summary>
public sealed class PlayerDriverSantaSkin : Component
{
    [Authored] internal MeshRenderersContainer _standartMeshRenderersContainer = null!;
    [Authored] internal MeshRenderersContainer _santaMeshRenderersContainer = null!;

    private GameSettingsService _gameSettingsService = null!;

    public void Construct(GameSettingsService gameSettingsService) => _gameSettingsService = gameSettingsService;

    protected override void WhenEnabled()
    {
        PlayerSettings.PlayerSettingsChanged += Apply;
        // Changes made while this was disabled went unheard, so the flag is read again at each
        // enabling.
        Apply();
    }

    /// <summary>
    /// The event is static and outlives this component, which would otherwise still be called while
    /// disabled.
    /// </summary>
    protected override void WhenDisabled() => PlayerSettings.PlayerSettingsChanged -= Apply;

    private void Apply()
    {
        bool isSeason = _gameSettingsService.PlayerSettings.GetPlayerSantaSkinState();
        (isSeason ? _santaMeshRenderersContainer : _standartMeshRenderersContainer).Show();
        (isSeason ? _standartMeshRenderersContainer : _santaMeshRenderersContainer).Hide();
    }
}
