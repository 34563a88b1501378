namespace Game.WeaponSystem;

using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Lets a loose limb be swung like a weapon, though it is too soft to strike anything. It is on no template.</summary>
public sealed class Limb : Capability, IHittable
{
    public event Action<HitData>? Hitted { add { } remove { } }

    public override string Name => "";

    public Body Rigidbody => Interactable.Root.Require<Body>();

    public bool Hit(CollidersContainer? ignored) => false;
}
