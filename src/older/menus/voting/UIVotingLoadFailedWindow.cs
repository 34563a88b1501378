using Tarnwick.Engine.UI;

/// <summary>Says why the votes could not be counted. The reason is its parameter.</summary>
public sealed class UIVotingLoadFailedWindow : UIServiceWindow
{
    [Authored] internal Label _getVotesDailedReason = null!;

    protected override void WhenOpening(object?[] parameters)
    {
        if (parameters is [{ } reason, ..])
            _getVotesDailedReason.Text = $"{reason}".ToUpperInvariant();
    }
}
