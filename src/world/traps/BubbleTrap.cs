/*
 * Listens to its sensor while enabled and starts a routine for each entity reported. The routine
 * holds back until a humanoid is initialized, then Wrap decides whether the entity qualifies and
 * hands it to a new bubble. The trap keeps no record of its bubbles.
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
        _sensor.ObjectDetected += OnDetected;
    }

    protected override void WhenDisabled() => _sensor.ObjectDetected -= OnDetected;

    private void OnDetected(InteractableObject entity) => StartRoutine(Wrapping(entity));

    /// <summary>Someone who is put down right on the trap is noticed before they are ready to fall.</summary>
    private IEnumerator<Wait> Wrapping(InteractableObject entity)
    {
        // Anything but a humanoid passes straight through. The check for life ends the wait for
        // one that is destroyed before it is ready, which is why life is tested again below.
        while (entity is Humanoid { IsInitialized: false } && entity.IsAlive())
            yield return Wait.NextFrame;

        if (entity.IsAlive())
            Wrap(entity);
    }

    private void Wrap(InteractableObject entity)
    {
        // Tested after the wait, since this may have changed meanwhile. An entity turned away here
        // is not tried again until the sensor reports it anew.
        if (entity is Humanoid { IsDriving: true } or IGrabbable { IsGrabbed: true }
            || entity.GetInChildren<BubbleAttached>() is not null)
            return;

        BubbleAttached bubble = _bubbleAttached.Instantiate(entity.Transform.Position, Quaternion.Identity);
        bubble.SetActive(true);
        bubble.TrySetOwner(entity, _attachedLifetime, _upperImpulse, _destroyParticlesMult);
    }
}
