namespace CodeBase.UI.Windows;

using Tarnwick.Providers;

/// <summary>Opens the address that a preference holds. Without an address it is not shown.</summary>
public sealed class UIAddressButton : UIButton
{
    [Authored] internal string _addressKey = "";

    private string Address => Preferences.GetString(_addressKey, "");

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (Address.Length == 0)
            Deactivate();
    }

    protected override void Press()
    {
        base.Press();
        OutsideServices.Current.Links.Open(Address);
    }
}
