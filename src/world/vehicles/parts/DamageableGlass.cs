using Kestrow;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>A window. Every hit, however light, cracks it further, and the fourth shatters it.</summary>
public sealed class DamageableGlass : DamageableObject
{
    private const int CrackStages = 3;

    [Authored] internal MeshVisual _glassRenderer = null!;
    [Authored] internal SoundSource? _glassSource;
    [Authored] internal ParticleEmitter? _destroyGlassParticles;
    [Authored] internal SoundClip[] _destroyGlassClips = [];

    /// <summary>One for each of the three stages.</summary>
    [Authored] internal DamageState[] _damageStates = [];

    [Authored] internal MeshCollider? _meshCollider;
    [Authored] internal DamageSender? _damageSender;

    private Material?[]? _storedInitialGlassMaterials;
    private int _damaged;

    public bool IsShattered => _damaged > CrackStages;

    public override void SetDamage(float damage)
    {
        base.SetDamage(damage);
        TakeDamageAction();
    }

    public void TakeDamageAction()
    {
        if (_damaged >= CrackStages)
        {
            DoDeath();
            return;
        }

        DamageState state = _damageStates[_damaged++];
        _glassRenderer.Materials = state.Materials;
        _glassSource.IfAlive()?.PlayOnce(state.Clip);
    }

    public override void DoDeath()
    {
        if (IsShattered)
            return;

        _damaged = CrackStages + 1;
        Show(false);
        _destroyGlassParticles?.Play();
        _glassSource.IfAlive()?.PlayOnce(_destroyGlassClips.Length > 0 ? _destroyGlassClips.Random() : null);
    }

    /// <summary>Makes it look whole again. Its health stays as it is.</summary>
    public void RestoreAction()
    {
        _damaged = 0;
        Show(true);
        _glassRenderer.Materials = _storedInitialGlassMaterials!;
        _glassSource.IfAlive()?.PlayOnce(_damageStates[0].Clip);
    }

    /// <summary>For making templates: finds the window's parts around it, and its source named "GlassBroken".</summary>
    public void AutoSetup()
    {
        _glassSource = Transform.Root.GetAllInChildren<SoundSource>().Find(source => source.SceneObject.Name == "GlassBroken");
        _glassRenderer = Require<MeshVisual>();
        _destroyGlassParticles = (Transform.Parent ?? Transform).GetInChildren<ParticleEmitter>();
        _meshCollider = GetInChildren<MeshCollider>();
        _damageSender = GetInChildren<DamageSender>() ?? _meshCollider?.SceneObject.Add<DamageSender>();
    }

    protected override void WhenEnabled()
    {
        _damageSender?.OnDamageTaked += TakeHit;
        _storedInitialGlassMaterials ??= _glassRenderer.Materials;
    }

    protected override void WhenDisabled() => _damageSender?.OnDamageTaked -= TakeHit;

    private void TakeHit(Damage damage, DamageSender sender) => TakeDamageAction();

    private void Show(bool isShown)
    {
        _glassRenderer.IsEnabled = isShown;
        _meshCollider?.IsEnabled = isShown;
    }

    /// <summary>How a window looks at one stage, and the sound of reaching it.</summary>
    public sealed record DamageState(Material?[] Materials, SoundClip? Clip);
}
