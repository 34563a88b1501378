namespace OstrelSDK.Module.Core;

/// <summary>A binding whose type is not known.</summary>
public interface IBindInfo
{
    TAsked? Resolve<TAsked>() where TAsked : class;
}

/// <summary>A binding, and the ways in which it can come by its object.</summary>
public interface IBindInfo<T> : IBindInfo where T : class
{
    IBindInfo<T> AsSingleton<TImpl>(bool lazyInitiate = true) where TImpl : T, new();

    IBindInfo<T> AsTransient<TImpl>() where TImpl : T, new();

    IBindInfo<T> FromMethod(Func<T?>? getter);

    IBindInfo<T> FromInstance(T? instance);

    IBindInfo<T> FromInstance(object? instance);

    T? Resolve();
}
