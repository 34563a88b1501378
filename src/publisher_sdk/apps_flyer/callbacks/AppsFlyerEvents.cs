/*
 * Stands between the one attached IAppsFlyerListener and the rest of the SDK. Attach subscribes to
 * the listener, and the handlers log a result and raise the static event of the same name. A deep
 * link is stored in the shared combined data when it arrives; the conversion result, good or
 * failed, then settles whether the run has combined data. Callers who may come late register a
 * callback, which is invoked at once, kept waiting or dropped according to the two flags.
 */
namespace OstrelSDK.Module.AppsFlyer;

using OstrelSDK.Module.Core;
using Tarnwick.Providers.Analytics;

/// <summary>Logs the attribution results, raises them for anyone, and joins the run's deep link with its conversion data.</summary>
public static class AppsFlyerEvents
{
    private const string Label = "AppsFlyerEvents: ";

    private static IAppsFlyerListener? _listener;
    private static CombinedDeepLinkData _combined = new();
    private static bool _isCombinedReady;
    private static bool _isDeepLinkNotReceived;

    /// <summary>
    /// The subscribers go together with the state, so that nothing left from before the reset is
    /// called after it.
    /// </summary>
    static AppsFlyerEvents() => Runtime.OnReset(() =>
    {
        (_listener, _combined, _isCombinedReady, _isDeepLinkNotReceived) = (null, new(), false, false);
        (SdkInitCalled, SdkStartCalled, ConversionDataSuccess, DeepLinkReceived, CombinedDeepLinkReady) = (null, null, null, null, null);
        InviteLinkGenerated = InviteLinkGeneratedFailure = CrossPromoLinkGenerated = ConversionDataFail = null;
    });

    public static event Action? SdkInitCalled;

    public static event Action? SdkStartCalled;

    public static event Action<string>? InviteLinkGenerated;

    public static event Action<string>? InviteLinkGeneratedFailure;

    public static event Action<string>? CrossPromoLinkGenerated;

    public static event Action<EventData>? ConversionDataSuccess;

    public static event Action<string>? ConversionDataFail;

    public static event Action<DeepLink>? DeepLinkReceived;

    /// <summary>Raised once. Whoever may come late uses <see cref="RegisterCombinedDeepLinkDataCallback"/>.</summary>
    public static event Action<ICombinedDeepLinkData>? CombinedDeepLinkReady;

    public static ICombinedDeepLinkData CombinedDeepLinkData => _combined;

    /// <summary>
    /// The first listener stays until the reset. Attaching the same one twice would double the
    /// events it raises.
    /// </summary>
    public static void SetAppsFlyerListener(IAppsFlyerListener? listener)
    {
        if (listener is null)
            Ostrel.Logger.LogError(Label + "AppsFlyerListener cannot be null");
        else if (_listener is not null)
            Ostrel.Logger.LogWarning(Label + "AppsFlyerListener is already set. Setting ignored");
        else
            Attach(_listener = listener);
    }

    /// <summary>Calls back once the combined data is there, and never if the run has no deep link.</summary>
    public static void RegisterCombinedDeepLinkDataCallback(Action<ICombinedDeepLinkData>? callback)
    {
        if (_isCombinedReady)
            callback?.Invoke(_combined);
        else if (!_isDeepLinkNotReceived)
            CombinedDeepLinkReady += callback;
    }

    /// <summary>
    /// The exchange empties the event before the listeners run, so a second call does not reach
    /// them again.
    /// </summary>
    internal static void InvokeSdkInitCalled() => Interlocked.Exchange(ref SdkInitCalled, null)?.Invoke();

    internal static void InvokeSdkStartCalled() => Interlocked.Exchange(ref SdkStartCalled, null)?.Invoke();

    private static void Attach(IAppsFlyerListener listener)
    {
        // The lambda reads the static event when a link arrives, not now, so those who subscribe
        // after Attach are reached too.
        listener.InviteLinkGenerated += link => PassLink("Invite", link, InviteLinkGenerated);
        listener.CrossPromoLinkGenerated += link => PassLink("CrossPromo", link, CrossPromoLinkGenerated);
        listener.InviteLinkGeneratedFailure += error => Pass("Invite link generation failed: ", error, InviteLinkGeneratedFailure);
        listener.DeepLinkReceived += OnDeepLink;
        listener.ConversionDataSuccess += OnConversionData;
        // A failure settles the combined data as well. If there is a link, its values then stand
        // alone.
        listener.ConversionDataFail += error =>
        {
            Pass("Conversion data error: ", error, ConversionDataFail);
            SendCombinedDeepLinkReceived();
        };
    }

    private static void Pass(string what, string text, Action<string>? listeners)
    {
        Ostrel.Logger.LogInfo(Label + what + text);
        listeners?.Invoke(text);
    }

    private static void PassLink(string kind, string link, Action<string>? listeners)
    {
        if (string.IsNullOrWhiteSpace(link))
            Ostrel.Logger.LogWarning($"{Label}Empty {kind} link generated: {link}");
        else
            Pass($"{kind} link generated: ", link, listeners);
    }

    private static void OnDeepLink(DeepLink? link)
    {
        if (link is null)
            return;

        // Stored whatever its status, so an answer of NotFound also counts as a link later on.
        // Storing does not complete the combined data; that waits for the conversion result.
        _combined.DeepLink = link;
        Ostrel.Logger.LogInfo(Label + link.Status switch
        {
            DeepLinkStatus.Found => "Deep link received",
            DeepLinkStatus.NotFound => "Deep link not found",
            _ => "Deep link error",
        });
        DeepLinkReceived?.Invoke(link);
    }

    private static void OnConversionData(string json)
    {
        // Data that arrives while nobody listens to ConversionDataSuccess is not parsed and does
        // not settle the combined data. AppsFlyerConversionSource is one such listener.
        if (ConversionDataSuccess is null || string.IsNullOrWhiteSpace(json))
            return;

        // An exception from the parser or from a listener ends here in the log, so the combined
        // data is still settled below.
        try
        {
            if (JsonUtility.Deserialize(json) is EventData { Count: > 0 } conversion)
            {
                Ostrel.Logger.LogInfo(Label + "ConversionDataSuccess");
                // Set before the event is raised, so a listener can already read the conversion
                // through CombinedDeepLinkData.
                _combined.SetConversion(conversion);
                ConversionDataSuccess(conversion);
            }
        }
        catch (Exception error)
        {
            Ostrel.Logger.LogError($"{Label}Error while parsing ConversionData! ConversionData: {json}; Exception: {error}");
        }

        SendCombinedDeepLinkReceived();
    }

    /// <summary>
    /// Without a link the flag goes up and the waiting callbacks are dropped, and later ones are
    /// not kept. With a link the data is combined and raised on the first pass, and a further pass
    /// returns early.
    /// </summary>
    private static void SendCombinedDeepLinkReceived()
    {
        _isDeepLinkNotReceived = _combined.DeepLink is null;
        if (!_isDeepLinkNotReceived)
        {
            if (_isCombinedReady)
                return;

            // Set ahead of the raise, so a callback registered from inside a listener is invoked
            // at once instead of joining the list that is cleared below.
            _isCombinedReady = true;
            _combined.Combine();
            CombinedDeepLinkReady?.Invoke(_combined);
        }

        CombinedDeepLinkReady = null;
    }
}
