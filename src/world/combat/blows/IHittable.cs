namespace Game.WeaponSystem;

using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Something to hit with: a bat, a saw, a propeller.</summary>
public interface IHittable
{
    event Action<HitData>? Hitted;

    Body Rigidbody { get; }

    /// <summary>Strikes what is in reach, and answers whether there was anything.</summary>
    bool Hit(CollidersContainer? ignored);
}
