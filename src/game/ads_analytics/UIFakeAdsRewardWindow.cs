namespace CodeBase.UI.Windows;

/// <summary>Stands in for a rewarded video while ads are faked. Its parameters are the reward callback and the failure callback.</summary>
public sealed class UIFakeAdsRewardWindow : UIServiceWindow
{
    [Authored] internal UIButton _grantRewardButton = null!;
    [Authored] internal UIButton _closeButton = null!;

    private Action? _rewardAction;
    private Action? _failedAction;

    protected override void WhenOpening(object?[] parameters)
    {
        if (parameters is [var reward, var failed, ..])
            (_rewardAction, _failedAction) = (reward as Action, failed as Action);

        OnClick(_grantRewardButton, () => Finish(_rewardAction));
        OnClick(_closeButton, () => Finish(_failedAction));
    }

    protected override void CloseWindowButtonClicked(UIButton uiButton) => Finish(_failedAction);

    private void Finish(Action? answer)
    {
        _rewardAction = _failedAction = null;
        Dismiss();
        answer?.Invoke();
    }
}
