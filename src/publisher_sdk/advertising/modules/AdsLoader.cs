/*
 * Drives the loading of an ad module. Initialize sets the module up and requests a first load;
 * LoadAd runs a routine that waits until IsAdCanBeLoaded holds and then calls StartLoadingAd,
 * which derived modules extend. ResolveDependencies must come first, since it stores the runner
 * that LoadAd uses.
 */
namespace OstrelSDK.Module.Advertising.Implementation.Modules;

using OstrelSDK.Module.Advertising.Abstraction;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Base of every module: the gate that a load must pass before the provider is asked.</summary>
public abstract class AdsLoader : IAdsInitializer, IResolvable
{
    private Routine? _loading;

    public abstract AdType AdType { get; }

    public ICoroutineRunner CoroutineRunner { get; private set; } = null!;

    /// <summary>Runs the action as soon as the condition holds, which may be at once.</summary>
    public static IEnumerator<Wait> WaitForAllowance(Func<bool> condition, Action action) =>
        RoutinesUtility.CallAfter(Wait.Until(condition), action);

    public virtual void Initialize()
    {
        InitializeModule();
        LoadAd();
    }

    public virtual void ResolveDependencies(IServiceLocator serviceLocator) => CoroutineRunner = serviceLocator.Require<ICoroutineRunner>();

    public virtual void LoadAd()
    {
        // A request made while another still waits is dropped, so one wait leads to one load.
        // IsRunning is checked besides null because a routine that completed within Run would be
        // stored after StartLoadingAd had cleared the field.
        if (_loading is { IsRunning: true })
        {
            Ostrel.Logger.LogInfo($"{GetType().Name} LoadAd already was requested");
            return;
        }

        Ostrel.Logger.LogInfo($"{GetType().Name} LoadAd requested");
        _loading = CoroutineRunner.Run(WaitForAllowance(IsAdCanBeLoaded, StartLoadingAd));
    }

    protected abstract void InitializeModule();

    /// <summary>Overrides call this first.</summary>
    protected virtual void StartLoadingAd()
    {
        Ostrel.Logger.LogInfo($"{GetType().Name} LoadAd {AdType} loading available => mediation request");
        // Cleared while the routine is still finishing, so that a LoadAd made from the rest of an
        // override is not dropped.
        _loading = null;
    }

    protected virtual bool IsAdCanBeLoaded()
    {
        // Read again at each check, so a setting changed during the wait can still open the gate.
        AdvertisingSettings settings = Ostrel.Settings.AdvertisingSettings;
        return settings.IsAdAutoLoadingEnabled || settings.ActiveLoadingAdModules.HasFlag(AdType);
    }
}
