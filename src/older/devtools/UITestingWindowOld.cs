/*
 * Shows developer toggles for skipping ads and for taking control of what the sandbox spawns. Each
 * opening copies the current values into the toggles and then listens for changes, which go
 * straight to the ad service or the spawner tool. The listeners last until the window closes.
 */
using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.Sandbox;
using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;

/// <summary>The older developer window, which works on the current game's services.</summary>
public sealed class UITestingWindowOld : TesterWindow
{
    [Authored] internal UIButton _testCrash = null!;
    [Authored] internal Toggle _takeControlOnSpawnToggle = null!;
    [Authored] internal Toggle _skipRewardsToggle = null!;
    [Authored] internal Toggle _skipIntersToggle = null!;

    /// <summary>
    /// Searched for anew at each access, so it follows a change of scene. It is null when there is
    /// no sandbox controller.
    /// </summary>
    private static SandboxSpawnerTool? SpawnerTool => Scene.Find<SandboxGameplayController>()?.GetSandboxToolByType<SandboxSpawnerTool>();

    protected override void WhenOpening(object?[] parameters)
    {
        BindButtons(() => Ads.ShowInterstitialAds(null, null));
        OnClick(_testCrash, static () => throw new InvalidOperationException("test exception please ignore"));
        Bind(_skipRewardsToggle, Ads.SkipRewards, ChangeSkipRewardsToggleState);
        Bind(_skipIntersToggle, Ads.SkipInters, ChangeSkipIntersToggleState);

        SandboxSpawnerTool? tool = SpawnerTool;
        // Without a tool the pattern is false, so the toggle starts off, and the next line hides
        // it.
        Bind(_takeControlOnSpawnToggle, tool is { TakeControlOnSpawn: true }, ChangeTakeControlOnSpawnState);
        _takeControlOnSpawnToggle.SceneObject.SetActive(tool is not null);
    }

    private static void ChangeTakeControlOnSpawnState(bool value) => SpawnerTool?.TakeControlOnSpawn = value;

    private void ChangeSkipRewardsToggleState(bool value) => Ads.SkipRewards = value;

    private void ChangeSkipIntersToggleState(bool value) => Ads.SkipInters = value;

    private void Bind(Toggle toggle, bool isOn, Action<bool> changed)
    {
        // Set before subscribing, so that showing the stored value does not run the handler.
        toggle.IsOn = isOn;
        toggle.ValueChanged += changed;
        // Without this, each reopening would add another handler to the same toggle.
        UndoWhenClosed(() => toggle.ValueChanged -= changed);
    }
}
