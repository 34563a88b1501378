namespace Game.RelaxSystem;

using Game.DamageSystem;

/// <summary>How much the upper body is relaxed by each injury that leaves less than this health.</summary>
public sealed record MuscleRelaxByHealth(float healthCount, float muscleStrength);

/// <summary>Weakens an active ragdoll as it loses health, and slackens or topples it when one of its parts reports a hit.</summary>
public sealed class RelaxSystem : Component
{
    [Authored] internal HealthContainer _healthContainer = null!;
    [Authored] internal CharacterActiveRagdoll _characterActiveRagdoll = null!;

    /// <summary>The first that fits counts, so the lowest health comes first.</summary>
    [Authored] internal List<MuscleRelaxByHealth> _muscleRelaxByHealths = [];

    [Authored] internal List<RelaxSender> _upperBodyRelaxSenders = [];
    [Authored] internal List<RelaxSender> _lowerBodyRelaxSenders = [];

    protected override void WhenEnabled()
    {
        _healthContainer.OnHealthDecreased += Weaken;
        foreach (RelaxSender sender in _upperBodyRelaxSenders.Concat(_lowerBodyRelaxSenders))
            sender.Relaxed += Relax;
    }

    protected override void WhenDisabled()
    {
        _healthContainer.OnHealthDecreased -= Weaken;
        foreach (RelaxSender sender in _upperBodyRelaxSenders.Concat(_lowerBodyRelaxSenders))
            sender.Relaxed -= Relax;
    }

    private void Weaken(HealthContainer health, float amount)
    {
        if (_muscleRelaxByHealths.Find(entry => entry.healthCount > health.CurentHealth) is { } relax)
            _characterActiveRagdoll.RelaxUpperBodyMuscle(relax.muscleStrength);
    }

    private void Relax(IRelaxable sender, RelaxInfo info)
    {
        if (info.RelaxValue < 0f)
        {
            _characterActiveRagdoll.LoseBalanceImmediately();
            return;
        }

        _characterActiveRagdoll.RelaxUpperBodyMuscle(info.RelaxValue);
        if (sender is RelaxSender part && _lowerBodyRelaxSenders.Contains(part))
            _characterActiveRagdoll.RelaxLowerBodyMuscle(info.RelaxValue);
    }
}
