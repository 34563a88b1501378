/// <summary>Tests on sets of target tags.</summary>
public static class AimTargetTagUtility
{
    public static bool HasAny(this AimTargetTag tags, AimTargetTag wanted) => (tags & wanted) != 0;

    /// <summary>
    /// True when nothing is wanted, unlike HasAny.
    /// </summary>
    public static bool HasAll(this AimTargetTag tags, AimTargetTag wanted) => (wanted & ~tags) == 0;

    /// <summary>
    /// A ban outweighs a permission, and a target without tags never matches, even when All is
    /// allowed.
    /// </summary>
    public static bool Match(this AimTargetTag tags, AimTargetTag allowedTags, AimTargetTag bannedTags) =>
        tags.HasAny(allowedTags) && !tags.HasAny(bannedTags);
}
