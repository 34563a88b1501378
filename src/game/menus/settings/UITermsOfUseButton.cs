namespace CodeBase.UI.Windows;

using OstrelSDK.Module.PrivacyPolicy;

/// <summary>Shows the publisher's terms of use.</summary>
public sealed class UITermsOfUseButton : UIButton
{
    protected override void Press()
    {
        base.Press();
        OstrelPrivacyPolicy.ShowTermsOfUse();
    }
}
