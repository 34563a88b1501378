namespace OstrelSDK.Module.PrivacyPolicy;

/// <summary>Asks for consent where the law wants it, and lets the player change the answer later.</summary>
public interface IConsentManager
{
    event Action? OnConsentStatusUpdate;

    /// <summary>The form is about to be shown again.</summary>
    event Action? OnConsentFormShowed;

    event Action? OnConsentFormClosed;

    string PluginVersion { get; }

    bool IsUserConsentRequired { get; }

    /// <summary>Consent is required or has been given, so there is something to change.</summary>
    bool IsUserConsentMutable { get; }

    bool IsConsentFormAvailable { get; }

    IEnumerator<Wait> Initialize();

    IEnumerator<Wait> LoadConsentForm();

    IEnumerator<Wait> ShowInitialConsentForm();

    void TryShowUpdateConsentForm();

    void ResetConsentStatus();
}
