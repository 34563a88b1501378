/*
 * Breaks a lump of debris into the smaller bodies of its list, once. Enabling it starts a timer
 * that ends in Demolish; a caller may get there sooner, and IsDemolished then makes the later call
 * do nothing. Crumbs and lump are cleared away on separate delays.
 */
namespace CodeBase.Gameplay.Entities.Building;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>A lump of debris that crumbles further, when it is hit or after a while.</summary>
public sealed class DemolitionPart : Component, IDemolishionable
{
    private const float BurstRadius = 5f;
    private const float CrumbSeconds = 5f;
    private const float LingerSeconds = 2f;

    [Authored] internal Body _selfRigidbody = null!;
    [Authored] internal List<Body> _parts = [];
    [Authored] internal Transform _center = null!;
    [Authored] internal SceneObject _model = null!;
    [Authored] internal SoundSource _destroyAudio = null!;
    [Authored] internal List<SoundClip> _destroyClips = [];
    [Authored] internal ParticleEmitter _destroyParticles = null!;
    [Authored] internal float _force;
    /// <summary>
    /// Debris.WaitAbout adds between -2 and 1 seconds, so the default of 6 gives a wait of 4 to 7.
    /// </summary>
    [Authored] internal float _autoDestroyAfter = 6f;

    public event Action? OnDemolished;

    public bool IsDemolished { get; private set; }

    public IReadOnlyList<Body> Fragments => _parts;

    /// <summary>
    /// The argument is not read: the crumbs are thrown with the same force either way.
    /// </summary>
    public void Demolish(bool withExplode)
    {
        if (IsDemolished)
            return;

        _selfRigidbody.IsKinematic = true;
        _selfRigidbody.DetectsCollisions = false;
        _model.SetActive(false);
        _destroyParticles.Play();
        foreach (Body crumb in _parts)
        {
            // Throw also takes the crumb out of its parent, so a crumb that sat under the lump
            // outlasts the lump's own removal below.
            Debris.Throw(crumb, _force, _center.Position, BurstRadius);
            crumb.SceneObject.Destroy(CrumbSeconds);
        }

        Debris.PlayCrash(_destroyAudio, _destroyClips);
        SceneObject.Destroy(LingerSeconds);
        OnDemolished?.Invoke();
        IsDemolished = true;
    }

    /// <summary>A lump is loose already.</summary>
    public void MakeDynamic() { }

    protected override void WhenEnabled() => StartRoutine(Crumbling());

    private IEnumerator<Wait> Crumbling()
    {
        yield return Debris.WaitAbout(_autoDestroyAfter);
        Demolish(withExplode: false);
    }
}
