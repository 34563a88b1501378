namespace Core.Systems.InteractableSystem;

using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>
/// The component on the root of every entity: its identity, and the handles by which the game moves, hides and removes it.
/// </summary>
public partial class InteractableObject : Component, IInteractable, IAimTarget
{
    private const float NoSizeSquared = 1e-10f;

    [Authored] internal List<SceneObject> _destroyWithSelf = [];
    [Authored] internal Body? _coreRigidbody;

    private bool _coreRigidbodyIsSearched;
    private bool _isDestructionPending;
    private bool _isDestroyed;

    /// <summary>Raised once, just before the scene object is destroyed.</summary>
    public event Action<InteractableObject>? Destroyed;

    /// <summary>The entity's own transform, unless the template names another.</summary>
    [field: Authored]
    public Transform Root { get => field ?? Transform; set; }

    /// <summary>The id of the descriptor that the entity was made from. Without one it is not saved.</summary>
    public string ResourceID { get; set; } = "";

    public List<CollidersContainer> CollidersContainers { get; set; } = [];

    public List<MeshRenderersContainer> MeshRenderersContainers { get; set; } = [];

    /// <summary>
    /// What the renderers covered at the last <see cref="CalculateBounds"/>: for most entities, in their template at the origin.
    /// </summary>
    public Bounds Bounds { get; set; }

    public bool AimTargetIsIgnored { get; set; }

    /// <summary>Keeps the player from taking control.</summary>
    public bool BlockControl { get; set; }

    public PointConnectable? PointConnectable { get; set; }

    public bool IsIndestructible { get; set; }

    public bool IsFreezed { get; private set; }

    public bool IsUnsavable { get; set; }

    public bool CanBeFreezed => true;

    /// <summary>The main body. It is looked for only once, so one that is added later is not found.</summary>
    public virtual Body? Rigidbody
    {
        get
        {
            if (!_coreRigidbodyIsSearched && !_coreRigidbody.IsAlive())
                _coreRigidbody = GetInChildren<Body>();

            _coreRigidbodyIsSearched = true;
            return _coreRigidbody.IfAlive();
        }
    }

    public List<Body> Rigidbodies => Rigidbody is { } body ? [body] : [];

    /// <summary>The renderers of all containers, in order.</summary>
    public IEnumerable<Visual> Renderers =>
        MeshRenderersContainers.SelectMany(container => container.Renderers).Where(renderer => renderer.IsAlive());

    public void Init(string resourceID) => ResourceID = resourceID;

    public void SetFreeze(bool isFreezed)
    {
        IsFreezed = isFreezed;
        Rigidbody?.IsKinematic = isFreezed;
    }

    public void Freeze() => SetFreeze(true);

    public void Unfreeze() => SetFreeze(false);

    public void IgnoreOtherInteractable(InteractableObject other) =>
        CollidersContainer.IgnoreBetween(CollidersContainers, other.CollidersContainers);

    public void FindContainers()
    {
        CollidersContainers = GetAllInChildren<CollidersContainer>();
        MeshRenderersContainers = GetAllInChildren<MeshRenderersContainer>();
        Root = Transform;
        CalculateBounds();
    }

    public void CalculateBounds()
    {
        var box = new Bounds(Transform.Position, Vector3.Zero);
        foreach (Visual renderer in Renderers)
            box = box.Size.LengthSquared() < NoSizeSquared ? renderer.WorldBounds : box.Including(renderer.WorldBounds);
        Bounds = box;
    }

    /// <summary>Deactivates the renderers' objects, with whatever else is on them.</summary>
    public void Hide() => SetRenderersActive(false);

    public void Show() => SetRenderersActive(true);

    public virtual void Activate() => SceneObject.SetActive(true);

    public virtual void Deactivate() => SceneObject.SetActive(false);

    /// <summary>Destroys the entity at once, or after so many seconds of game time. Of several delays the first stands.</summary>
    public virtual void DestroySelf(float time = 0f)
    {
        if (time == 0f)
        {
            DestroyEntity();
        }
        else if (!_isDestructionPending)
        {
            _isDestructionPending = true;
            StartRoutine(DestroyAfter(time));
        }
    }

    public virtual AimTargetPosition MakePosition(AimTargetMakePositionArgs args) => AimTargetPosition.From(Transform.Position);

    public virtual AimTargetStatus MakeStatus(AimTargetMakeStatusArgs args) =>
        AimTargetStatus.Make(AimTargetTag.Prop).WithIsFunctional(!AimTargetIsIgnored);

    private void SetRenderersActive(bool active)
    {
        foreach (Visual renderer in Renderers)
            renderer.SceneObject.SetActive(active);
    }

    private IEnumerator<Wait> DestroyAfter(float time)
    {
        Log.Info($"Destroying <color=yellow>{SceneObject.Name}</color> initiated. Time: <color=yellow>{time}</color>");
        yield return Wait.Seconds(time);
        DestroyEntity();
    }

    private void DestroyEntity()
    {
        // The object lingers until the frame ends, and a second blow in that frame must not announce it again.
        if (_isDestroyed)
            return;

        _isDestroyed = true;
        foreach (SceneObject companion in _destroyWithSelf)
            companion.IfAlive()?.Destroy();

        Destroyed?.Invoke(this);
        Log.Info($"Destroyed <color=yellow>{SceneObject.Name}</color>");
        SceneObject.Destroy();
    }
}
