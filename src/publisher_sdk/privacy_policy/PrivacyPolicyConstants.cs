namespace OstrelSDK.Module.PrivacyPolicy;

/// <summary>The preference keys under which the player's acceptance is kept.</summary>
public static class PrivacyPolicyConstants
{
    public const string GdprKey = "OstrelGDPR";
    public const string TcfGdprKey = "OstrelTcfGDPR";
}
