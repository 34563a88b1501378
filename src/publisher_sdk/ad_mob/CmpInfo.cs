namespace OstrelSDK.Module.AdMob;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.PrivacyPolicy;
using Tarnwick.Providers.Consent;

/// <summary>A showing of the consent form, timed from its creation.</summary>
public sealed class CmpInfo(int num) : ICmpInfo
{
    private readonly float _openedAt = Clock.RealTime;

    public string TcfString { get; private set; } = "";

    public string AdditionalConsents { get; private set; } = "";

    public int Num { get; } = num;

    public float Time { get; private set; }

    /// <summary>Takes in the answer that the consent platform has stored.</summary>
    public void Update()
    {
        AppUtility stored = Ostrel.ServiceLocator.Require<AppUtility>();
        TcfString = stored.GetCachedStringValue(ConsentKeys.ConsentString);
        AdditionalConsents = stored.GetCachedStringValue(ConsentKeys.AdditionalConsents);
        Time = Clock.RealTime - _openedAt;
    }
}
