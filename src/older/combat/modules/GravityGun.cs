/*
 * Catches a body with a ray and keeps it in the air by setting its velocity. Shot casts the ray
 * and hands a body that can be lifted to Catch, which stores it with the caught point and its
 * distance. From then on Update works out the wanted velocity, and UpdatePhysics writes it to the
 * body. StopShooting undoes what Catch switched on, and also serves Dispose, a shot that meets a
 * new body, and a held body that has vanished. A null _currentCatchedObject means that nothing is
 * held.
 */
namespace Game.WeaponSystem;

using Game.InteractiveSystem;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Holds the body that it points at in the air until shooting stops. Titans and trains are too much for it.</summary>
public sealed class GravityGun : GunModule, IUpdateable, IFixedUpdateable
{
    [Authored] internal LayerMask _rayLayerMask;
    [Authored] internal Material _rayMaterial = null!;
    [Authored] internal ParticleEmitter _shotParticle = null!;
    [Authored] internal ParticleEmitter _shotEndParticle = null!;
    [Authored] internal SoundSource _gunSource = null!;
    [Authored] internal SoundClip? _catchClip;
    [Authored] internal SoundClip? _missClip;
    [Authored] internal SoundClip? _stopClip;

    /// <summary>Metres a second for each metre that the held body is out of place.</summary>
    [Authored] internal float _speed = 20f;

    private Body? _currentCatchedObject;
    private InteractableObject? _currentCatchedInteractableObject;
    private ICharacter? _currentCatchedCharacter;
    /// <summary>
    /// Kept in the body's own space, so that the grip stays on the same spot of the body while it
    /// turns.
    /// </summary>
    private Vector3 _currentCatchLocalOffcet;
    /// <summary>
    /// Carries the result of Update over to UpdatePhysics, which may run at another rate.
    /// </summary>
    private Vector3 _desiredVelocity;
    /// <summary>
    /// Measured once, at the catch, from the muzzle to the centre of mass and not to the point that
    /// was hit.
    /// </summary>
    private float _catchDistance;

    public override string Name => "GRAVITY GUN";

    public Transform RayStart { get; set; } = null!;

    public Transform RayNear { get; set; } = null!;

    public Transform RayMiddle { get; set; } = null!;

    public Transform RayEnd { get; set; } = null!;

    /// <summary>Shown while a body is held.</summary>
    public SceneObject Effect { get; set; } = null!;

    public BezierLine Ray { get; set; } = null!;

    public override void Dispose() => StopShooting();

    public override void Shot(Vector3 position, Vector3 direction)
    {
        // Kept apart from hit.Body: scenery without a body still gets the end particles, though
        // the miss clip plays.
        bool isHit = Cast.Ray(position, direction, out RayHit hit, FirearmParameters.ShotDistance, _rayLayerMask, Triggers.Ignore);

        // Whatever was held before would otherwise keep its glow, and never get up.
        if (hit.Body is not null)
            StopShooting();

        if (hit.Body is { } body && CanLift(body))
            Catch(body, hit.Point);
        else
            _gunSource.PlayOnce(_missClip);

        if (isHit)
        {
            _shotEndParticle.Transform.Position = hit.Point;
            _shotEndParticle.Play();
        }

        _shotParticle.Play();
    }

    public override void StopShooting()
    {
        // Tests only for null. A body destroyed while it was held is not null, so the clean-up
        // below still runs for it.
        if (_currentCatchedObject is null)
            return;

        _gunSource.Stop();
        _gunSource.PlayOnce(_stopClip);
        _currentCatchedCharacter.IfAlive()?.RagdollCharacterController.ChangeCanStandUp(true);
        _currentCatchedInteractableObject?.MeshRenderersContainers.ForEach(meshes => meshes.RemoveMaterial(_rayMaterial));
        (_currentCatchedObject, _currentCatchedInteractableObject, _currentCatchedCharacter) = (null, null, null);
        Effect.SetActive(false);
        Ray.Deactivate();
    }

    public void Pin() => _currentCatchedObject.IfAlive()?.IsKinematic = true;

    public void Unpin() => _currentCatchedObject.IfAlive()?.IsKinematic = false;

    public void Update()
    {
        // True both when nothing is held, where StopShooting returns at once, and when the held
        // body is gone, where it cleans up.
        if (!_currentCatchedObject.IsAlive())
        {
            StopShooting();
            return;
        }

        Vector3 caught = _currentCatchedObject.Transform.PointToWorld(_currentCatchLocalOffcet);
        // At the default speed, a body that is half a metre out of place gets 10 metres a second.
        _desiredVelocity = GravityHold.Steer(ShotPosition, caught, _catchDistance, (RayStart, RayNear, RayMiddle, RayEnd)) * _speed;
    }

    public void UpdatePhysics() => _currentCatchedObject.IfAlive()?.Velocity = _desiredVelocity;

    /// <summary>
    /// A body with no InteractableObject above it can be lifted: the titan test then gives null,
    /// which is not true.
    /// </summary>
    private static bool CanLift(Body body) =>
        body.GetInParents<TrainSegment>() is null && body.GetInParents<InteractableObject>()?.IsTitan() != true;

    private void Catch(Body body, Vector3 point)
    {
        _currentCatchedObject = body;
        _currentCatchLocalOffcet = body.Transform.PointToLocal(point);
        _catchDistance = Vector3.Distance(ShotPosition.Position, body.WorldCenterOfMass);
        Effect.SetActive(true);
        Ray.Activate();
        // Needs the three fields set above. Without it, a physics step that came before the next
        // frame would move this body with the velocity of the last hold.
        Update();
        _gunSource.PlayOnce(_catchClip);
        _gunSource.Play();

        _currentCatchedInteractableObject = body.GetInParents<InteractableObject>();
        _currentCatchedInteractableObject?.MeshRenderersContainers.ForEach(meshes => meshes.ApplyMaterial(_rayMaterial));
        _currentCatchedCharacter = _currentCatchedInteractableObject?.GetInteractive<ICharacter>();
        if (_currentCatchedCharacter?.RagdollCharacterController is not { } character)
            return;

        Log.Info("CHARATER FOUND");
        character.LoseBalanceImmediatly();
        character.ChangeCanStandUp(false);
    }
}
