/*
 * Puts entities of two unrelated class hierarchies behind one type, so that LocationLoader and
 * RuntimeLocationData need not tell them apart. Of picks the wrapper by the declared type of its
 * argument, and the wrapper reads the entity anew at each access instead of copying its state.
 * Equality is by reference: two wrappers of one entity are different keys, so code that looks for
 * an entity has to compare Entity.
 */
using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Engine.Physics;
using Capabilities = Game.InteractiveSystem;
using Entities = Core.Systems.InteractableSystem;

/// <summary>What saving and restoring need of an entity. An older location can hold entities of both generations.</summary>
public abstract class LocationObject(Component entity)
{
    /// <summary>
    /// Raised by the wrappers when their entity reports its own destruction. It passes the wrapper,
    /// which is the key that RuntimeLocationData needs for removal.
    /// </summary>
    public event Action<LocationObject>? Destroyed;

    public Component Entity { get; } = entity;

    public abstract Transform Root { get; }

    /// <summary>Where it has to be spawned so as to end up where it is now.</summary>
    public virtual Vector3 SpawnPosition => Root.Position;

    public abstract IReadOnlyList<Body> Bodies { get; }

    public abstract bool IsFreezed { get; }

    public abstract bool IsUnsavable { get; }

    public abstract bool IsHeld { get; }

    public abstract bool IsVehicle { get; }

    /// <summary>The entity at the wheel, if this is a vehicle and someone is.</summary>
    public abstract Component? Driver { get; }

    public static LocationObject Of(Entities.InteractableObject entity) => new Current(entity);

    public static LocationObject Of(Capabilities.InteractableObject entity) => new Older(entity);

    public abstract void Freeze();

    public override string ToString() => Entity.SceneObject.Name;

    private sealed class Current : LocationObject
    {
        private readonly Entities.InteractableObject _entity;

        public Current(Entities.InteractableObject entity)
            : base(entity)
        {
            _entity = entity;
            entity.Destroyed += _ => Destroyed?.Invoke(this);
        }

        public override Transform Root => _entity.Root;

        public override IReadOnlyList<Body> Bodies => _entity.Rigidbodies;

        public override bool IsFreezed => _entity.IsFreezed;

        public override bool IsUnsavable => _entity.IsUnsavable;

        /// <summary>
        /// An entity that cannot be grabbed fails the pattern and counts as not held.
        /// </summary>
        public override bool IsHeld => _entity is Entities.IGrabbable { IsGrabbed: true };

        public override bool IsVehicle => _entity is Vehicle;

        /// <summary>
        /// Null if the entity is no vehicle, has no driver data or has no humanoid in it.
        /// </summary>
        public override Component? Driver => (_entity as Vehicle)?.DriverData?.Humanoid;

        public override void Freeze() => _entity.Freeze();
    }

    private sealed class Older : LocationObject
    {
        private readonly Capabilities.InteractableObject _entity;

        public Older(Capabilities.InteractableObject entity)
            : base(entity)
        {
            _entity = entity;
            entity.Destroyed += _ => Destroyed?.Invoke(this);
        }

        public override Transform Root => _entity.Root;

        public override IReadOnlyList<Body> Bodies => _entity.Rigidbodies;

        public override bool IsFreezed => _entity.IsFreezed;

        /// <summary>
        /// A black hole is saved at its BasePosition and not where its root is now; without that
        /// capability the chain gives null and the root's position is used.
        /// </summary>
        public override Vector3 SpawnPosition => _entity.GetInteractive<BlackHole>()?.BasePosition ?? Root.Position;

        public override bool IsUnsavable => _entity.HasInteractive<IUnsaveable>();

        public override bool IsHeld => _entity.GetInteractive<Capabilities.IGrabbable>() is { IsGrabbed: true };

        public override bool IsVehicle => _entity.HasInteractive<IVehicle>();

        /// <summary>
        /// Climbs from the driver's component to the entity that owns it, because ids are
        /// registered for whole entities.
        /// </summary>
        public override Component? Driver =>
            _entity.GetInteractive<IVehicle>()?.CurrentDriver?.Driver.GetInParents<Capabilities.InteractableObject>();

        public override void Freeze() => _entity.Freeze();
    }
}
