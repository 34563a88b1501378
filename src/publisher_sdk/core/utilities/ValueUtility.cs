/*
 * Rounds numbers, writes values as culture-independent text, copies pairs into dictionaries and
 * lists a type's constants. ToStringInvariant rounds through RoundToDecimal before it formats, and
 * ToDictionary is Add on an empty map with overwriting on. No state is kept here, but Add changes
 * the dictionary it is given and returns that same one.
 */
namespace OstrelSDK.Module.Core;

using System.Globalization;
using System.Reflection;

/// <summary>Rounding, invariant text and small operations on maps.</summary>
public static class ValueUtility
{
    public static float RoundToDecimal(this float value, int decimals) => RoundToDecimal((double)value, decimals);

    /// <summary>
    /// Halves go to the even neighbour: with 0 decimals, 2.5 becomes 2 and 3.5 becomes 4.
    /// Math.Round throws for decimals outside 0 to 15.
    /// </summary>
    public static float RoundToDecimal(this double value, int decimals) => (float)Math.Round(value, decimals, MidpointRounding.ToEven);

    public static string ToStringInvariant(this float value, int decimals, bool round = true)
    {
        // With 2 decimals the format is "0.00", so 1.5 prints as "1.50".
        string format = decimals < 1 ? "0" : "0." + new string('0', decimals);
        // A negative count is raised to 0 because Math.Round would throw on it.
        return (round ? value.RoundToDecimal(Math.Max(0, decimals)) : value).ToString(format, CultureInfo.InvariantCulture);
    }

    /// <summary>Any value as invariant text; nothing is the empty text.</summary>
    public static string TextOf(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    public static Dictionary<TKey, TValue> Add<TKey, TValue>(
        Dictionary<TKey, TValue> destination, IEnumerable<KeyValuePair<TKey, TValue>>? addition, bool overwrite) where TKey : notnull
    {
        foreach ((TKey key, TValue value) in addition ?? [])
        {
            if (overwrite || !destination.ContainsKey(key))
                destination[key] = value;
        }

        return destination;
    }

    /// <summary>Of two pairs with one key, the later wins.</summary>
    public static Dictionary<TKey, TValue> ToDictionary<TKey, TValue>(IEnumerable<KeyValuePair<TKey, TValue>> pairs) where TKey : notnull =>
        Add([], pairs, overwrite: true);

    public static SortedDictionary<TKey, TValue> ToSortedDictionary<TKey, TValue>(
        IEnumerable<KeyValuePair<TKey, TValue>> pairs, IComparer<TKey>? comparer) where TKey : notnull
    {
        var sorted = new SortedDictionary<TKey, TValue>(comparer);
        // The indexer lets the later of two keys that the comparer holds equal win, where the
        // sorted map's own Add would throw.
        foreach ((TKey key, TValue value) in pairs)
            sorted[key] = value;

        return sorted;
    }

    /// <summary>
    /// IsLiteral keeps const fields and drops static readonly ones; OfType then drops constants of
    /// other types.
    /// </summary>
    public static List<T> GetAllConstants<T>(Type type) =>
        [.. type.GetFields(BindingFlags.Public | BindingFlags.Static).Where(f => f.IsLiteral).Select(f => f.GetValue(null)).OfType<T>()];
}
