/*
 * Runs the privacy part of the start-up and keeps the acceptances in the preferences.
 * InitializeGDPR prepares the consent manager, shows the privacy window if an answer is missing,
 * and then lets the manager show its form. The window and this class meet only in the stored
 * flags: the window sets them through the Accept methods, and ShowGdpr waits until IsSettled turns
 * true.
 */
namespace OstrelSDK.Module.PrivacyPolicy;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>Holds the start-up until the player has accepted the privacy window and answered the consent form.</summary>
public sealed class PrivacyPolicyService : IPrivacyPolicyService, IResolvable
{
    private PrivacyPolicySettings _privacyPolicySettings = null!;
    private IConsentManager? _consentManager;
    private IWebPresenter? _webPresenter;
    private IInitObserver? _initObserver;

    public string PrivacyPolicyLink => _privacyPolicySettings.PrivacyPolicyLink;

    public string TermsOfUseLink => _privacyPolicySettings.TermsLink;

    public bool IsGdprAccepted => Preferences.GetInt(PrivacyPolicyConstants.GdprKey) != 0;

    public bool IsTcfGdprAccepted => Preferences.GetInt(PrivacyPolicyConstants.TcfGdprKey) != 0;

    /// <summary>
    /// False until InitializeGDPR has found a consent manager, and false again once this acceptance
    /// is stored.
    /// </summary>
    public bool IsTcfGdprNeeded => !IsTcfGdprAccepted && _consentManager is { IsUserConsentMutable: true };

    private bool IsSettled => IsGdprAccepted && !IsTcfGdprNeeded;

    public void ResolveDependencies(IServiceLocator serviceLocator) =>
        _privacyPolicySettings = serviceLocator.Require<PrivacyPolicySettings>();

    public IEnumerator<Wait> InitializeGDPR()
    {
        _consentManager = Ostrel.ServiceLocator.Resolve<IConsentManager>();
        _webPresenter = Ostrel.ServiceLocator.Resolve<IWebPresenter>();
        _initObserver = Ostrel.ServiceLocator.Resolve<IInitObserver>();
        if (_consentManager is null)
        {
            yield return Wait.For(ShowGdpr());
            yield break;
        }

        // Has to finish first, since the check below and IsTcfGdprNeeded both rely on the
        // manager's consent state.
        yield return Wait.For(_consentManager.Initialize());

        // The form loads while the player reads the window.
        if (_consentManager.IsUserConsentMutable)
            Ostrel.ServiceLocator.Require<ICoroutineRunner>().Run(_consentManager.LoadConsentForm());

        yield return Wait.For(ShowGdpr());
        yield return Wait.For(_consentManager.ShowInitialConsentForm());
    }

    public void AcceptPrivacyPolicy() => Preferences.SetInt(PrivacyPolicyConstants.GdprKey, 1);

    public void AcceptTcfPrivacyPolicy() => Preferences.SetInt(PrivacyPolicyConstants.TcfGdprKey, 1);

    public void OpenPrivacyPolicyLink() => _webPresenter?.Show(PrivacyPolicyLink);

    public void OpenTermsOfUseLink() => _webPresenter?.Show(TermsOfUseLink);

    private IEnumerator<Wait> ShowGdpr()
    {
        // A returning player sees no window unless the consent form has become needed since.
        if (IsSettled)
            yield break;

        Ostrel.Logger.LogInfo("Request GDPR");
        float startTime = _initObserver?.CurrentTime ?? 0f;
        SceneObject window = OpenWindow();
        // The wait may span a scene change, and a window lost with its scene could no longer be
        // accepted.
        window.OutlivesScenes = true;
        // Storing only the policy acceptance does not end the wait while the consent form is
        // needed; both flags must then be set.
        yield return Wait.Until(() => IsSettled);

        window.Destroy();
        _initObserver?.SetModuleUnitInitTime(ModuleType.PrivacyPolicy, "user_gdpr_time", startTime, isUserDependent: true);
    }

    /// <summary>
    /// The plain window steps in when the settings hold no prefab.
    /// </summary>
    private SceneObject OpenWindow() => _privacyPolicySettings.PrivacyPolicyPrefab?.Instantiate() ?? PlainPrivacyWindow.Open(this);
}
