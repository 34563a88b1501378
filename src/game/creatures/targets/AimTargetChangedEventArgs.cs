/// <summary>Names the target that has changed.</summary>
public sealed record AimTargetChangedEventArgs(IAimTarget? Sender);
