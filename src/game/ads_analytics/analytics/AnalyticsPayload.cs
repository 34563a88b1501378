/*
 * Walks the tree depth first: Fill takes the siblings, and Add takes one node and calls Fill again
 * for an object's children. The first fault stops the walk and travels back up as the result,
 * leaving the target partly filled, so a caller must discard it then.
 */
namespace CodeBase.Infrastructure.Services;

/// <summary>Turns a parameter tree into the nested map that the back end takes.</summary>
internal static class AnalyticsPayload
{
    private const int AppMetricaMaxObjectDepth = 5;

    /// <returns>Why the tree cannot be sent, or null when it can.</returns>
    public static string? Fill(Dictionary<string, object?> target, IReadOnlyList<AnalyticsEventParam> parameters, int depth = 1)
    {
        foreach (AnalyticsEventParam parameter in parameters)
        {
            if (Add(target, parameter, depth) is { } fault)
                return fault;
        }

        return null;
    }

    private static string? Add(Dictionary<string, object?> target, AnalyticsEventParam parameter, int depth)
    {
        string key = parameter.Key;
        if (string.IsNullOrWhiteSpace(key))
            return $"Encountered empty key at depth {depth}";

        // Keys must be unique among siblings only, as each object has its own map.
        if (target.ContainsKey(key))
            return $"Duplicate key '{key}' at depth {depth}";

        if (parameter.IsObject)
        {
            // Depth counts from 1: a chain of four keys passes, while a fifth, an object even
            // without children, is refused. A plain value at depth 5 is allowed.
            if (depth >= AppMetricaMaxObjectDepth)
                return $"Key '{key}' exceeds AppMetrica depth limit of {AppMetricaMaxObjectDepth}";

            Dictionary<string, object?> nested = [];
            target[key] = nested;
            return Fill(nested, parameter.Children, depth + 1);
        }

        if (parameter.Value is not (string or int or long or float or double or bool))
            return $"Unsupported value type '{parameter.Value?.GetType().Name ?? "null"}' for key '{key}'";

        target[key] = parameter.Value;
        return null;
    }
}
