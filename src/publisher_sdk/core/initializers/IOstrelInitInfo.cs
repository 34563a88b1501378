namespace OstrelSDK.Module.Core;

/// <summary>The record of a finished start-up.</summary>
public interface IOstrelInitInfo
{
    /// <summary>How long the application had run when the SDK began.</summary>
    float TimeSinceStartup { get; }

    float InitTime { get; }

    IReadOnlyDictionary<ModuleType, ModuleInfo> ModuleInfos { get; }
}

/// <summary>The start-up record as the observer hands it out.</summary>
public sealed record OstrelInitInfo(float TimeSinceStartup, float InitTime, IReadOnlyDictionary<ModuleType, ModuleInfo> ModuleInfos)
    : IOstrelInitInfo;
