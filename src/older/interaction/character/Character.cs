/*
 * Ties a character's health to its being a target. Init makes it detectable and starts listening
 * to the health container; when that reports the end, the character passes the news on as
 * HealthEnded and stops being detectable. StopInteract also hides it from detection but keeps
 * listening, which lasts until Dispose.
 */
namespace Game.Character;

using Game.DamageSystem;
using Game.DismembermentSystem;
using Game.InteractiveSystem;

/// <summary>Gives a character without a puppet its health, and makes it a target while it lives.</summary>
public sealed class Character : Capability, IHealth, ITarget
{
    [Authored] internal HealthContainer _healthContainer = null!;
    [Authored] internal Transform _root = null!;
    [Authored] internal IDismembermentSystem? _dismembermentSystem;

    public event Action<IHealth>? HealthEnded;

    /// <summary>Never raised: listen to the health container.</summary>
    public event Action<int>? HealthChanged { add { } remove { } }

    public override string Name => "CHARACTER";

    public CharacterActiveRagdoll? CharacterActiveRagdoll { get; set; }

    public IDismembermentSystem? DismembermentSystem => _dismembermentSystem;

    public bool Detectable { get; set; }

    public List<TargetTag> TargetTags { get; set; } = [];

    public Transform TargetAimRoot { get; set; } = null!;

    public Transform TargetRoot => _root;

    public bool IsHealthEnded => _healthContainer.IsHealthEnded;

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        Detectable = true;
        // Each Init needs its own Dispose: two in a row would subscribe twice, and one death would
        // then raise HealthEnded twice.
        _healthContainer.OnHealthEnded += OnHealthEnded;
    }

    public override void Dispose() => _healthContainer.OnHealthEnded -= OnHealthEnded;

    public override void StopInteract() => Detectable = false;

    /// <summary>
    /// Takes away exactly what is left, so that the end comes through the container like any other
    /// damage.
    /// </summary>
    public void EndHealth() => _healthContainer.DecreaseHealthCount(_healthContainer.CurentHealth);

    private void OnHealthEnded(HealthContainer container, float amount)
    {
        // Listeners run first, and so still find the character detectable.
        HealthEnded?.Invoke(this);
        Detectable = false;
    }
}
