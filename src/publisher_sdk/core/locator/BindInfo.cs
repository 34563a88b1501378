/*
 * Joins a service type to the strategy that supplies its object. The As and From methods hand a
 * strategy to Use, which stores it and then tells the listener. Resolving goes through the stored
 * strategy and gives null before one is chosen.
 */
namespace OstrelSDK.Module.Core;

/// <summary>One entry of the locator.</summary>
internal sealed class BindInfo<T>(IServiceLocator serviceLocator, IBindListener bindListener) : IBindInfo<T> where T : class
{
    private readonly IServiceLocator _serviceLocator = serviceLocator;
    private readonly IBindListener _bindListener = bindListener;
    private IResolveStrategy<T>? _resolveStrategy;

    public IBindInfo<T> AsSingleton<TImpl>(bool lazyInitiate = true) where TImpl : T, new()
    {
        var strategy = new SingletonResolveStrategy<TImpl, T>();
        // Creates the object before Use stores the strategy, so subscribers are told only once it
        // exists.
        if (!lazyInitiate)
            strategy.Resolve(_serviceLocator);

        return Use(strategy);
    }

    public IBindInfo<T> AsTransient<TImpl>() where TImpl : T, new() => Use(new TransientResolveStrategy<TImpl, T>());

    public IBindInfo<T> FromMethod(Func<T?>? getter) => Use(new MethodResolveStrategy<T>(getter));

    public IBindInfo<T> FromInstance(T? instance) => Use(new InstanceResolveStrategy<T>(instance));

    /// <summary>
    /// An object that is not a T becomes null here, and the binding then resolves to null.
    /// </summary>
    public IBindInfo<T> FromInstance(object? instance) => FromInstance(instance as T);

    public T? Resolve() => _resolveStrategy?.Resolve(_serviceLocator);

    /// <summary>
    /// The bound type is tested first, so a search for another type does not create this service.
    /// </summary>
    public TAsked? Resolve<TAsked>() where TAsked : class => typeof(T).IsAssignableTo(typeof(TAsked)) ? Resolve() as TAsked : null;

    private BindInfo<T> Use(IResolveStrategy<T> strategy)
    {
        _resolveStrategy = strategy;
        _bindListener.OnResolveStrategyDefined(this);
        return this;
    }
}

/// <summary>Is told when a binding learns how to resolve.</summary>
internal interface IBindListener
{
    void OnResolveStrategyDefined<T>(IBindInfo<T> bindInfo) where T : class;
}
