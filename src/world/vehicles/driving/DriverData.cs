namespace Core.Systems.InteractableSystem;

/// <summary>Who drives a vehicle.</summary>
public sealed record DriverData(Humanoid Humanoid);
