/*
 * Drives the life of an entity through its list of capabilities. Enabling initialises each one
 * with this object and registers those that want frame or physics updates; disabling disposes them
 * and empties both update lists, so that the entity can be enabled again. Capabilities find each
 * other through GetInteractive, a linear search by type in which list order decides. Destroy stops
 * and disposes everything, announces the end and only then removes the scene object. Freezing
 * works on the listed bodies, apart from the capabilities.
 */
namespace Game.InteractiveSystem;

using System.Diagnostics.CodeAnalysis;
using Tarnwick.Engine.Physics;

/// <summary>The root of an entity made of capabilities. It initialises, updates, stops and disposes them in their authored order.</summary>
public sealed class InteractableObject : Component, IInteractable, IScalable
{
    /// <summary>
    /// Subsets of the capabilities in the same order, kept so that the type test is not repeated in
    /// every pass.
    /// </summary>
    private readonly List<IUpdateable> _updateables = [];
    private readonly List<IFixedUpdateable> _fixedUpdateables = [];

    public event Action<InteractableObject>? Destroyed;

    /// <summary>
    /// Falls back to this object's own transform while none is set.
    /// </summary>
    [field: Authored]
    public Transform Root { get => field ?? Transform; set; }

    /// <summary>
    /// The fallback is not stored: while none is set, each read looks for a body on this object
    /// again.
    /// </summary>
    [field: Authored]
    public Body? Rigidbody { get => field ?? Get<Body>(); set; }

    /// <summary>
    /// A destroyed body counts as none, so the answer falls back to the root.
    /// </summary>
    public Transform Place => Rigidbody.IfAlive()?.Transform ?? Root;

    public List<CollidersContainer> CollidersContainers { get; set; } = [];

    public List<MeshRenderersContainer> MeshRenderersContainers { get; set; } = [];

    /// <summary>The bodies that freezing affects.</summary>
    public List<Body> Rigidbodies { get; set; } = [];

    /// <summary>For the tools to honour: <see cref="Freeze"/> does not ask.</summary>
    public bool CanBeFreezed { get; set; } = true;

    public List<IInteractive<IInteractable>> Interactives { get; set; } = [];

    public List<IInteractiveAction> InteractiveActions { get; set; } = [];

    public bool IsFreezed { get; private set; }

    IReadOnlyList<IInteractive<IInteractable>> IInteractable.Interactives => Interactives;

    IReadOnlyList<IInteractiveAction> IInteractable.InteractiveActions => InteractiveActions;

    public T? GetInteractive<T>() where T : class
    {
        foreach (IInteractive<IInteractable> interactive in Interactives)
        {
            if (interactive is T found)
                return found;
        }

        return null;
    }

    public bool HasInteractive<T>() where T : class => GetInteractive<T>() is not null;

    /// <summary>
    /// Assigns and tests at once, so the result is null exactly when the method returns false.
    /// </summary>
    public bool TryGetInteractive<T>([NotNullWhen(true)] out T? result) where T : class => (result = GetInteractive<T>()) is not null;

    public List<T> GetAllInteractivesByType<T>() where T : class => [.. Interactives.OfType<T>()];

    /// <summary>The caller initialises the capability. The list is replaced, so that a pass under way finishes on the old one.</summary>
    public void AddInteractive(IInteractive<IInteractable> interactive) => Interactives = [.. Interactives, interactive];

    /// <summary>The capability is neither stopped nor disposed.</summary>
    public void RemoveInteractive(IInteractive<IInteractable> interactive)
    {
        // Copied before the removal, so that a loop under way keeps its own list. Only the first
        // match goes, and an absent capability changes nothing.
        Interactives = [.. Interactives];
        Interactives.Remove(interactive);
    }

    public void StopInteract()
    {
        // Colliders and triggers go first, so each capability stops with the entity's contacts
        // already off.
        foreach (CollidersContainer container in CollidersContainers)
        {
            container.DeactivateAllColliders();
            container.DeactivateAllTriggers();
        }

        // ForEach throws if its list is changed in place, which is why adding and removing swap
        // the whole list.
        Interactives.ForEach(interactive => interactive.StopInteract());
    }

    /// <summary>Capabilities are disposed here, and again when the object goes.</summary>
    public void Destroy()
    {
        StopInteract();
        DisposeInteractives();
        // Listeners can still reach the scene object here, but the capabilities are already
        // stopped and disposed.
        Destroyed?.Invoke(this);
        SceneObject.Destroy();
    }

    public ScalableApplyScaleResult ApplyScale(ScalableApplyScaleArgs args)
    {
        // The single results are dropped: the caller gets the default result even when no
        // capability scales.
        foreach (IScalable scalable in Interactives.OfType<IScalable>())
            scalable.ApplyScale(args);
        return ScalableApplyScaleResult.MakeDefault();
    }

    public void Freeze() => SetFreeze(true);

    public void Unfreeze() => SetFreeze(false);

    public void IgnoreOtherInteractable(InteractableObject other) =>
        CollidersContainer.IgnoreBetween(CollidersContainers, other.CollidersContainers);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    /// <summary>
    /// Replaces the whole list, authored entries included, with what is found under the root.
    /// </summary>
    public void TryFindCollidersContainers() => CollidersContainers = Root.GetAllInChildren<CollidersContainer>();

    public void TryFindMeshRenderersContainers() => MeshRenderersContainers = Root.GetAllInChildren<MeshRenderersContainer>();

    public void TryFindRigidbodies() => Rigidbodies = Root.GetAllInChildren<Body>();

    protected override void WhenEnabled()
    {
        foreach (IInteractive<IInteractable> interactive in Interactives)
        {
            interactive.Init(this);
            // The cast gives null for a capability without updates, and nulls are skipped. The
            // lists are filled only here, so a capability added later gets no updates before the
            // next enabling.
            _updateables.AddIfNotNull(interactive as IUpdateable);
            _fixedUpdateables.AddIfNotNull(interactive as IFixedUpdateable);
        }

        // Actions come last, so that they can rely on capabilities that are already initialised.
        InteractiveActions.ForEach(action => action.Init());
    }

    // Both passes go by index: a capability may deactivate the entity, which empties the lists.
    protected override void EachFrame()
    {
        for (int i = 0; i < _updateables.Count; i++)
            _updateables[i].Update();
    }

    protected override void EachPhysicsStep()
    {
        for (int i = 0; i < _fixedUpdateables.Count; i++)
            _fixedUpdateables[i].UpdatePhysics();
    }

    protected override void WhenDisabled()
    {
        DisposeInteractives();
        InteractiveActions.ForEach(action => action.Dispose());
        // Without clearing, the next enabling would list each capability twice and update it twice
        // per pass.
        _updateables.Clear();
        _fixedUpdateables.Clear();
    }

    private void DisposeInteractives() => Interactives.ForEach(interactive => interactive.Dispose());

    /// <summary>
    /// Bodies destroyed since the list was made are skipped. Earlier kinematic settings are not
    /// kept, so unfreezing makes each living body in the list dynamic.
    /// </summary>
    private void SetFreeze(bool isFreezed)
    {
        foreach (Body body in Rigidbodies)
            body.IfAlive()?.IsKinematic = isFreezed;
        IsFreezed = isFreezed;
    }
}
