/*
 * Builds the card that LocalFullScreenAds opens for an ad that is seen, and sends its clicks back
 * there. The owner runs the countdown, feeds ShowProgress each frame and calls Close at the end.
 */
namespace Tarnwick.Providers.Ads;

using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>What the player sees of a full-screen ad. It takes keys and mouse, and holds the game still behind it.</summary>
internal sealed class AdCard
{
    private const float Width = 480f;
    private const float EmblemSize = 96f;

    private readonly SceneObject _window;
    private readonly Image _progress;

    public AdCard(LocalFullScreenAds ads)
    {
        ButtonNode emblem = Ui.Clickable(Ui.Icon(ads.PaysReward ? Icons.Gift : Icons.Advert, EmblemSize).Colored(Theme.Accent)).Named("Ad");
        ButtonNode skip = Ui.Button(ads.PaysReward ? "Skip and lose the reward" : "Skip").Quiet().Small();
        emblem.Widget.Clicked += ads.Click;
        // Skip just sets a flag; the owner's loop notices it and closes the card.
        skip.Widget.Clicked += ads.Skip;

        WindowNode window = Ui.Window("Advertisement", Width,
            Ui.Row(emblem).Along(Align.Center),
            Ui.Heading(ads.PaysReward ? "Your reward is on its way" : "Back in a moment").Centered(),
            Ui.Note("Nobody has booked this space, so this will be quick.").Centered(),
            Ui.Progress().As(out _progress),
            Ui.Row(skip).Along(Align.Center));
        // Halting game time does not hold up the countdown, which runs on real time.
        _window = OverlayOrder.Raise(window.WithoutCloseButton().OnBackdrop().With(new HaltsGameTime()), OverlayOrder.AdCard);
    }

    /// <summary>
    /// Takes the share that has passed: with 0.5 of 2 seconds left, it is 0.75.
    /// </summary>
    public void ShowProgress(float share) => _progress.FillAmount = share;

    public void Close() => _window.DestroyNow();
}
