namespace OstrelSDK.Module.Core;

/// <summary>One module's share of the start-up.</summary>
public interface IModuleInitializer
{
    bool IsInitialized { get; }

    ModuleType Module { get; }

    /// <summary>The next module starts only when this routine has ended.</summary>
    IEnumerator<Wait> Initialize();

    /// <summary>For work that needs every module to be up.</summary>
    void PostInitialize();
}
