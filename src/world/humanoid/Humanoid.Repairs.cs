/*
 * Copies the settings and effects that a body lacks from another body, while scene parts are
 * looked up in the body's own hierarchy. The fixes do not depend on each other. Gore effects go
 * through GorePart, which prefers the body's own and otherwise clones the other's.
 */
namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;

// For a template that was put together by hand: takes over the set-up of one that works.
public partial class Humanoid
{
    private const float RepairedVoicePitch = 0.6f;

    public void ApplyAudioFixFrom(Humanoid other)
    {
        // Null if no child has that name, and Voice then stays silent.
        _mouthAudioSource = GetAllInChildren<SoundSource>(includeInactive: true).Find(source => source.SceneObject.Name == "MouthAudio");
        _mouthAudioSource?.Pitch = RepairedVoicePitch;
        // New lists, so that a later change to one body's clips leaves the other's alone.
        _painClips = [.. other._painClips];
        _scaryToFallClips = [.. other._scaryToFallClips];
    }

    public void ApplyBruizerFixFrom(Humanoid other)
    {
        RagdollAnimator.FallingPose.IsEnabled = other.RagdollAnimator.FallingPose.IsEnabled;
        (_upperBodyMask, _minMagnitude, _period, _layerMask) = (other._upperBodyMask, other._minMagnitude, other._period, other._layerMask);
        _targetBodyPaintable = Transform.Find("Animator/Meshes")!.GetInChildren<PaintSurface>(includeInactive: true)!;
        _bruiseDecals = [.. other._bruiseDecals];
        _bloodExplosionEffect = GorePart("BloodExplosion", other).Require<ParticleEmitter>();
        _bruiseParticles = GorePart("Bruizers", other).Find("BruizerHit")!.Require<ParticleEmitter>();
    }

    public void ApplySensorFixFrom(Humanoid other) =>
        AimTargetsSensor = Transform.Find("Detection/TargetsSensor")!.Require<AimTargetsSensor>();

    /// <summary>This body's own if it has one, else a copy of the other's.</summary>
    private Transform GorePart(string name, Humanoid other)
    {
        Transform gore = Transform.Find("Gore") ?? SceneObject.AddChild("Gore").Transform;
        if (gore.Find(name) is { } own)
            return own;

        SceneObject copy = other.Transform.Find($"Gore/{name}")!.SceneObject.Instantiate(gore);
        // Find goes by this name, so a second call gets this copy instead of cloning again.
        copy.Name = name;
        return copy.Transform;
    }
}
