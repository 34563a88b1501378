using Core.Systems.InteractableSystem;

/// <summary>An entity that is a part of a vehicle.</summary>
public class VehicleModule : InteractableObject;
