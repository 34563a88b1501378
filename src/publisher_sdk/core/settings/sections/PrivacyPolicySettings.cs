/*
 * Supplies the privacy window with its prefab, its links and optional replacement texts, which
 * stay null until SetPrivacyPolicyTexts receives an object.
 */
namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>The privacy window and its links.</summary>
[SettingsContainer(SettingsLevel.Module)]
public sealed class PrivacyPolicySettings
{
    internal SceneObject? _privacyPolicyPrefab;
    internal string _iosPrivacyPolicyLink = "";
    internal string _iosTermsLink = "";
    internal string _androidPrivacyPolicyLink = "";
    internal string _androidTermsLink = "";
    internal bool _useAdMobConsentForn;

    public SceneObject? PrivacyPolicyPrefab => _privacyPolicyPrefab;

    public string PrivacyPolicyLink => _androidPrivacyPolicyLink;

    public string TermsLink => _androidTermsLink;

    public PrivacyPolicyTexts? PrivacyPolicyTexts { get; private set; }

    public AdMobSettings AdMobPrivacyPolicySettings => Ostrel.Settings.AdMobSettings;

    /// <summary>
    /// A null is logged and leaves the earlier texts in place. The object is kept by reference, so
    /// a later FillTexts on it shows here too.
    /// </summary>
    public void SetPrivacyPolicyTexts(PrivacyPolicyTexts? texts)
    {
        if (texts is null)
            Ostrel.Logger.LogError("Texts overrides object is null!");
        else
            PrivacyPolicyTexts = texts;
    }
}
