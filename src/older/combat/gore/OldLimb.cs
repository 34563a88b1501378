/*
 * Counts down how firmly a limb is attached and swaps it for stumps and debris when the count
 * falls below 1. ReduceAttach wears the limb and calls Detach, which can also be called directly
 * and does the swap. Paint, deformation, damage and beginning contacts change nothing here; they
 * are passed on as events for others to act on.
 */
namespace Game.DismembermentSystem;

using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>A limb that is worn loose by degrees. When it goes, it vanishes from the body and leaves debris in its place.</summary>
public sealed class OldLimb : Component, IDeformable, IDetachable, IPirceable, IPaintable, ICollisionEventsProvider, IDamageable
{
    [Authored] internal Transform _visualRoot = null!;
    [Authored] internal SceneObject[] _detachedLimbVisualObjects = [];
    [Authored] internal Body[] _deactivateRigidbodyWhenDetach = [];

    /// <summary>The templates of the debris.</summary>
    [Authored] internal InteractableObject[] _interactiveObjects = [];
    [Authored] internal bool _detachBlocked;
    [Authored] internal int _attachAmount;
    [Authored] internal BodyPart _bodyPart;
    [Authored] internal Callback _doWhenDetach = new();

    private readonly List<IPiercer> _attachedPiercers = [];
    /// <summary>
    /// Filled from _attachAmount on enabling; below 1, ReduceAttach has no effect.
    /// </summary>
    private int _curentAttachAmount;

    public event Action<Contact, ICollisionEnter>? CollisionEnter;

    public event Action<Contact, ICollisionExit>? CollisionExit { add { } remove { } }

    public event Action<IDeformable, DeformingData>? DeformSignal;

    /// <summary>Raised once <see cref="Detached"/> is true.</summary>
    public event Action<IDetachable, DetachType>? DetachSignal;

    public event Action<PaintData, IPaintable>? PaintSignal;

    public event Action<Damage, IDamageable>? DamageTaken;

    public Transform VisualRoot => _visualRoot;

    public Transform PhysicsRoot => Transform;

    public Body PhysicalBone => Require<Body>();

    public Transform PierceParent => Transform;

    public BodyPart BodyPart => _bodyPart;

    public bool Detached { get; private set; }

    public IReadOnlyList<IPiercer> AttachedPiercers => _attachedPiercers;

    bool ICollisionEventsProvider.IsColliding => throw new NotSupportedException("A limb does not keep track of what touches it.");

    /// <summary>
    /// An amount of 5 reduced by 2 at a time goes to 3, 1 and then -1, so the third call detaches.
    /// A limb that starts at 0 is not worn at all and goes only through Detach.
    /// </summary>
    public void ReduceAttach(int reduceValue, DetachType detachType)
    {
        if (_curentAttachAmount < 1)
            return;

        _curentAttachAmount -= reduceValue;
        if (_curentAttachAmount < 1)
            Detach(detachType);
    }

    public void Detach(DetachType detachType)
    {
        if (_detachBlocked)
            return;

        // A direct call to Detach skips the countdown, so the count is cleared here to keep later
        // wear from detaching the limb again.
        _curentAttachAmount = 0;
        foreach (SceneObject stump in _detachedLimbVisualObjects)
            stump.SetActive(true);

        foreach (Body body in _deactivateRigidbodyWhenDetach)
            body.DetectsCollisions = false;

        SpawnObjectsWhenDetach();
        _visualRoot.LocalScale = Dismemberment.Collapsed;
        _doWhenDetach.Invoke();
        Detached = true;
        DetachSignal?.Invoke(this, detachType);
    }

    public void SpawnObjectsWhenDetach() => StartRoutine(DropDebris());

    public void Deform(DeformingData deformingData) => DeformSignal?.Invoke(this, deformingData);

    public void Paint(PaintData paintData) => PaintSignal?.Invoke(paintData, this);

    public void TakeDamage(Damage damage) => DamageTaken?.Invoke(damage, this);

    public void AddPiercer(IPiercer piercer) => _attachedPiercers.Add(piercer);

    public void UnpierceAll()
    {
        // What has stuck in a limb stays there.
    }

    protected override void WhenEnabled() => _curentAttachAmount = _attachAmount;

    protected override void WhenContactBegins(Contact contact) => CollisionEnter?.Invoke(contact, this);

    private IEnumerator<Wait> DropDebris()
    {
        // The wait lets Detach run to its end, listeners included, before debris appears.
        yield return Wait.PhysicsStep;
        // The root's pose is read after the wait, so debris follows a limb that has moved
        // meanwhile, and the collapsed scale is not handed on.
        foreach (InteractableObject debris in _interactiveObjects)
            debris.Instantiate(_visualRoot.Position, _visualRoot.Rotation).SceneObject.SetActive(true);
    }
}
