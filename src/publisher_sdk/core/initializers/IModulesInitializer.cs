namespace OstrelSDK.Module.Core;

/// <summary>Initialises the registered modules one after another.</summary>
public interface IModulesInitializer
{
    event Action<ModuleType>? OnModuleInitialized;

    event Action<float>? ModuleInitializationProgress;

    bool AddInitializer(IModuleInitializer? initializer);

    IEnumerator<Wait> InitializeAllModules();

    bool IsModuleInitialized(ModuleType module);
}
