/*
 * Keeps a creature's body in step with its health container. Damage reaches TakeDamage through
 * DamageSender and a forced death comes through EndHealth; both lead to Die, which ends the
 * shooting, the gaze and the head's shaking, drops the head and trunk colliders, and has GoLimp
 * free the rigid body. The health has to be ended before Die runs, because Shot and the guards
 * here go by IsHealthEnded.
 */
using Game.DamageSystem;
using Game.InteractiveSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Posing;
using Tarnwick.Toolkit.Tweens;

/// <summary>A creature that is one rigid body. It walks, jumps and shoots until it dies, and is a loose weight after that.</summary>
public abstract partial class SkibidiBody : CapabilityComponent, ISkibidi, ITarget
{
    private const float DeadMass = 50f;
    private const float DeadPitch = 1.3f;

    [Authored] internal Body _rigidbody = null!;
    [Authored] internal HealthContainer _healthContainer = null!;
    [Authored] internal SoundSource _deadSource = null!;
    [Authored] internal SoundClip? _deadClip;
    [Authored] internal float _shakeDuration = 1f;
    [Authored] internal float _strength = 1f;
    [Authored] internal int _vibrato = 10;
    [Authored] internal float _randomless = 90f;

    public event Action<IHealth>? HealthEnded;

    /// <summary>Never raised: listen to the health container.</summary>
    public event Action<int>? HealthChanged { add { } remove { } }

    public event Action<IMindController?>? MindControllerSet { add { } remove { } }

    public override string Name => "Skibidi";

    /// <summary>What it looks at while it has nothing to aim at.</summary>
    public Transform Target { get; set; } = null!;

    public HeadLook LookAtIK { get; set; } = null!;

    /// <summary>Is enabled at death, and plays its first state.</summary>
    public RigAnimator? DeadAnimation { get; set; }

    public CollidersContainer Colliders { get; set; } = null!;

    public PhysicsMaterial? DeadBodyMaterial { get; set; }

    public DamageSender DamageSender { get; set; } = null!;

    public Transform HeadBone { get; set; } = null!;

    public Collider? HeadCollider { get; set; }

    /// <summary>They go at death, as the head's does: they would prop up a body whose model has collapsed.</summary>
    public List<Collider> TrunkColliders { get; set; } = [];

    public ObserveSetup FPPSetup { get; set; } = null!;

    public ObserveSetup TPPSetup { get; set; } = null!;

    public ObserveSetup TPPAimSetup { get; set; } = null!;

    public bool CanControllMind { get; set; }

    /// <summary>
    /// Null while nobody has taken its mind. LineOfFire and ShotFromPlayer go by this to tell a
    /// player's shot from the creature's own.
    /// </summary>
    public IMindController? OtherMindController { get; private set; }

    public Transform TargetAimRoot { get; set; } = null!;

    public Transform TargetRoot { get; set; } = null!;

    public bool Detectable { get; set; }

    public List<TargetTag> TargetTags { get; set; } = [];

    public bool IsHealthEnded => _healthContainer.IsHealthEnded;

    public void SetMindController(IMindController mindController) => OtherMindController = mindController;

    public void RemoveMindController() => OtherMindController = null;

    public void EndHealth()
    {
        // Checked before the health is touched, so a second call cannot run Die again, and an
        // immortal creature is left as it was.
        if (IsHealthEnded || _healthContainer.Immortal)
            return;

        _healthContainer.EndHealth();
        Die();
    }

    void IRestoreable.Restore()
    {
        // The dead stay dead.
    }

    /// <summary>
    /// While it lives all three axes are frozen, so that knocks cannot tip it over. The default
    /// value freezes none, as in GoLimp.
    /// </summary>
    protected override void WhenStarted() => _rigidbody.FrozenRotation = IsHealthEnded ? default : Axes.X | Axes.Y | Axes.Z;

    protected override void WhenEnabled()
    {
        // The shake is looped and would not end by itself, so WhenDisabled kills it; otherwise
        // each enabling would add another. A body enabled again after death gets none.
        if (!IsHealthEnded)
            HeadBone.ShakePosition(_strength, _shakeDuration, _vibrato, _randomless).Looped().AfterAnimation();

        DamageSender.DamageTaken += TakeDamage;
    }

    protected override void WhenDisabled()
    {
        DamageSender.DamageTaken -= TakeDamage;
        Tween.KillAll(HeadBone);
    }

    private void TakeDamage(Damage damage, IDamageable receiver)
    {
        // Hits on a corpse stop here, so of several blows only the one that ends the health goes
        // on to Die.
        if (IsHealthEnded)
            return;

        _healthContainer.DecreaseHealthCount(damage.Points);
        if (IsHealthEnded)
            Die();
    }

    private void Die()
    {
        Detectable = false;
        // The health has already ended, so Shot will refuse to start the routine again after this.
        StopShooting();
        DeadAnimation?.IsEnabled = true;
        _deadSource.Loops = false;
        _deadSource.Stop();
        _deadSource.PlayOnce(_deadClip);
        _deadSource.Pitch = DeadPitch;
        HeadCollider?.IsEnabled = false;
        TrunkColliders.ForEach(static collider => collider.IsEnabled = false);
        LookAtIK.IsEnabled = false;
        Tween.KillAll(HeadBone);
        GoLimp();
        // Raised last, so that listeners find the body already limp and no longer detectable.
        HealthEnded?.Invoke(this);
    }

    private void GoLimp()
    {
        _rigidbody.FrozenRotation = default;
        _rigidbody.ResetCenterOfMass();
        (_rigidbody.Mass, _rigidbody.LinearDamping) = (DeadMass, 0f);
        // Colliders that have been destroyed in the meantime are passed over.
        foreach (Collider collider in Colliders.CollidersInContainer)
            collider.IfAlive()?.Material = DeadBodyMaterial;
    }
}
