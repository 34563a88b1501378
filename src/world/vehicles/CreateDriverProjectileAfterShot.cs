using CodeBase.Gameplay.Entities._Base;
using Core.Systems.InteractableSystem;

/// <summary>Fires a cannon's own gunner out of the barrel.</summary>
public sealed class CreateDriverProjectileAfterShot : ShotReactor
{
    /// <summary>How long a body needs to go limp before it can be thrown.</summary>
    private const int StepsToFall = 3;

    [Authored] internal Cannon _cannon = null!;
    [Authored] internal float _speed = 40f;

    public override string Name => "CREATE DRIVER PROJECTILE";

    public override void ReactOnShot(ShotData shotData)
    {
        if (_cannon.DriverData?.Humanoid.IfAlive() is { IsDriving: true } driver)
            Launch(driver, shotData.InitialPosition, shotData.Direction).Unawaited();
    }

    private async Task Launch(Humanoid driver, Vector3 muzzle, Vector3 direction)
    {
        driver.BreakDrive();
        driver.LoseBalance(canGetUp: true);
        driver.RagdollAnimator.Teleport(muzzle, Quaternion.Looking(direction));
        for (int i = 0; i < StepsToFall; i++)
            await Wait.PhysicsStep;

        driver.IfAlive()?.RagdollAnimator.SetVelocity(direction * _speed);
    }
}
