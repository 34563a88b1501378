/*
 * Puts a bubble on interactable objects that its sensor reports while the trap is enabled. Wrap
 * filters the object, spawns a copy of the bubble template at its position and hands it the object
 * with the lifetime, impulse and particle settings.
 */
namespace CodeBase.Gameplay.Entities.Traps;

using CodeBase.Gameplay.Entities.Building;
using Core.Systems.InteractableSystem;

/// <summary>Wraps whatever comes near in a bubble that carries it off.</summary>
public sealed class BubbleTrap : BuildingPart
{
    [Authored] internal InteractableObjectsSensor _sensor = null!;
    [Authored] internal BubbleAttached _bubbleAttached = null!;
    [Authored] internal float _attachedLifetime = 15f;
    [Authored] internal float _upperImpulse = 20f;
    [Authored] internal float _destroyParticlesMult = 20f;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _sensor.ObjectDetected += Wrap;
    }

    protected override void WhenDisabled() => _sensor.ObjectDetected -= Wrap;

    private void Wrap(InteractableObject entity)
    {
        // An object that already has a BubbleAttached among its children is left alone, as are a
        // humanoid who drives or is not initialised yet and anything that is grabbed.
        if (entity is Humanoid { IsInitialized: false } or Humanoid { IsDriving: true } or IGrabbable { IsGrabbed: true }
            || entity.GetInChildren<BubbleAttached>() is not null)
            return;

        BubbleAttached bubble = _bubbleAttached.Instantiate(entity.Transform.Position, Quaternion.Identity);
        bubble.SetActive(true);
        bubble.TrySetOwner(entity, _attachedLifetime, _upperImpulse, _destroyParticlesMult);
    }
}
