namespace Tarnwick.Data.Publisher;

using OstrelSDK.Module.Core;

/// <summary>The settings, pages and windows of the publisher's SDK and of its local providers.</summary>
public static class PublisherContent
{
    public static void Register()
    {
        Assets.ByPath.Register(OstrelConstants.SettingsAssetName, PublisherSettings.Build);
        Assets.ByPath.Register(LegalPages.PrivacyPolicyAddress, LegalPages.PrivacyPolicy);
        Assets.ByPath.Register(LegalPages.TermsOfUseAddress, LegalPages.TermsOfUse);
    }
}
