namespace OstrelSDK.Module.Core;

/// <summary>The SDK's own small container. An unbound type resolves to null, without an error.</summary>
public interface IServiceLocator
{
    /// <returns>Null when the type is bound already, so chain with <c>?.</c>.</returns>
    IBindInfo<T>? Bind<T>() where T : class;

    bool UnBind<T>() where T : class;

    T? Resolve<T>() where T : class;

    /// <summary>The first service that is a <typeparamref name="T"/>, whatever type it was bound under.</summary>
    T? ResolveInterface<T>() where T : class;

    /// <summary>Every service that is a <typeparamref name="T"/>, in binding order, each resolved as it is reached.</summary>
    IEnumerable<T> ResolveMany<T>() where T : class;

    void AddInstaller(IServiceInstaller? installer);

    bool RemoveInstaller<T>() where T : IServiceInstaller;

    /// <summary>Calls back once, the next time a binding of the type is given its strategy.</summary>
    void SubscribeToBind<T>(Action<IBindInfo<T>>? callback) where T : class;
}
