/// <summary>A shooting target that stands still.</summary>
public sealed class StaticTarget : TargetTrap;
