namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;

/// <summary>Warns in a window that leads out of the scene.</summary>
public sealed class UnsavedWorkNotice : Component
{
    [Authored] internal SceneObject _text = null!;

    private GameScenesService _gameScenesService = null!;

    public void Construct(GameScenesService gameScenesService) => _gameScenesService = gameScenesService;

    protected override void WhenStarted() => _text.SetActive(_gameScenesService.LeavingLosesWork);
}
