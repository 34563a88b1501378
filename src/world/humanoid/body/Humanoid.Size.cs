/*
 * Switches a person between three sizes and carries the change to body, health, movement, attacks,
 * cameras, sensors and voice. SetSize is the way in: it swaps the size descriptions first, and the
 * ratio properties compare the new one with the one before, so whatever reads a ratio must run
 * after the swap. Masses, speeds and forces are simply written from the description. The trigger's
 * place and the voice's pitch are worked out from references recorded before they are first
 * changed.
 */
namespace Core.Systems.InteractableSystem;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Sensors;

// Gnomes and giants. Whatever has a size of its own is changed by the ratio of the new size to the last.
public partial class Humanoid
{
    public const int ReferenceHealth = 100;

    /// <summary>Under 1, so that the trigger dips into the ground and does not merely touch it.</summary>
    private const float TriggerHeightOverRadius = 0.9f;

    [Authored] private Vector3? _referenceInteractableTriggerLocalPosition;
    [Authored] private float? _referenceMouthAudioSourcePitch;

    /// <summary>
    /// GetSizeDescription searches this list, so a size that is missing here, as None is, cannot be
    /// set.
    /// </summary>
    public static IReadOnlyList<HumanoidSizeDescription> SizeDescriptions { get; } =
        [HumanoidSizeDescription.Normal, HumanoidSizeDescription.Gnome, HumanoidSizeDescription.Giant];

    [field: Authored]
    public HumanoidSizeDescription SizeDescription { get; private set; } = HumanoidSizeDescription.Normal;

    public HumanoidSizeDescription PreviousSizeDescription { get; private set; } = HumanoidSizeDescription.Normal;

    public HumanoidSize Size => SizeDescription.Size;

    public float Scale => SizeDescription.Scale;

    /// <summary>
    /// From gnome to giant this is 4 / 0.5 = 8, and back again 0.125. Setting the same size twice
    /// gives 1, which leaves ratio-scaled values as they are.
    /// </summary>
    public float ScaleChange => Scale / PreviousSizeDescription.Scale;

    public float SensorScaleChange => SizeDescription.SensorScale / PreviousSizeDescription.SensorScale;

    public float GrabbedObjectScaleChange => SizeDescription.GrabbedObjectScale / PreviousSizeDescription.GrabbedObjectScale;

    /// <summary>
    /// Divides the person's own scale out again: under a gnome's root, scaled 0.5, a thing needs 1
    /// / 0.5 = 2 to look full-sized, and under a giant's 4 / 4 = 1.
    /// </summary>
    public float GrabbedObjectVisualLocalScale => SizeDescription.GrabbedObjectScale / Scale;

    public float HealthChange => SizeDescription.HealthPercent / PreviousSizeDescription.HealthPercent;

    public float StrikeScaleChange => SizeDescription.StrikeScale / PreviousSizeDescription.StrikeScale;

    public static HumanoidSizeDescription GetSizeDescription(HumanoidSize size) =>
        SizeDescriptions.FirstOrDefault(description => description.Size == size)
        ?? throw new ArgumentOutOfRangeException(nameof(size), size, "A person cannot be given this size.");

    public void SetSize(HumanoidSize size)
    {
        // Looked up before anything is touched, so that a refused size throws and leaves the
        // person as they were.
        HumanoidSizeDescription next = GetSizeDescription(size);
        // Must precede the trigger's move and the pitch change below, or altered values would be
        // recorded as the reference.
        OnEnableScale();
        (PreviousSizeDescription, SizeDescription) = (SizeDescription, next);
        SetScale(next.Scale);
        AnimationPlayer.Speed = next.AnimatorSpeed;
        _rigidbody.Mass = next.RigidbodyMass;
        RagdollAnimator.TotalMass = next.RagdollMass;
        // A ratio, not a total: normal to giant passes 20, giant to normal 0.05.
        _healthContainer.ScaleHealthCount(HealthChange);
        ResizeMovement(next);
        foreach (HumanoidMeleeAttack attack in Attacks)
            attack.Resize(ScaleChange, StrikeScaleChange);

        PlaceInteractableTrigger();
        // Starts from the recorded pitch, so repeated changes do not pile up.
        _mouthAudioSource?.Pitch = _referenceMouthAudioSourcePitch!.Value * next.MouthAudioSourcePitchScale;
        GrabbedObjectTryUpdateLocalScale();

        // Under an awning or beside a wall, whoever grows would be pushed into the house.
        if (ScaleChange > 1f && !IsDriving)
            StepAside(StandingRoom.ForGrown(_animator.Transform.Position, Scale));
    }

    /// <summary>
    /// Stages that a camera lacks are passed over. The follow offset is scaled only when there is
    /// no framing stage.
    /// </summary>
    private static void Rescale(VirtualCamera camera, float ratio)
    {
        if (camera.Stage<ThirdPersonStage>() is { } shoulder)
            (shoulder.Distance, shoulder.ShoulderOffset) = (shoulder.Distance * ratio, shoulder.ShoulderOffset * ratio);

        if (camera.Stage<FramingStage>() is { } framing)
            (framing.Distance, framing.TrackedOffset) = (framing.Distance * ratio, framing.TrackedOffset * ratio);
        else
            camera.Stage<FollowStage>()?.FollowOffset *= ratio;

        camera.Stage<OffsetStage>()?.Offset *= ratio;
    }

    /// <summary>Only the first time: a giant who is hidden and shown again is still a giant.</summary>
    private void OnEnableScale()
    {
        _referenceInteractableTriggerLocalPosition ??= _interactableTrigger.Transform.LocalPosition;
        _referenceMouthAudioSourcePitch ??= _mouthAudioSource?.Pitch ?? 1f;
    }

    /// <summary>The ragdoll's joints follow the scale by themselves.</summary>
    private void SetScale(float scale)
    {
        Transform.LocalScale = new Vector3(scale);
        // One camera may fill two slots; scaled twice, a ratio of 4 would become 16.
        HashSet<VirtualCamera> rescaled = [];
        foreach (VirtualCamera? camera in (VirtualCamera?[])[FreeLookCamera, AimCamera, RagdollCamera, FlyMovementCamera, FPVCamera])
        {
            if (!camera.IsAlive())
                continue;

            if (rescaled.Add(camera))
                Rescale(camera, ScaleChange);
            else
                Log.Warning($"Duplicate camera found: {camera.SceneObject.Name}");
        }

        (InteractSensor.Sensor as AreaSensor)?.Resize(SensorScaleChange);
        (AimTargetsSensor.Sensor as AreaSensor)?.Resize(SensorScaleChange);
    }

    private void ResizeMovement(HumanoidSizeDescription size)
    {
        _rootMotionMovement._rotateSpeed = size.RotateSpeed;
        _rootMotionMovement._jumpForce = size.JumpUpForce;
        _rootMotionMovement._jumpForwardForce = size.JumpForwardForce;
        _rootMotionMovement._impactToFall = size.ImpactToFall;
        _rootMotionMovement._relaxAfterFallByTime = size.RelaxAfterFallByTime;
        _flyingMovement._rotateLerp = size.FlyingRotateLerp;
        _flyingMovement._moveSpeed = size.FlyingMoveSpeed;
        _flyingMovement._rotateSpeed = size.FlyingRotateSpeed;
    }

    private void PlaceInteractableTrigger()
    {
        Transform trigger = _interactableTrigger.Transform;
        if (!SizeDescription.InteractableTriggerTouchGroundIsEnabled)
        {
            // Undoes the move to the ground when a giant shrinks.
            trigger.LocalPosition = _referenceInteractableTriggerLocalPosition!.Value;
            return;
        }

        SphereCollider sphere = trigger.Require<SphereCollider>();
        if (sphere.Center.HasDirection)
            Log.Warning("InteractableTrigger SphereCollider center is not zero!");

        // With a radius of 0.5 at scale 4 the centre is put 0.5 * 4 * 0.9 = 1.8 above the root, so
        // a sphere of world radius 2 reaches 0.2 below it.
        trigger.Position = Transform.Position + Vector3.Up * (sphere.Radius * Scale * TriggerHeightOverRadius);
    }
}
