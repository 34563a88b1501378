/// <summary>Names the target that has changed. Nothing sends it.</summary>
public sealed record AimTargetChangedEventArgs(IAimTarget? Sender);
