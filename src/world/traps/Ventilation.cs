namespace CodeBase.Gameplay.Entities.Traps;

using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Gameplay.Entities.Building;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

/// <summary>A stream of air that takes people off their feet and holds everything aloft.</summary>
public sealed class Ventilation : BuildingPart
{
    [Authored] internal InteractableObjectsSensor _sensor = null!;

    /// <summary>An acceleration, so the same for every mass.</summary>
    [Authored] internal float _force;

    protected override void EachPhysicsStep()
    {
        if (IsDemolished)
            return;

        IReadOnlyList<InteractableObject> entities = _sensor.DetectedInteractableObjects;
        for (int i = 0; i < entities.Count; i++)
        {
            if (entities[i] is Being { IsInitialized: true, RagdollAnimator.IsDown: false } being
                and not Humanoid { IsDriving: true } and not Humanoid { MovementType: MovementType.Flying })
                being.RagdollAnimator.Fall();
            else if (entities[i] is Animal animal)
                animal.TryPlayRelax();
        }

        IReadOnlyList<Body> bodies = _sensor.DetectedRigidbodies;
        for (int i = 0; i < bodies.Count; i++)
        {
            // The sensor is a moment late to lose what has broken.
            if (bodies[i].IsRunning)
                bodies[i].AddForce(Transform.Up * _force, ForceKind.Acceleration);
        }
    }
}
