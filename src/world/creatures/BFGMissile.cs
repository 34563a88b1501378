/*
 * Flies a missile straight ahead until it touches something outside itself or its lifetime runs
 * out, and either way ends in Detonate. Meanwhile the sensor reports targets: each accepted one
 * gets a beam in _lineRenderers and a routine that, after a delay, removes the beam and bursts the
 * target. EachFrame keeps the beams' ends on the missile and the target. The _exploded flag is
 * shared by the physics step and the lifetime routine, so that only one of them detonates.
 */
namespace Core.Systems.InteractableSystem.BFG;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.Entities.Creature.Base;
using CodeBase.Infrastructure.Systems.Player;
using Game.ExplosionSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Sensors;

/// <summary>A slow ball of energy. It throws a beam to what it passes and bursts that a moment later; on contact it explodes.</summary>
public sealed class BFGMissile : Component
{
    private const float ContactRadius = 0.2f;

    [Authored] internal Game.InteractiveSystem.InteractableObject _interactableObject = null!;
    [Authored] internal Sensor _targetsSensor = null!;
    [Authored] internal LayerMask _layerMask;
    [Authored] internal Body _rigidbody = null!;
    [Authored] internal float _moveSpeed = 2f;
    [Authored] internal float _lifetime = 4f;
    [Authored] internal float _lineRendererWidth = 1f;
    [Authored] internal Material? _lineMaterial;
    [Authored] internal float _destroyTargetDelay = 0.5f;
    [Authored] internal float _damage = 999f;

    /// <summary>
    /// Targets whose burst is still pending. The entry blocks a second beam for the same target,
    /// and goes when the delay is over.
    /// </summary>
    private readonly Dictionary<InteractableObject, LineVisual> _lineRenderers = [];
    /// <summary>
    /// Reused by each contact query, which can return at most eight colliders, the missile's own
    /// included.
    /// </summary>
    private readonly Collider[] _touched = new Collider[8];
    private bool _exploded;

    /// <summary>Keeps the beams off an object and all that is below it.</summary>
    public void Spare(Transform friend) => _targetsSensor.Ignored.Add(friend);

    protected override void WhenEnabled() => StartRoutine(Living());

    protected override void WhenStarted() => _targetsSensor.Detected += TargetDetected;

    protected override void EachPhysicsStep()
    {
        if (_exploded)
            return;

        // Contact is tested where the missile is now, before it moves on. At speed 2 and a step of
        // 0.02 s it advances 0.04, well within the contact radius of 0.2.
        if (TouchesSomething())
            Detonate();
        else
            _rigidbody.MovePosition(_rigidbody.Position + Transform.Forward * (_moveSpeed * Clock.Step));
    }

    protected override void EachFrame()
    {
        foreach ((InteractableObject target, LineVisual beam) in _lineRenderers)
        {
            // A dead target's beam is only hidden, and its position no longer read;
            // DestroyTargetAfterDelay takes the entry out.
            beam.IsEnabled = target.IsAlive();
            if (beam.IsEnabled)
                (beam.Points[0], beam.Points[1]) = (Transform.Position, target.PositionToAimAt());
        }
    }

    protected override void WhenDestroyed() => _targetsSensor.Detected -= TargetDetected;

    private bool TouchesSomething()
    {
        int count = Overlap.Sphere(_rigidbody.Position, ContactRadius, _touched, _layerMask, Triggers.Ignore);
        foreach (Collider collider in _touched.AsSpan(0, count))
        {
            // The missile's own colliders lie within the sphere too, and must not set it off.
            if (!collider.Transform.IsWithin(Transform))
                return true;
        }

        return false;
    }

    private IEnumerator<Wait> Living()
    {
        yield return Wait.Seconds(_lifetime);
        if (!_exploded)
            Detonate();
    }

    private void Detonate()
    {
        // Set before the explosion, so that nothing it triggers can lead to a second one through
        // the step or the timer.
        _exploded = true;
        _interactableObject.GetInteractive<SphericalExplosion>()?.Explode();
        SceneObject.Destroy();
    }

    private void TargetDetected(Detection signal, Sensor sensor)
    {
        InteractableObject? target = signal.Object.GetInParents<InteractableObject>();
        // The type test also rejects null, so the tag is read only from a real target. Objects
        // that carry the player's tag get no beam.
        if (target is not (Vehicle or Humanoid or Creature or BuildingPart) || target.SceneObject.Tag == IPlayerControl.PlayerTag
            || _lineRenderers.ContainsKey(target))
            return;

        _lineRenderers[target] = CreateLineRenderer(target);
        StartRoutine(DestroyTargetAfterDelay(target));
    }

    private LineVisual CreateLineRenderer(InteractableObject target) =>
        SceneObject.AddChild($"Line_{target.SceneObject.Name}").Add(new LineVisual
        {
            Material = _lineMaterial,
            Width = _lineRendererWidth,
            Points = [Transform.Position, target.PositionToAimAt()],
        });

    private IEnumerator<Wait> DestroyTargetAfterDelay(InteractableObject target)
    {
        yield return Wait.Seconds(_destroyTargetDelay);
        // The beam goes before the target is checked, so it disappears even if the target died
        // during the wait.
        _lineRenderers.Remove(target, out LineVisual? beam);
        beam?.SceneObject.Destroy();
        if (!target.IsAlive())
            yield break;

        (target as Humanoid)?.Explode(_damage);
        (target as Creature)?.Explode(_damage);
        // These are looked up apart from the type casts above, so a target that offers several of
        // them gets each call.
        target.GetInParents<IExplodeable>()?.Explode();
        target.GetInParents<IDemolishionable>()?.Demolish(withExplode: true);
    }
}
