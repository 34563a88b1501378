namespace Game.WeaponSystem;

using Tarnwick.Engine.Physics;

/// <summary>Where a blow landed. The normal points out of the struck collider.</summary>
public sealed record HitData(Vector3 Point, Vector3 Normal, Collider? Collider)
{
    /// <summary>The body that was struck, unless it was scenery.</summary>
    public Body? Body => Collider.IfAlive()?.Body;
}
