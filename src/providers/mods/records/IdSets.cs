/*
 * Adds or removes an id by a flag, so repeating a call changes nothing.
 */
namespace Tarnwick.Providers.Mods;

/// <summary>Sets of ids as switches.</summary>
internal static class IdSets
{
    public static void SetHolds(this HashSet<long> ids, long id, bool holds)
    {
        if (holds)
            ids.Add(id);
        else
            ids.Remove(id);
    }
}
