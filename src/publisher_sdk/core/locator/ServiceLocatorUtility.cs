namespace OstrelSDK.Module.Core;

/// <summary>Shorthands over the locator.</summary>
public static class ServiceLocatorUtility
{
    public static IModulesInitializer? ModulesInitializer(this IServiceLocator locator) => locator.Resolve<IModulesInitializer>();

    /// <summary>Resolves a service without which the caller cannot work.</summary>
    public static T Require<T>(this IServiceLocator locator) where T : class =>
        locator.Resolve<T>() ?? throw new InvalidOperationException($"{typeof(T).Name} is not bound.");
}
