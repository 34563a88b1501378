/*
 * Runs the ordinary press of the base button first, then asks the SDK to show the policy.
 */
namespace CodeBase.UI.Windows;

using OstrelSDK.Module.PrivacyPolicy;

/// <summary>Shows the publisher's privacy policy.</summary>
public sealed class UIPrivacyPolicyButton : UIButton
{
    protected override void Press()
    {
        base.Press();
        OstrelPrivacyPolicy.ShowPrivacyPolicy();
    }
}
