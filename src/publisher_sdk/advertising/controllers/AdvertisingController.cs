namespace OstrelSDK.Module.Advertising.Implementation.AdvertisingControllers;

using OstrelSDK.Module.Advertising.Abstraction.Interfaces.Controllers;
using OstrelSDK.Module.Advertising.Implementation.Modules;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Keeps the services that have come up, each with its module for one kind of ad, and relays the modules' events.</summary>
public abstract partial class AdvertisingController<T> : IAdsController where T : EventAdsImplementor
{
    protected readonly List<AdvertisingServiceInfo<T>> advertisingServiceInfos = [];

    /// <summary>Waits for the result of the current request.</summary>
    protected Action<AdActionResultType>? advertisingHideCallback;

    private readonly Queue<Action> _operationsQueue = [];
    private bool _isShowing;

    public string? AdvertisingPlacement { get; set; } = "Unknown";

    /// <summary>An ad has been handed to a module and no result has come back.</summary>
    public bool IsShowing
    {
        get => _isShowing;
        protected set
        {
            Ostrel.Logger.LogInfo($"Banner Change is showing {_isShowing} => {value}");
            _isShowing = value;
        }
    }

    public void Initialize(IEnumerable<IAdvertisingService> services)
    {
        foreach (IAdvertisingService service in services)
        {
            if (ModuleOf(service) is not { } module)
                continue;

            service.OnServiceInitialized += AddService;
            Relay(module);
        }
    }

    /// <summary>Runs the operation once a service has come up.</summary>
    protected void Defer(Action operation) => _operationsQueue.Enqueue(operation);

    protected void DropDeferred() => _operationsQueue.Clear();

    private static T? ModuleOf(IAdvertisingService service) => service.SupportedAdsModules.OfType<T>().FirstOrDefault();

    private void AddService(IInitializable initialized, InitializationStatus status)
    {
        if (status != InitializationStatus.Success || initialized is not IAdvertisingService service)
            return;

        service.OnServiceInitialized -= AddService;
        if (ModuleOf(service) is not { } module)
        {
            Ostrel.Logger.LogError($"There is no supported ads implementor modules for {typeof(T).Name}");
            return;
        }

        advertisingServiceInfos.Add(new AdvertisingServiceInfo<T>(service, module));
        RunDeferred();

        // A service starts its modules only after this report, so what deferred itself again gets one more turn then.
        if (_operationsQueue.Count > 0)
            MainThread.Post(RunDeferred);
    }

    private void RunDeferred()
    {
        for (int left = _operationsQueue.Count; left > 0 && _operationsQueue.TryDequeue(out Action? operation); left--)
            operation();
    }
}

/// <summary>A service that has come up, and its module for a controller's kind of ad.</summary>
public sealed record AdvertisingServiceInfo<T>(IAdvertisingService advertisingService, T controlledElement);
