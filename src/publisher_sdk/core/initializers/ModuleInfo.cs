namespace OstrelSDK.Module.Core;

/// <summary>How long one module took to start, and its timed steps.</summary>
public sealed class ModuleInfo(string name)
{
    public string Name { get; } = name;

    public float InitTime { get; set; }

    public List<TimeRecord> Records { get; } = [];

    /// <summary>The part of the time that was spent waiting for the player.</summary>
    public float UserDependentTime => Records.Where(record => record.IsUserDependent).Sum(record => record.Time);
}

/// <summary>One timed step of a module's start.</summary>
public readonly record struct TimeRecord(bool IsUserDependent, string Name, float Time);
