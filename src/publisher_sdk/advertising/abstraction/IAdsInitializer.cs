namespace OstrelSDK.Module.Advertising.Abstraction;

/// <summary>A module that its service starts once the provider is up.</summary>
public interface IAdsInitializer
{
    void Initialize();
}
