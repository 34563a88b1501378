public static class ListExtensions
{
    /// <returns>Whether the item was added.</returns>
    public static bool AddIfNotNull<T>(this List<T> list, T? item) where T : class
    {
        if (item is not null)
            list.Add(item);
        return item is not null;
    }

    public static T Random<T>(this IReadOnlyList<T> list) => Chance.Pick(list);

    /// <summary>From the last item to the first, so that the caller may remove the one it is at.</summary>
    public static IEnumerable<(int Index, T Item)> FromBackWithIndex<T>(this IReadOnlyList<T> list)
    {
        for (int i = list.Count - 1; i >= 0; i--)
            yield return (i, list[i]);
    }
}
