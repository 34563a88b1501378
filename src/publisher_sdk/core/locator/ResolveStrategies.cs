namespace OstrelSDK.Module.Core;

/// <summary>How a binding comes by its object. Disposing drops what it holds.</summary>
internal interface IResolveStrategy<out T> : IDisposable where T : class
{
    T? Resolve(IServiceLocator serviceLocator);
}

/// <summary>Answers a given object.</summary>
internal sealed class InstanceResolveStrategy<T>(T? instance) : IResolveStrategy<T> where T : class
{
    private T? _instance = instance;

    public T? Resolve(IServiceLocator serviceLocator) => _instance;

    public void Dispose() => _instance = null;
}

/// <summary>Asks a function every time.</summary>
internal sealed class MethodResolveStrategy<T>(Func<T?>? getter) : IResolveStrategy<T> where T : class
{
    private Func<T?>? _getter = getter;

    public T? Resolve(IServiceLocator serviceLocator) => _getter?.Invoke();

    public void Dispose() => _getter = null;
}

/// <summary>Makes one object on first use and keeps it.</summary>
internal sealed class SingletonResolveStrategy<TImpl, T> : IResolveStrategy<T> where TImpl : T, new() where T : class
{
    private T? _singleton;
    private bool _isInitialised;

    public T? Resolve(IServiceLocator serviceLocator)
    {
        if (_isInitialised)
            return _singleton;

        // Kept before it takes its dependencies, so that two services can depend on each other.
        _singleton = new TImpl();
        _isInitialised = true;
        (_singleton as IResolvable)?.ResolveDependencies(serviceLocator);
        return _singleton;
    }

    public void Dispose() => _singleton = null;
}

/// <summary>Makes a new object every time.</summary>
internal sealed class TransientResolveStrategy<TImpl, T> : IResolveStrategy<T> where TImpl : T, new() where T : class
{
    public T Resolve(IServiceLocator serviceLocator)
    {
        T created = new TImpl();
        (created as IResolvable)?.ResolveDependencies(serviceLocator);
        return created;
    }

    public void Dispose()
    {
    }
}
