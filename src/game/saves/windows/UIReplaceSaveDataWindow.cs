using CodeBase.UI.Windows;

/// <summary>Asks before a save is replaced. Either answer only closes it: the file is its opener's business.</summary>
public sealed class UIReplaceSaveDataWindow : SaveConfirmationWindow
{
    [Authored] internal UIButton _replaceSaveButton = null!;

    protected override void WhenOpening(object?[] parameters)
    {
        base.WhenOpening(parameters);
        OnClick(_replaceSaveButton, Dismiss);
    }
}
