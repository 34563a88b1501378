/// <summary>Decides by its tags and its state whether a target may be chosen.</summary>
public sealed class AimTargetFilter
{
    public AimTargetTag AllowedTags { get; set; } = AimTargetTag.All;

    public AimTargetTag BannedTags { get; set; }

    /// <summary>Turns away the dead, the exploded and the ignored.</summary>
    public bool IsFunctionalIsEnabled { get; set; } = true;

    /// <summary>Alone decides whether props are banned, whatever <see cref="BannedTags"/> said.</summary>
    public bool PropTagIsAllowed { get; set; }

    public bool Match(AimTargetFrame frame) => Match(frame.Target);

    public bool Match(IAimTarget? target)
    {
        if (!target.IsAlive())
            return false;

        AimTargetStatus status = target.MakeStatus();
        BannedTags = PropTagIsAllowed ? BannedTags & ~AimTargetTag.Prop : BannedTags | AimTargetTag.Prop;
        return status.Tags.Match(AllowedTags, BannedTags) && (status.IsFunctional || !IsFunctionalIsEnabled);
    }
}
