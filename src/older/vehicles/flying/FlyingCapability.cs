namespace Game.Older;

using Game.InteractiveSystem;

/// <summary>The base of the capabilities that fly. A pilot who gets out keeps the machine's speed.</summary>
public abstract class FlyingCapability : VehicleCapability, IFixedUpdateable
{
    public override void OutDriver(IDriver? driver)
    {
        base.OutDriver(driver);

        // Not before: the body of someone seated is kinematic, and takes no velocity.
        driver?.Driver.IfAlive()?.Velocity = Rigidbody.IfAlive()?.Velocity ?? Vector3.Zero;
    }

    public abstract void UpdatePhysics();
}
