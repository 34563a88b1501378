namespace OstrelSDK.Module.Analytics;

/// <summary>The engine's version.</summary>
public interface IEditorVersionInfo
{
    string EngineVersion { get; }
}
