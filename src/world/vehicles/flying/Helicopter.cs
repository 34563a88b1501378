namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities._Base;
using HelicopterPhysics.Gameplay;
using HelicopterPhysics.Inputs;
using HelicopterPhysics.Mechanics.Rotors;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Sensors;

/// <summary>A helicopter. It spools up as soon as it exists, and hovers for as long as it has a pilot and its main rotor.</summary>
public sealed class Helicopter : Vehicle
{
    private const float LockDepth = 128f;

    /// <summary>Brings it down at about a metre a second.</summary>
    private const float Settling = -0.15f;

    /// <summary>Between the skids, and from there to the lowest ground that they may stand on.</summary>
    private const float BellyHeight = 0.2f;
    private const float GroundReach = 0.5f;

    public HeliMainRotor MainRotorController = null!;
    public HeliTailRotor SubRotorController = null!;
    public SoundSource HelicopterSound = null!;
    public KeyboardHeliInput HeliInput = null!;
    public HeliController HelicopterController = null!;
    public VirtualCamera TPVCamera = null!;
    public VirtualCamera FPVCamera = null!;
    public Sensor? TargetSensor;

    public AimTargetTag AimAllowedTargetTags { get; set; } = AimTargetTag.All;

    public AimTargetTag AimBannedTargetTags { get; set; }

    public CastAimTargetLocker? AttackTargetLocker { get; set; }

    public bool AttackTargetLockerAimAtScreenCenterIsEnabled { get; set; }

    public AimTargetFrame? AttackTargetFrame { get; set; }

    /// <summary>On the ground and left to itself. Its weight must then rest on the skids, or it would glide down any slope.</summary>
    private bool IsParked => HeliInput is { _lift: <= 0f, _forward: 0f, _tilt: 0f }
        && Cast.Ray(Transform.PointToWorld(Vector3.Up * BellyHeight), -Transform.Up, out _, GroundReach, triggers: Triggers.Ignore);

    public bool HasAttackTargetLocker => AttackTargetLocker.IsAlive();

    public bool AttackTargetLockerIsEnabled
    {
        get => AttackTargetLocker is { AutoCheckIsEnabled: true };
        set => AttackTargetLocker?.AutoCheckIsEnabled = value;
    }

    public float EngineForce
    {
        get;
        set
        {
            HelicopterSound.Pitch = FlightControls.RotorPitch(value);
            field = value;
        }
    }

    /// <summary>Y flies forwards; x banks and turns.</summary>
    public void Move(Vector2 input)
    {
        if (!IsExploded)
            Move(new Vector3(input.X, 0f, input.Y));
    }

    /// <summary>Towards a direction in its own space, whose height is ignored.</summary>
    public void Move(Vector3 direction) => HeliInput.SetStick(new Vector2(direction.X, direction.Z), SubRotorController);

    public void Lift(float value) => HeliInput._lift = value;

    /// <summary>Lets go of the controls. It hovers, or without a pilot comes down, as nobody could get into it up there.</summary>
    public void StopMoving()
    {
        Move(Vector2.Zero);
        Lift(Driver is null ? Settling : 0f);
    }

    public override void Explode()
    {
        base.Explode();
        Move(Vector3.Zero);
        ControlShotAll(false);
    }

    public override AimTargetStatus MakeStatus(AimTargetMakeStatusArgs args)
    {
        AimTargetStatus status = base.MakeStatus(args);
        status.Tags |= AimTargetTag.Flying;
        return status;
    }

    /// <summary>What it could attack, nearest first. It leaves alone whatever flies.</summary>
    public HashSet<AimTargetFrame> MakeVisibleAndAliveTargetSet()
    {
        HashSet<AimTargetFrame> frames = [];
        foreach (Detection detection in TargetSensor?.ByDistance() ?? [])
        {
            // Whoever sits in a vehicle is attacked as part of it, and so not while it flies.
            SceneObject found = detection.Object.GetInParents<Vehicle>()?.SceneObject ?? detection.Object;
            if (AimTargetFrame.TryFromFirstComponentInParent(found, out AimTargetFrame? frame, baseScore: 1f)
                && MayAttack(frame))
                frames.Add(frame);
        }

        return frames;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        StopMoving();
    }

    protected override void WhenDisabled() => HeliInput._engine = -1f;

    // Rotors that broke off are no longer below the helicopter, but leave with it.
    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        MainRotorController.IfAlive()?.SceneObject.Destroy();
        SubRotorController.IfAlive()?.SceneObject.Destroy();
    }

    protected override void EachPhysicsStep()
    {
        bool isBroken = IsExploded || MainRotorController.Detached;
        HelicopterController.Stopped = isBroken || IsParked;
        HeliInput._engine = isBroken ? -1f : 1f;

        // The throttle stays open while it waits for a pilot, who could not lift off for seconds otherwise.
        bool isWaiting = HelicopterController.Stopped && Driver is null;
        HelicopterController._rotorController?.IsEnabled = !isWaiting;
        EngineForce = isWaiting ? 0f : HeliInput.StickyThrottle;
        if (AttackTargetLocker is not { } locker)
            return;

        if (AttackTargetLockerAimAtScreenCenterIsEnabled && Camera.Main is { } view)
            locker.Transform.LookAt(view.ViewportToWorld(new Vector3(0.5f, 0.5f, LockDepth)));

        if (locker.AutoCheckIsEnabled)
            AttackTargetFrame = locker.TargetFrame;
    }

    private bool MayAttack(AimTargetFrame frame)
    {
        AimBannedTargetTags |= AimTargetTag.Flying;
        return frame.Target?.MakeStatus() is { IsFunctional: true } status && status.Tags.Match(AimAllowedTargetTags, AimBannedTargetTags);
    }
}
