namespace OstrelSDK.Module.Core;

/// <summary>Lets an object made by the locator take its dependencies right after its creation.</summary>
public interface IResolvable
{
    void ResolveDependencies(IServiceLocator serviceLocator);
}
