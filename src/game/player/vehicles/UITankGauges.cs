/*
 * Turns the gun's loading and the tank's damage figures into two fill amounts after each frame's
 * updates. Construct must run first, and a tank without a gun is accepted.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Systems.Player.Controllers;
using Pelloran.Ironrut;
using Tarnwick.Engine.UI;

/// <summary>Shows when the player's tank can fire again, and how much more it can take.</summary>
public sealed class UITankGauges : Component
{
    [Authored] internal Image _reload = null!;
    [Authored] internal Image _armour = null!;

    private Damage_Control_Center_Unit _damage = null!;
    private Cannon_Fire_Unit? _gun;

    public void Construct(TankController controller) =>
        (_damage, _gun) = (controller.Tank.Require<Damage_Control_Center_Unit>(), controller.Tank.GetInChildren<Cannon_Fire_Unit>());

    protected override void AfterUpdates()
    {
        // Empty without a living gun, full once loaded, otherwise the elapsed share: 3 of 4 gives
        // 0.75.
        _reload.FillAmount = !_gun.IsAlive() ? 0f : _gun.Is_Loaded ? 1f : _gun.Loading_Count / _gun.Reload_Time;
        // Avoids dividing by zero and leaves the armour gauge unchanged.
        if (_damage.Initial_Body_HP <= 0f)
            return;

        float turret = _damage.Turret_Props[0].hitPoints / _damage.Initial_Turret_HP;
        // The worse of the two counts: body 800 of 1000 and turret 150 of 300 show 0.5.
        _armour.FillAmount = MathF.Min(_damage.MainBody_HP / _damage.Initial_Body_HP, turret);
    }
}
