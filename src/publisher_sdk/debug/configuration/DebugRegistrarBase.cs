namespace OstrelSDK.Module.Debug.Configuration;

/// <summary>Base of the classes that put entries into the panel. Nothing derives from it.</summary>
public abstract class DebugRegistrarBase
{
    protected static OstrelDebugConsole Debug => OstrelDebugConsole.Instance;

    protected Func<bool> IsActive { get; set; } = () => true;

    protected Func<bool> IsUpdateNeeded { get; set; } = () => false;
}
