/*
 * Gives aimed modules one way to fire: the plain Shot takes the muzzle's position and forward
 * direction and passes them to the overload that each subclass supplies. Init reads ShotPosition,
 * so that must be set first; Restore later puts the muzzle back from what Init recorded. Ending
 * the interaction also stops the shooting.
 */
namespace Game.WeaponSystem;

using Game.InteractiveSystem;

/// <summary>What every capability that a character aims and fires has: a muzzle, a crosshair and a way of being held.</summary>
public abstract class GunModule : Capability, IShootable, IAimable
{
    private MuzzleRest _muzzleRest;

    public event Action<ShotData>? Shoted;

    public Transform ShotPosition { get; set; } = null!;

    public FirearmParameters FirearmParameters { get; set; } = new();

    public AimableParameters AimableParameters { get; set; } = new();

    public UIShotButtonViewType UIShotButtonViewType { get; set; }

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        _muzzleRest = MuzzleRest.Of(ShotPosition);
    }

    public void Shot() => Shot(ShotPosition.Position, ShotPosition.Forward);

    public abstract void Shot(Vector3 position, Vector3 direction);

    public abstract void StopShooting();

    public override void StopInteract() => StopShooting();

    public void Restore() => _muzzleRest.Return(ShotPosition);

    /// <summary>
    /// Only the declaring class can raise an event, so a subclass has to come through here.
    /// </summary>
    protected void Report(ShotData shot) => Shoted?.Invoke(shot);
}
