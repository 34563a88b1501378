namespace OstrelSDK.Module.Debug.DebugCore;

/// <summary>Marks the object that carries the floating widget.</summary>
public sealed class DebugEntry : Component;
