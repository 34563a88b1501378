namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities.Beings;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>Holds the body that it points at in the air for as long as the trigger is down, and can fling it away.</summary>
public sealed class GravityGun : RangeWeapon
{
    /// <summary>What all that hangs together gains in a physics step: pulled at alone, a door would come off its car.</summary>
    private const float PressingSpeed = 1f;

    /// <summary>Takes off the spin that a thing is lifted with, or it would go on swinging round the caught point.</summary>
    private const float SpinDamping = 5f;

    [Authored] internal Material _rayMaterial = null!;
    [Authored] internal ParticleEmitter _shotParticle = null!;
    [Authored] internal ParticleEmitter _shotEndParticle = null!;
    [Authored] internal ParticleEmitter _pushParticle = null!;
    [Authored] internal ParticleEmitter _pushParticleEnd = null!;
    [Authored] internal float _pushVelocity = 25f;
    [Authored] internal SoundSource _gunSource = null!;
    [Authored] internal SoundClip? _catchClip;
    [Authored] internal SoundClip? _missClip;
    [Authored] internal SoundClip? _stopClip;
    [Authored] internal Callback _doAfterPush = new();

    /// <summary>Metres a second for each metre that the held body is out of place.</summary>
    [Authored] internal float _speed = 20f;

    private Body? _currentCatchedObject;
    private InteractableObject? _currentCatchedInteractableObject;
    private Vector3 _currentCatchLocalOffcet;
    private float _catchDistance;
    private Vector3 _desiredVelocity;

    /// <summary>Raised with an empty record at each pull of the trigger. The shot reactors never hear of it.</summary>
    public new event Action<ShotData>? Shoted;

    public event Action? OnObjectCached;

    public event Action? OnObjectDropped;

    public event Action<GravityGun>? OnUngrabed;

    public string Name => "GRAVITY GUN";

    public Transform RayStart { get; set; } = null!;

    public Transform RayNear { get; set; } = null!;

    public Transform RayMiddle { get; set; } = null!;

    public Transform RayEnd { get; set; } = null!;

    /// <summary>Shown while a body is held.</summary>
    public SceneObject Effect { get; set; } = null!;

    public BezierLine Ray { get; set; } = null!;

    /// <summary>What is held: the entity, or a loose body.</summary>
    public Transform? Load => _currentCatchedInteractableObject.IfAlive()?.Transform ?? _currentCatchedObject.IfAlive()?.Transform;

    public override void Shot()
    {
        TakeAim();
        bool isHit = Cast.Ray(_shotPosition.Position, _shotPosition.Forward, out RayHit hit, _distance, _mask, Triggers.Ignore);
        if (hit.Body is { } body)
            Catch(body, hit.Point);
        else
            _gunSource.PlayOnce(_missClip);

        if (isHit)
            PlayAt(_shotEndParticle, hit.Point);
        Shoted?.Invoke(default);
        _shotParticle.Play();
    }

    public override void StopShooting()
    {
        if (_currentCatchedObject is not null)
        {
            _currentCatchedObject = null;
            _gunSource.Stop();
            _gunSource.PlayOnce(_stopClip);
        }

        ReleaseEntity();
        Effect.SetActive(false);
        Ray.Deactivate();
        OnObjectDropped?.Invoke();
    }

    public override void Ungrab()
    {
        base.Ungrab();
        StopShooting();
        OnUngrabed?.Invoke(this);
    }

    public void Push()
    {
        if (_currentCatchedObject.IfAlive() is not { } body)
        {
            _gunSource.PlayOnce(_missClip);
            return;
        }

        TakeAim();
        _pushParticle.Play();
        PlayAt(_pushParticleEnd, RayEnd.Position);
        var being = _currentCatchedInteractableObject.IfAlive() as Being;
        StopShooting();
        _doAfterPush.Invoke();

        Vector3 push = _shotPosition.Forward * _pushVelocity;
        if (being is not null)
        {
            being.RagdollAnimator.Fall();
            being.RagdollAnimator.PushAll(push);
            (being as Humanoid)?.PlayRandomScaryToFallClip();
        }
        else
        {
            foreach (Body part in body.Joined)
            {
                part.IsContinuous = true;
                part.AddForce(push, ForceKind.VelocityChange);
            }
        }
    }

    protected override void WhenEnabled()
    {
        // Its shots go past the reactors, so there are none to start.
    }

    protected override void WhenDisabled()
    {
        if (_currentCatchedObject is not null)
            StopShooting();
    }

    protected override void AfterUpdates()
    {
        if (_currentCatchedObject.IsAlive())
            Steer(_currentCatchedObject);
        else if (_currentCatchedObject is not null)
            StopShooting();
    }

    /// <summary>Gathers speed from step to step, so that what something solid stops is only pressed against it.</summary>
    protected override void EachPhysicsStep()
    {
        if (_currentCatchedObject.IfAlive() is not { } body)
            return;

        float progress = Vector3.Dot(body.Velocity, _desiredVelocity.Normalized);
        Vector3 pull = _desiredVelocity.ClampedTo(PressingSpeed + MathF.Max(progress, 0f)) - body.Velocity;
        foreach (Body part in body.Joined)
            part.Velocity += pull;

        body.AngularVelocity /= 1f + SpinDamping * Clock.Step;
    }

    private static void PlayAt(ParticleEmitter effect, Vector3 point)
    {
        effect.Transform.Position = point;
        effect.Play();
    }

    private void Catch(Body body, Vector3 point)
    {
        ReleaseEntity();
        _currentCatchedObject = body;

        // A severed limb still hangs in its owner's tree.
        bool isLooseLimb = body.Get<RagdollBone>() is { IsSevered: true };
        _currentCatchedInteractableObject = isLooseLimb ? null : body.GetInParents<InteractableObject>();
        _currentCatchLocalOffcet = body.Transform.PointToLocal(point);
        _catchDistance = Vector3.Distance(_shotPosition.Position, body.WorldCenterOfMass);

        Effect.SetActive(true);
        Ray.Activate();
        Steer(body);
        _gunSource.PlayOnce(_catchClip);
        _gunSource.Play();
        InteractableObjectHighlighter.HighlightInteractableObject(_currentCatchedInteractableObject, _rayMaterial);
        (_currentCatchedInteractableObject as Being)?.KeepDown(this);
        OnObjectCached?.Invoke();
    }

    private void ReleaseEntity()
    {
        if (_currentCatchedInteractableObject.IsAlive())
        {
            InteractableObjectHighlighter.UnhighlightInteractableObject(_currentCatchedInteractableObject);
            (_currentCatchedInteractableObject as Being)?.LetUp(this);
        }

        _currentCatchedInteractableObject = null;
    }

    private void Steer(Body body)
    {
        Vector3 caught = body.Transform.PointToWorld(_currentCatchLocalOffcet);
        _desiredVelocity = GravityHold.Steer(_shotPosition, caught, _catchDistance, (RayStart, RayNear, RayMiddle, RayEnd)) * _speed;
    }
}
