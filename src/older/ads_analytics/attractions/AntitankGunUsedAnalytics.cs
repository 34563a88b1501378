/*
 * Passes each Shoted event of the interactable's IShootable on as one attraction report, listening
 * from enable to disable; when the interactable yields no IShootable, both steps do nothing.
 */
using Game.InteractiveSystem;

/// <summary>Reports every shot of a gun.</summary>
public sealed class AntitankGunUsedAnalytics : AttractionEventBase
{
    [Authored] internal InteractableObject _interactable = null!;

    private Game.WeaponSystem.IShootable? Gun => _interactable.GetInteractive<Game.WeaponSystem.IShootable>();

    protected override void WhenEnabled() => Gun?.Shoted += ReportShot;

    protected override void WhenDisabled() => Gun?.Shoted -= ReportShot;

    private void ReportShot(Game.WeaponSystem.ShotData shot) => ReportUse();
}
