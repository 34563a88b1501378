/*
 * Sends a GET as a coroutine and reports the outcome through one of two optional callbacks.
 * SendWebRequest hands Request to the bound runner; Request gives up at once without a connection,
 * and otherwise waits frame by frame for the status code.
 */
namespace OstrelSDK.Module.Core;

using Tarnwick.Providers;
using Tarnwick.Providers.Web;

/// <summary>Calls an address for the call's sake, as tracking links want.</summary>
public static class WebRequestUtility
{
    private const int FirstErrorCode = 400;

    public static void SendWebRequest(string url, Action? onSuccess = null, Action? onFail = null) =>
        Ostrel.ServiceLocator.Require<ICoroutineRunner>().Run(Request(url, onSuccess, onFail));

    private static IEnumerator<Wait> Request(string url, Action? onSuccess, Action? onFail)
    {
        INetwork network = OutsideServices.Current.Network;
        if (!network.IsReachable)
        {
            Ostrel.Logger.LogWarning("Failed start WebRequest: NoInternet");
            onFail?.Invoke();
            yield break;
        }

        // Null means no answer yet, so an answer delivered during the Get call itself skips the
        // wait.
        int? code = null;
        network.Get(url, answer => code = answer);
        Ostrel.Logger.LogInfo($"Start WebRequest: URL: {url}");
        while (code is null)
            yield return Wait.NextFrame;

        // 399 is the last code that can succeed; 404 or NoResponse goes to onFail.
        if (code is > INetwork.NoResponse and < FirstErrorCode)
        {
            Ostrel.Logger.LogInfo($"WebRequest completed successfully: {url}");
            onSuccess?.Invoke();
        }
        else
        {
            Ostrel.Logger.LogWarning($"WebRequest Failed: Code: {code} URL: {url}");
            onFail?.Invoke();
        }
    }
}
