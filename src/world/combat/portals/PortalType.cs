namespace Core.Systems.InteractableSystem.PortalGun;

/// <summary>The two ends of a pair of portals.</summary>
public enum PortalType { Blue, Yellow }
