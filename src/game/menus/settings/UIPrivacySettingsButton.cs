namespace CodeBase.UI.Windows;

using OstrelSDK.Module.PrivacyPolicy;

/// <summary>Shows the consent form again. It hides itself where there is no form.</summary>
public sealed class UIPrivacySettingsButton : UIButton
{
    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (!OstrelPrivacyPolicy.IsConsentFormAvailable)
            Deactivate();
    }

    protected override void Press()
    {
        base.Press();
        OstrelPrivacyPolicy.ShowUpdateConsentForm();
    }
}
