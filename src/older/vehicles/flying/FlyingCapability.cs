namespace Game.Older;

using Game.InteractiveSystem;

/// <summary>The base of the capabilities that fly. A pilot who gets out keeps the machine's speed.</summary>
public abstract class FlyingCapability : VehicleCapability, IFixedUpdateable
{
    [Authored] internal Transform _driverOutPosition = null!;

    public override void OutDriver(IDriver? driver)
    {
        if (driver is null)
            return;

        Release(driver, LeavingAt(_driverOutPosition.Position));

        // Not before: the body of someone seated is kinematic, and takes no velocity.
        driver.Driver.IfAlive()?.Velocity = Rigidbody.IfAlive()?.Velocity ?? Vector3.Zero;
    }

    public abstract void UpdatePhysics();
}
