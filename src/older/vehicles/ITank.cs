namespace Game.InteractiveSystem;

/// <summary>The capability of a tank. Its controller sets the wishes, and then calls <see cref="InputUpdate"/>.</summary>
public interface ITank : IVehicle
{
    float WishThrottle { get; set; }

    float WishTurn { get; set; }

    bool WishBrake { get; set; }

    bool WishFire { get; set; }

    bool WishSwitchBulletType { get; set; }

    bool WishAim { get; set; }

    Vector2 WishAimChangeAngle { get; set; }

    bool CanShoot { get; }

    TankAim Aim { get; }

    void InputUpdate();
}
