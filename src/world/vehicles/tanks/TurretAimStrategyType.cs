/// <summary>In which order a mounted gun swings round and rises.</summary>
public enum TurretAimStrategyType { AimBothAtSameTime, AimHorizontalThenVertical }
