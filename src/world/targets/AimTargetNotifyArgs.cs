/// <summary>What a target is told about.</summary>
public enum AimTargetNotifyType { None, Locked, Unlocked }

/// <summary>Tells a target that another has locked on to it, or let it go. Nothing sends one.</summary>
public sealed record AimTargetNotifyArgs(IAimTarget? Sender, AimTargetNotifyType Type);

/// <summary>A target's answer to being told.</summary>
public readonly record struct AimTargetNotifyResult
{
    public static AimTargetNotifyResult MakeEmpty() => default;
}
