/*
 * Fetches both counts behind a loading window as soon as it starts, then draws the shares and
 * wires the vote buttons. A vote goes through the advertising service, which gets one callback
 * that sends it and another that opens the failure window. Each way out that opens another window
 * ends in CloseAfter, which dismisses this one.
 */
using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;
using Older = Game.Older;

/// <summary>Shows how the vote between two cars stands, and takes the player's for a video.</summary>
public sealed class UIVotingWindow : LocationWindow
{
    private const string Camaro = "Camaro";
    private const string Aventador = "Aventador";
    /// <summary>
    /// Limits the bar alone; the text beside it tells the true share.
    /// </summary>
    private const float ShortestBar = 0.45f;

    [Authored] internal UIButton _camaroVoteButton = null!;
    [Authored] internal UIButton _aventadorVoteButton = null!;
    [Authored] internal Slider _camaroSlider = null!;
    [Authored] internal Slider _aventadorSlider = null!;
    [Authored] internal Label _camaroText = null!;
    [Authored] internal Label _aventadorText = null!;

    private IVotingService _votingService = null!;
    private IAdvertisingService _advertisingService = null!;

    public void Construct(IVotingService votingService, IAdvertisingService advertisingService) =>
        (_votingService, _advertisingService) = (votingService, advertisingService);

    protected override void WhenOpening(object?[] parameters) => Analytics.VotingOpen();

    protected override void WhenStarted() => Initialize().Unawaited();

    private static void ShowShare(int count, int total, Slider bar, Label text)
    {
        // With 1 vote of 3 the share is 0.33, so the bar stands at 0.45 and the text says 33%.
        // Without any votes both texts say 0%. The format hides the noise of doubles, as 0.29
        // times 100 would otherwise print as 28.999999999999996.
        double share = total == 0 ? 0d : Math.Round((float)count / total, 2);
        (bar.Value, text.Text) = (MathF.Max((float)share, ShortestBar), $"{share * 100d:G15}%");
    }

    private async Task Initialize()
    {
        await Windows.OpenWindow<Older.UILoadingWindow>();
        Vote first = await _votingService.GetVote(Camaro);
        // A failed first request is passed on as the second, so no further request is made and one
        // check below covers both.
        Vote second = first.Failed ? first : await _votingService.GetVote(Aventador);
        Windows.CloseWindow<Older.UILoadingWindow>();
        // The window may have been closed while the votes were loading.
        if (!IsOpen)
            return;

        if (second.Failed)
        {
            await CloseAfter(Windows.OpenWindow<UIVotingLoadFailedWindow>(second.FailedReason));
            return;
        }

        int total = first.Count + second.Count;
        Log.Info($"camaro {first.Count} Aventodor {second.Count} Summ {total}");
        ShowShare(first.Count, total, _camaroSlider, _camaroText);
        ShowShare(second.Count, total, _aventadorSlider, _aventadorText);
        // Wired only now, so no vote can be cast before the counts are shown.
        OnClick(_camaroVoteButton, () => VoteFor(Camaro));
        OnClick(_aventadorVoteButton, () => VoteFor(Aventador));
    }

    private void VoteFor(string option) => _advertisingService.ShowRewardAds(() => Apply(option).Unawaited(), Reject);

    private async Task Apply(string option)
    {
        Analytics.VotingPressed(option);
        _votingService.SendVote(option);
        await CloseAfter(Windows.OpenWindow<UIThanksForVotingWindow>());
        Analytics.RewardWatched("Voted");
    }

    private void Reject() => CloseAfter(Windows.OpenWindow(typeof(UIFailedToLoadAdsWindow))).Unawaited();

    private async Task CloseAfter(Task opening)
    {
        // The next window is open before this one goes; if opening it throws, this one stays.
        await opening;
        Dismiss();
    }
}
