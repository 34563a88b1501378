/*
 * Maps each service type to one binding and each installer type to one installer. Bind only
 * registers the type; the caller then picks a strategy on the returned binding, which reports back
 * here so that a waiting subscriber can be called. Instant installers run inside AddInstaller, the
 * others when ProcessInstallers is called.
 */
namespace OstrelSDK.Module.Core;
/// <summary>Holds the SDK's bindings and installers, both in the order in which they came. Main thread only.</summary>
public sealed class ServiceLocator : IServiceLocator, IBindListener, IDisposable
{
    private readonly OrderedDictionary<Type, IBindInfo> _dependencies = [];
    private readonly OrderedDictionary<Type, InstallerInfo> _serviceInstallers = [];
    private readonly Dictionary<Type, Delegate> _bindSubscribers = [];

    public IBindInfo<T>? Bind<T>() where T : class
    {
        var binding = new BindInfo<T>(this, this);
        if (_dependencies.TryAdd(typeof(T), binding))
            return binding;

        Ostrel.Logger.LogWarning($"{typeof(T).Name} is already binded! Skipped.");
        return null;
    }

    public bool UnBind<T>() where T : class => _dependencies.Remove(typeof(T));

    /// <summary>
    /// Looks up the exact type under which the service was bound; ResolveInterface also finds it by
    /// a base type or interface.
    /// </summary>
    public T? Resolve<T>() where T : class => _dependencies.GetValueOrDefault(typeof(T))?.Resolve<T>();

    /// <summary>
    /// ResolveMany is lazy, so the walk ends at the first match and later bindings are not
    /// resolved.
    /// </summary>
    public T? ResolveInterface<T>() where T : class => ResolveMany<T>().FirstOrDefault();

    // The bindings are copied first, because creating a service may bind more.
    public IEnumerable<T> ResolveMany<T>() where T : class =>
        _dependencies.Values.ToArray().Select(binding => binding.Resolve<T>()).OfType<T>();

    public void AddInstaller(IServiceInstaller? installer)
    {
        if (installer is null)
        {
            Ostrel.Logger.LogError("Installer cannot be null.");
            return;
        }

        var info = new InstallerInfo(installer);
        // Keyed by the runtime type, so a second installer of the same class is refused even if it
        // was built with other arguments.
        if (!_serviceInstallers.TryAdd(installer.GetType(), info))
            Ostrel.Logger.LogWarning($"Installer already added: {installer.GetType().Name}");
        else if (info.Priority == InstallerPriority.Instant)
            info.Install(this);
    }

    public bool RemoveInstaller<T>() where T : IServiceInstaller => _serviceInstallers.Remove(typeof(T));

    public void SubscribeToBind<T>(Action<IBindInfo<T>>? callback) where T : class
    {
        if (callback is null)
        {
            Ostrel.Logger.LogWarning("Callback cannot be null.");
            return;
        }

        if (_bindSubscribers.ContainsKey(typeof(T)))
            Ostrel.Logger.LogError($"Subscriber for type bind already added - overriding: {typeof(T).Name}");

        _bindSubscribers[typeof(T)] = callback;
    }

    /// <summary>Runs the waiting installers by priority. One that throws is logged, and the others still run.</summary>
    public void ProcessInstallers()
    {
        // The array is a snapshot, so installers may add others while it runs; those wait for the
        // next call unless they are Instant. The sort is stable: two Module installers run in the
        // order they were added, and both before a Service one.
        foreach (InstallerInfo info in _serviceInstallers.Values.Where(info => !info.IsInstalled).OrderBy(info => info.Priority).ToArray())
            Attempt.Run(() => info.Install(this), info.Installer.GetType().Name);
    }

    public void Dispose() => _dependencies.Clear();

    void IBindListener.OnResolveStrategyDefined<T>(IBindInfo<T> bindInfo)
    {
        // Removed before it is called, so the callback runs once and may subscribe again from
        // within. The cast holds because SubscribeToBind stores each callback under its own T.
        if (_bindSubscribers.Remove(typeof(T), out Delegate? callback))
            ((Action<IBindInfo<T>>)callback)(bindInfo);
    }
}
