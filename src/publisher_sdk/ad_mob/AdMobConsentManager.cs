/*
 * Keeps the consent status and the form up to date by wrapping the platform's callbacks in
 * routines that can be waited for. Initialize asks for the status, and LoadConsentForm fetches a
 * form for the showing code to use. Both go through Ask, which ends with exactly one answer: the
 * platform's, an error for an exception, or an error for a timeout. Because the answer handlers
 * clear the loading flags, a flag cannot stay set after a call that went unanswered.
 */
namespace OstrelSDK.Module.AdMob;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.PrivacyPolicy;
using Tarnwick.Providers;
using Tarnwick.Providers.Consent;

/// <summary>Drives the consent platform. Its errors and its silence are logged and stop nothing; only the player is waited for.</summary>
public sealed partial class AdMobConsentManager : IConsentManager
{
    /// <summary>Real seconds after which an unanswered status update or form load counts as failed.</summary>
    public const float AnswerTimeout = 10f;

    private const string Label = "AdMobConsentManager: ";

    private bool _hasConsentForm;
    private bool _isConsentInfoLoading;
    private bool _isConsentFormLoading;
    private bool _isInitialConsentFormPassed;
    /// <summary>
    /// Limits the load time record to the first load of a launch.
    /// </summary>
    private bool _isFirstFormLoading = true;
    private bool _isInitialized;
    private IInitObserver? _initObserver;

    public event Action? OnConsentStatusUpdate;

    public event Action? OnConsentFormShowed;

    public event Action? OnConsentFormClosed;

    public ConsentStatus ConsentStatus => Platform.Status;

    public string PluginVersion => Platform.Version;

    public bool IsUserConsentRequired => ConsentStatus == ConsentStatus.Required;

    public bool IsUserConsentMutable => ConsentStatus is ConsentStatus.Required or ConsentStatus.Obtained;

    /// <summary>
    /// Needs both a successful last load and a form that the platform still holds.
    /// </summary>
    public bool IsConsentFormAvailable => _hasConsentForm && Platform.IsFormAvailable;

    /// <summary>
    /// Looked up at each use, so a change of the current providers takes effect at once.
    /// </summary>
    private static IConsentPlatform Platform => OutsideServices.Current.Consent;

    /// <summary>
    /// Without an observer this is 0, which does no harm because RecordTime then records nothing.
    /// </summary>
    private float Now => _initObserver?.CurrentTime ?? 0f;

    public IEnumerator<Wait> Initialize()
    {
        if (_isInitialized)
            yield break;

        // Set before the first wait, so a second call ends at once, even while the first is still
        // running.
        _isInitialized = true;
        _initObserver = Ostrel.ServiceLocator.Resolve<IInitObserver>();
        float startTime = Now;
        Ostrel.Logger.LogInfo("Start initializing AdMobConsentManager");
        // Subscribed before the wait below, so that an analytics module starting in the meantime
        // is not missed.
        ModulesInitializer?.OnModuleInitialized += SendCachedCmpInfo;
        yield return Wait.For(UpdateConsentStatus());

        RecordTime("admob_consent_init_time", startTime, isUserDependent: false);
    }

    public IEnumerator<Wait> LoadConsentForm()
    {
        // A second caller waits for the load under way and shares its result instead of starting
        // another.
        if (_isConsentFormLoading)
        {
            yield return Wait.While(() => _isConsentFormLoading);
            yield break;
        }

        float startTime = Now;
        Ostrel.Logger.LogInfo(Label + "Start loading consent form");
        _isConsentFormLoading = true;
        yield return Wait.For(Ask(Platform.LoadForm, OnConsentFormLoaded));

        if (_isFirstFormLoading)
            RecordTime("admob_consent_form_load_time", startTime, isUserDependent: false);

        _isFirstFormLoading = false;
    }

    public void ResetConsentStatus() => Platform.Reset();

    /// <summary>Makes a call whose exception is handed to its callback as an error.</summary>
    private static void Call(Action<Action<ProviderError?>> call, Action<ProviderError?> answered)
    {
        // The answer then comes inside the call, so callers must have their state ready before
        // they call.
        if (!Attempt.Run(() => call(answered), "A call to the consent platform"))
            answered(new ProviderError(ProviderError.General, "The call failed."));
    }

    /// <summary>Makes a call and hands on its answer, or an error once the time is up. A later answer is dropped.</summary>
    private static IEnumerator<Wait> Ask(Action<Action<ProviderError?>> call, Action<ProviderError?> answered)
    {
        bool isPending = true;
        // Starts as the timeout error and is replaced by a real answer. If the platform answers
        // null after 3 s, null is handed on as success; if it is silent for 10 s, this error is. A
        // later answer changes just these locals, which nobody reads any more.
        ProviderError? outcome = new(ProviderError.General, $"No answer within {AnswerTimeout} s.");
        Call(call, error => (isPending, outcome) = (false, error));
        yield return Wait.For(RoutinesUtility.WaitWhile(AnswerTimeout, () => isPending));

        answered(outcome);
    }

    private IEnumerator<Wait> UpdateConsentStatus()
    {
        if (_isConsentInfoLoading)
        {
            yield return Wait.While(() => _isConsentInfoLoading);
            yield break;
        }

        _isConsentInfoLoading = true;
        yield return Wait.For(Ask(done => Platform.UpdateStatus(isUnderAge: false, done), OnInitializeConsentInfo));
    }

    private void OnInitializeConsentInfo(ProviderError? error)
    {
        _isConsentInfoLoading = false;
        // Runs after a failure too, so the status the platform holds decides: Obtained skips the
        // initial form, and anything else leaves it to be shown if it is required.
        _isInitialConsentFormPassed = ConsentStatus == ConsentStatus.Obtained;
        Ostrel.Logger.LogInfo(Label + "OnInitializeConsentInfo: " + (error is null
            ? $"Success with Status: {ConsentStatus}"
            : $"Failed withErrorCode: {error.Code} and Message: {error.Message}"));
    }

    private void OnConsentFormLoaded(ProviderError? error)
    {
        _isConsentFormLoading = false;
        // A failed load also withdraws a form that loaded earlier.
        _hasConsentForm = error is null;
        Ostrel.Logger.LogInfo(Label + "OnConsentFormLoaded: " + (error is null
            ? $"Success with ConsentStatus: {ConsentStatus}"
            : $"Form failed to load: Code: {error.Code} Message: {error.Message} ConsentStatus: {ConsentStatus}"));
    }

    private void RecordTime(string unit, float startTime, bool isUserDependent) =>
        _initObserver?.SetModuleUnitInitTime(ModuleType.PrivacyPolicy, unit, startTime, isUserDependent);
}
