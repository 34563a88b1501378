namespace OstrelSDK.Module.Core;

/// <summary>Says once how a start ended.</summary>
public interface IInitializationResultNotifier
{
    event Action<InitializationStatus>? OnInitialized;
}
