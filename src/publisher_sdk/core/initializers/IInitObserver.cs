namespace OstrelSDK.Module.Core;

/// <summary>Times the start-up of the SDK, its modules and their services. All times are real seconds.</summary>
public interface IInitObserver
{
    event Action<IOstrelInitInfo>? OnInitDataReady;

    /// <summary>The time since <see cref="InitStarted"/>.</summary>
    float CurrentTime { get; }

    float InitStarted();

    float InitCompleted();

    float SetModuleUnitInitTime(ModuleType moduleType, string name, float startTime, bool isUserDependent);

    float SetModuleInitTime(ModuleType moduleType, float startTime);

    void SubscribeToInitializer(IInitializable? initializable, ModuleType moduleType, string serviceName);
}
