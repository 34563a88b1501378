namespace CodeBase.Gameplay.Entities.Traps;

using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Gameplay.Entities.Building;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>Throws whatever steps on it.</summary>
public sealed class JumpPad : BuildingPart
{
    [Authored] internal InteractableObjectsSensor _interactableObjectsSensor = null!;

    /// <summary>Things are pushed at its position, along its forward axis.</summary>
    [Authored] internal Transform _pushPoint = null!;

    /// <summary>In metres a second, so that a crate and a car fly equally high.</summary>
    [Authored] internal float _pushForce;
    [Authored] internal SoundSource? _audioSource;
    [Authored] internal SoundClip? _clip;
    [Authored] internal ParticleEmitter? _pushParticles;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _interactableObjectsSensor.ObjectDetected += OnDetected;
    }

    protected override void WhenDisabled() => _interactableObjectsSensor.ObjectDetected -= OnDetected;

    private void OnDetected(InteractableObject entity) => StartRoutine(Throwing(entity));

    private IEnumerator<Wait> Throwing(InteractableObject entity)
    {
        yield return Wait.EndOfFrame;
        if (!entity.IsAlive())
            yield break;

        Vector3 push = _pushPoint.Forward * _pushForce;
        if (entity is Being { IsInitialized: true } being and not Humanoid { IsDriving: true })
        {
            being.RagdollAnimator.Fall();
            (being as Humanoid)?.PlayRandomScaryToFallClip();
        }

        // Bones that lagged behind would step on the pad again.
        entity.Get<RagdollRig>()?.PushAll(push);
        entity.Get<Body>()?.AddForceAt(push, _pushPoint.Position, ForceKind.VelocityChange);
        _audioSource?.PlayOnce(_clip);
        _pushParticles?.Play();
    }
}
