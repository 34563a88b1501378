namespace Core.Systems.InteractableSystem;

/// <summary>The missile of a <see cref="JavelinWeapon"/>. A behaviour graph steers it up, across and down.</summary>
public sealed class JavelinProjectile : HomingProjectile
{
    public override string Name => "JAVELIN PROJECTILE";
}
