namespace OstrelSDK.Module.Core;

using System.Collections.ObjectModel;
using System.Collections.Specialized;

/// <summary>Starts a group of services, one a frame, and reports once all of them have answered or run out of time.</summary>
public abstract class ServicesInitializer : IInitializationResultNotifier
{
    /// <summary>Real seconds after which a silent service counts as failed. A later success still makes it available.</summary>
    public const float ReportTimeout = 10f;

    private readonly ObservableCollection<IInitializable> _availableServices = [];
    private readonly List<IInitializable> _initializingServices = [];
    private bool _isAnyServiceInitializationFailed;

    protected ServicesInitializer() => _availableServices.CollectionChanged += AvailableServicesOnCollectionChanged;

    public event Action<InitializationStatus>? OnInitialized;

    public bool IsInitialized { get; private set; }

    /// <summary>Keeps a map of services by their class in step with a change of the available ones.</summary>
    protected static void Mirror<TService>(
        NotifyCollectionChangedEventArgs change, Dictionary<Type, TService> services) where TService : class
    {
        foreach (TService removed in change.OldItems?.OfType<TService>() ?? [])
            services.Remove(removed.GetType());

        foreach (TService added in change.NewItems?.OfType<TService>() ?? [])
            services.TryAdd(added.GetType(), added);
    }

    protected IEnumerator<Wait> Initialize(IReadOnlyCollection<IInitializable> services, bool isTrackingEnabled)
    {
        if (services.Count == 0)
        {
            Finish(InitializationStatus.None);
            yield break;
        }

        _initializingServices.AddRange(services.Distinct());
        IInitializable[] ordered = _initializingServices.OrderByDescending(service => service.Priority)
            .ThenBy(service => service.GetType().Name, StringComparer.Ordinal)
            .ToArray();

        foreach (IInitializable service in ordered)
        {
            InitializeService(service, isTrackingEnabled);
            yield return Wait.NextFrame;
        }

        yield return Wait.For(RoutinesUtility.WaitWhile(ReportTimeout, () => !IsInitialized));
        foreach (IInitializable silent in _initializingServices.ToArray())
        {
            Ostrel.Logger.LogError($"Service {silent.GetType().FullName} did not report within {ReportTimeout} s");
            CountAsFailed(silent);
        }
    }

    protected virtual void AvailableServicesOnCollectionChanged(object? sender, NotifyCollectionChangedEventArgs change)
    {
    }

    protected virtual void BeforeInitializationCallback(InitializationStatus status)
    {
    }

    protected virtual void AfterInitializationCallback(InitializationStatus status)
    {
    }

    private void InitializeService(IInitializable service, bool isTrackingEnabled)
    {
        service.OnServiceInitialized += ServiceOnServiceInitialized;
        bool hasStarted = Attempt.Run(() => service.Initialize(isTrackingEnabled), $"Starting {service.GetType().Name}");
        if (!hasStarted && _initializingServices.Contains(service))
            CountAsFailed(service);
    }

    private void CountAsFailed(IInitializable service)
    {
        // Reported in the service's name where possible, so that its other listeners learn of it too.
        if (service is AbstractInitializable reporter)
            Attempt.Run(() => reporter.InvokeOnServiceInitialized(InitializationStatus.Failed), "Reporting a failed service");

        if (_initializingServices.Contains(service))
            ServiceOnServiceInitialized(service, InitializationStatus.Failed);
    }

    private void ServiceOnServiceInitialized(IInitializable service, InitializationStatus status)
    {
        if (status == InitializationStatus.Failed)
        {
            _isAnyServiceInitializationFailed = true;
            Ostrel.Logger.LogError($"Service {service.GetType().FullName} initialized with status {status}");
            _availableServices.Remove(service);
        }
        else if (status == InitializationStatus.Success && !_availableServices.Contains(service))
        {
            _availableServices.Add(service);
        }

        _initializingServices.Remove(service);
        if (_initializingServices.Count > 0 || IsInitialized)
            return;

        InitializationStatus groupStatus = _isAnyServiceInitializationFailed ? InitializationStatus.Failed : InitializationStatus.Success;
        Finish(groupStatus);
        AfterInitializationCallback(groupStatus);
    }

    private void Finish(InitializationStatus status)
    {
        Attempt.Run(() => BeforeInitializationCallback(status), $"Finishing {GetType().Name}");
        IsInitialized = true;
        OnInitialized?.Invoke(status);
    }
}
