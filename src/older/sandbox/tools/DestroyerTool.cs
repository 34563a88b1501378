/*
 * While active, casts a thin sphere along the player's aim, remembers the entity that it meets and
 * highlights it. Destroy acts on that remembered entity without a cast of its own, but makes
 * further checks first. A highlight is therefore no promise: a vehicle with another driver is
 * marked and still spared.
 */
using CodeBase.Gameplay.Sandbox;
using Game.InteractiveSystem;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Destroys the older entity that the player points at, unless someone is using it.</summary>
public sealed class DestroyerTool : SandboxTool
{
    private const float Reach = 100f;

    [Authored] internal SceneObject _destroyPoint = null!;
    [Authored] internal float _deleteRaycastRadius = 0.1f;
    [Authored] internal Material _deleteMaterial = null!;
    [Authored] internal SoundSource _deleteSource = null!;

    private readonly EntityMark _mark = new();
    private IPlayer _player = null!;
    private InteractableObject? _lastCatchedInteractive;

    public event Action<bool>? HasEntityToDestroyChanged;

    /// <summary>An entity is aimed at, even if it is one that will be spared.</summary>
    public bool EntityForDeleteDetected { get; private set; }

    public void Construct(IPlayer player) => _player = player;

    public override void Activate()
    {
        base.Activate();
        _destroyPoint.SetActive(true);
    }

    public override void Deactivate()
    {
        base.Deactivate();
        _mark.Clear();
        // Without a remembered entity, Destroy does nothing until the next aim.
        _lastCatchedInteractive = null;
        _destroyPoint.SetActive(false);
    }

    public void Destroy()
    {
        // The entity may have been destroyed since it was aimed at, hence the check that it is
        // alive.
        if (_lastCatchedInteractive.IfAlive() is not { } entity || IsPlayers(entity) || IsInUse(entity))
            return;

        entity.Destroy();
        _deleteSource.Play();
    }

    protected override void AfterUpdates()
    {
        if (!IsActive)
            return;

        Ray aim = _player.Aim();
        Cast.Sphere(aim.Origin, _deleteRaycastRadius, aim.Direction, out RayHit hit, Reach, triggers: Triggers.Ignore);
        _destroyPoint.Transform.Position = hit.Point;

        // An indestructible entity counts as nothing: it gets no highlight and is not reported as
        // detected.
        InteractableObject? aimedAt =
            hit.Owner<InteractableObject>() is { } entity && !entity.HasInteractive<IIndestructible>() ? entity : null;
        _lastCatchedInteractive = aimedAt;
        // The player's own entity is left unmarked but still counts as detected.
        _mark.MoveTo(aimedAt is null || IsPlayers(aimedAt) ? null : aimedAt, _deleteMaterial);
        // Compares the old flag with whether there is a target now, since "is not" binds tighter
        // than "==". Moving the aim straight from one entity to another raises no event.
        if (EntityForDeleteDetected == aimedAt is not null)
            return;

        EntityForDeleteDetected = aimedAt is not null;
        HasEntityToDestroyChanged?.Invoke(EntityForDeleteDetected);
    }

    private static bool IsInUse(InteractableObject entity) =>
        entity.HasInteractive<IIndestructible>()
        || entity.GetInteractive<IMindController>() is { IsOccupied: true }
        || entity.GetInteractive<IVehicle>() is { CurrentDriver: not null };

    private bool IsPlayers(IInteractable entity) => entity == _player.LastInteractable || entity == _player.BindedInteractable;
}
