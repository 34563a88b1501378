using Game.DamageSystem;
using Game.InteractiveSystem;

/// <summary>Gives its victim a new maximum of health, and fills it.</summary>
public sealed class SyringeChangeHP : SyringeBase
{
    [Authored] internal HealthParameters _healthParameters = null!;

    protected override void Inject(InteractableObject target)
    {
        if (target.GetInChildren<HealthContainer>() is not { } health)
            return;

        health.SetParameters(_healthParameters);
        health.Restore();
    }
}
