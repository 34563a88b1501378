/*
 * Shows the ammunition of the gun held at the moment of Show, and follows its shots and reloads
 * until Hide. The gun is read just once per showing, so after a change of weapon the panel has to
 * be hidden and shown again, as the HUD window does.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Systems.Player.Controllers;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.UI;

/// <summary>The rounds left in the held gun.</summary>
public sealed class UIAmmoPanel : UIPanel
{
    [Authored] internal Label _ammoText = null!;
    [Authored] internal Image _infinityIcon = null!;

    private Humanoid _humanoid = null!;
    private RangeWeapon? _currentWeapon;

    public void Construct(HumanoidController humanoidController) => _humanoid = humanoidController.Humanoid;

    public override void Show()
    {
        // A second Show would subscribe twice.
        if (IsShowed)
            return;

        _currentWeapon = _humanoid.CurrentGrabbedObject as RangeWeapon;
        _currentWeapon?.Shoted += UpdateState;
        _currentWeapon?.Reloaded += UpdateState;
        base.Show();
        UpdateState();
    }

    public override void Hide()
    {
        if (!IsShowed)
            return;

        // Uses the remembered gun, as the humanoid may hold something else by now.
        _currentWeapon?.Shoted -= UpdateState;
        _currentWeapon?.Reloaded -= UpdateState;
        base.Hide();
    }

    public void UpdateState()
    {
        if (_currentWeapon is not { } gun)
            return;

        _ammoText.Text = $"{gun.CurrentAmmoCount} / {gun.AmmoCount}";
        // Either the count, such as "7 / 30", or the infinity icon shows.
        _ammoText.SetActive(!gun.InfiniteAmmo);
        _infinityIcon.SetActive(gun.InfiniteAmmo);
    }

    private void UpdateState(ShotData shot) => UpdateState();
}
