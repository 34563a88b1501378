namespace Core.Systems.InteractableSystem;

/// <summary>Whether a body turns to where it goes, or keeps facing one way.</summary>
public enum MovementMode { Directional, Strafing }
