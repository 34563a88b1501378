/// <summary>The icon on the fire button for the gun in hand.</summary>
public enum UIShotButtonViewType { Bullets, PhysicalRay, Arrow, Electrical, Pin, Rocket, Subgun, LightCannon, Bomb }
