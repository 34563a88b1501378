namespace CodeBase.Infrastructure.Services;

/// <summary>One node of an event's parameter tree: a leaf with a value, or an object with any number of children.</summary>
public readonly struct AnalyticsEventParam
{
    private readonly AnalyticsEventParam[]? _children;

    public AnalyticsEventParam(string key, object? value) => (Key, Value) = (key, value);

    public AnalyticsEventParam(string key, params AnalyticsEventParam[]? children) => (Key, _children, IsObject) = (key, children, true);

    public string Key { get; }

    public object? Value { get; }

    public bool IsObject { get; }

    public IReadOnlyList<AnalyticsEventParam> Children => _children ?? [];

    public static AnalyticsEventParam P(string key, object? value) => new(key, value);

    public static AnalyticsEventParam P(string key) => new(key, children: []);

    public static AnalyticsEventParam P(string key, AnalyticsEventParam child) => new(key, children: [child]);

    public static AnalyticsEventParam P(string key, params AnalyticsEventParam[] children) => new(key, children);

    /// <summary>Each key is the only child of the one before it. Most events have this shape.</summary>
    public static AnalyticsEventParam Chain(params ReadOnlySpan<string> keys) =>
        keys.Length == 1 ? P(keys[0]) : P(keys[0], Chain(keys[1..]));
}
