namespace CodeBase.UI;

using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;

/// <summary>A play button for maps alone. It shows, disabled, while the map is still on its way.</summary>
public sealed class ModPropertyPlayButton : ModProperty
{
    [Authored] internal Button? _playButton;

    protected override void Refresh()
    {
        bool isInstalled = Mod.File.State == ModFileState.Installed;
        _playButton.Offer(Mod.Tags.Contains(ModTags.Map) && (isInstalled || Mod.File.IsOnItsWay), OnPlayButtonClicked);
        _playButton?.IsInteractable = isInstalled;
    }

    private void OnPlayButtonClicked() => new ModPlayRoad(Mod, nameof(ModPropertyPlayButton)).PlayMapAfterPause().Unawaited();
}
