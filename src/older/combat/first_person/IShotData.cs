using Tarnwick.Engine.Physics;

/// <summary>One shot of a <see cref="global::Firearm"/>.</summary>
public interface IShotData
{
    Firearm Firearm { get; }
}

/// <summary>A projectile has been launched.</summary>
public sealed record ProjectileShot(Firearm Firearm, SceneObject Projectile, Vector3 Direction) : IShotData;

/// <summary>A bullet has been cast. A miss has no hits.</summary>
public readonly record struct FirearmRaycastShot(Firearm Firearm, RayHit[] RaycastHits, Vector3 Direction) : IShotData;
