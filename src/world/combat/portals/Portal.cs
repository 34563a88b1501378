/*
 * Sends whatever the inner sensor detects to the portal of the other colour, which it asks the gun
 * for at each detection. ObjectFound resolves the detection to an entity, moves a prop at once or
 * a being through a routine of several physics steps, and enters the entity in the exit's ignore
 * list. The exit's outer sensor strikes it off again once it has left. Init must tie the portal to
 * its gun, whose destruction also ends the portal.
 */
namespace Core.Systems.InteractableSystem.PortalGun;

using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Gameplay.Entities.Building;
using Tarnwick.Engine.Audio;
using Tarnwick.Toolkit.Ragdolls;
using Tarnwick.Toolkit.Sensors;
using Tarnwick.Toolkit.Tweens;

/// <summary>One end of a pair. What enters it is thrown out of the other, which ignores the arrival until it has moved away.</summary>
public sealed class Portal : Component
{
    private const float PunchSeconds = 0.5f;

    [Authored] internal Sensor _inSensor = null!;
    [Authored] internal Sensor _outSensor = null!;
    [Authored] internal SoundSource _audioSource = null!;
    [Authored] internal SoundClip? _enterAudioClip;
    [Authored] internal float _throwForce;
    [Authored] internal float _punchScaleAmount = 0.2f;
    [Authored] internal PortalType _portalType;
    [Authored] internal float _minimalVelocity = 6f;
    /// <summary>
    /// Applies to beings only: with a _throwForce of 5, a prop is thrown with 5 and a ragdoll is
    /// pushed with 30.
    /// </summary>
    [Authored] internal float _humanoidThrowForceMult = 6f;

    // A body is sensed limb by limb, but must be moved and thrown only once.
    private readonly HashSet<Being> _passing = [];
    private Vector3 _originalScale = Vector3.One;
    private PortalGun? _portalGun;
    private Tween? _punchScaleTween;

    /// <summary>Entities that have just arrived here, and must not be sent back.</summary>
    public List<InteractableObject> IgnoredInteractables { get; } = [];

    public void Init(PortalGun portalGun)
    {
        _portalGun = portalGun;
        portalGun.OnDestoryed += DestroyPortal;
    }

    public void DestroyPortal() => SceneObject.Destroy();

    public void PulseOuterSensor() => StartRoutine(PulseAfterAStep());

    public void EnterEffects()
    {
        _punchScaleTween?.Kill();
        // A punch cut short could otherwise leave its swollen scale as the rest from which the
        // next one starts.
        Transform.LocalScale = _originalScale;
        _punchScaleTween = Transform.PunchScale(new Vector3(_punchScaleAmount), PunchSeconds);
        _audioSource.PlayOnce(_enterAudioClip);
    }

    public void TeleportProp(InteractableObject entity, Portal exit)
    {
        Transform gate = exit.Transform;
        Bounds box = entity.Bounds;
        // Brings the entity forward by its box's depth: a centre of (0, 0.5, 0) and a Z extent of
        // 1 give (0, -0.5, 1), which is then turned into the gate's own axes.
        var offset = new Vector3(box.Center.X, -box.Center.Y, box.Center.Z + box.Extents.Z);
        entity.Transform.Rotation = gate.Rotation;
        entity.Teleport(gate.Position + gate.Rotation * offset, gate.Forward * _throwForce, _minimalVelocity);
    }

    public void TeleportBeing(Being being, Portal exit)
    {
        if (_passing.Add(being))
            StartRoutine(PassThrough(being, exit.Transform.Pose));
    }

    protected override void WhenStarted()
    {
        _originalScale = Transform.LocalScale;
        _inSensor.Detected += ObjectFound;
        _outSensor.Lost += OnObjectLost;
    }

    protected override void WhenDestroyed()
    {
        // A portal that a new shot replaces goes before its gun does, and must not be called when
        // the gun goes later.
        _portalGun?.OnDestoryed -= DestroyPortal;
        _inSensor.Detected -= ObjectFound;
        _outSensor.Lost -= OnObjectLost;
    }

    /// <summary>Whoever drives goes along with the vehicle.</summary>
    private static InteractableObject? EntityOf(Detection signal)
    {
        InteractableObject? entity = signal.Object.IfAlive() is { } found && !IsMerePart(found) ? found.GetInParents<InteractableObject>() : null;
        return entity is Humanoid { DrivingVehicle: { } vehicle } ? vehicle : entity;
    }

    /// <summary>A severed limb, a trap's moving part and a lump of rubble hang in their owner's tree, but cannot take it along.</summary>
    private static bool IsMerePart(SceneObject body) =>
        body.Get<RagdollBone>() is { IsSevered: true } || (body.GetInParents<BuildingPart>() is { } piece && piece.SceneObject != body);

    private void ObjectFound(Detection signal, Sensor sensor)
    {
        // Null while the other colour has no portal, and once the gun is gone; the detection is
        // then dropped.
        Portal? exit = _portalGun.IfAlive()?.TryGetOuterPortal(_portalType);
        if (exit is null || EntityOf(signal) is not { } entity || IgnoredInteractables.Contains(entity))
            return;

        if (entity is Being being)
            TeleportBeing(being, exit);
        else
            TeleportProp(entity, exit);

        EnterEffects();
        // Further limbs of the same body get this far too. A second entry would outlast the single
        // Remove in OnObjectLost, and the entity would stay ignored.
        if (exit.IgnoredInteractables.Contains(entity))
            return;

        exit.IgnoredInteractables.Add(entity);
        exit.PulseOuterSensor();
        exit.EnterEffects();
    }

    private void OnObjectLost(Detection signal, Sensor sensor)
    {
        // A body has left only when its last limb has.
        if (EntityOf(signal) is { } entity && !sensor.Detections.Any(other => other != signal && EntityOf(other) == entity))
            IgnoredInteractables.Remove(entity);
    }

    private IEnumerator<Wait> PulseAfterAStep()
    {
        yield return Wait.PhysicsStep;
        _outSensor.Pulse();
    }

    private IEnumerator<Wait> PassThrough(Being being, Pose exit)
    {
        // Only humanoids are waited for. One that is destroyed meanwhile ends the wait, and the
        // checks below skip the steps that need a living ragdoll.
        while (being is Humanoid { IsInitialized: false } && being.IsAlive())
            yield return Wait.EndOfFrame;

        RagdollRig ragdoll = being.RagdollAnimator;
        // Stood up a step ahead, because Place measures the limbs in the pose that they have by
        // then.
        ragdoll.IfAlive()?.Stand();
        yield return Wait.PhysicsStep;

        if (ragdoll.IsAlive())
            PortalArrival.Place(ragdoll, exit);

        yield return Wait.PhysicsStep;

        ragdoll.IfAlive()?.Fall();
        ragdoll.IfAlive()?.PushAll(Transform.Forward * (_throwForce * _humanoidThrowForceMult));
        // Released last, and for a dead being as well: until then TeleportBeing turns away the
        // other limbs of the same body.
        _passing.Remove(being);
    }
}
