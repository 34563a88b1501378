/*
 * Tracks the bodies that the sensor finds and loses, and applies two forces to each in every
 * physics step. People are also handled once per puppet: felled, changed in pace, or both, as the
 * mode's flags say. _handled lists the puppets met in the current step, and _hurried those whose
 * pace is changed; whoever is only in the second has left and gets the normal pace back.
 */
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;
using Tarnwick.Toolkit.Sensors;

/// <summary>What a <see cref="PushPad"/> does to people. Auto picks one of the others by the pad's strength.</summary>
[Flags]
public enum PushPadPuppetInteractionMode { None = 0, Auto = 1, Speed = 2, Unpin = 4 }

/// <summary>Pushes everything on it along its forward axis. A weak one changes how fast people walk, a strong one fells them.</summary>
public sealed class PushPad : Component
{
    [Authored] internal Sensor _sensor = null!;
    [Authored] internal float _forceScale = 10f;
    [Authored] internal ForceKind _forceMode = ForceKind.Acceleration;
    [Authored] internal float _liftForceScale = 0.1f;
    [Authored] internal ForceKind _liftForceMode = ForceKind.Acceleration;
    [Authored] internal PushPadPuppetInteractionMode _puppetInteractionMode = PushPadPuppetInteractionMode.Auto;
    [Authored] internal float _puppetAutoUnpinForceScaleThreshold = 12f;
    [Authored] internal float _puppetSpeedGainPerForceScale = 0.1f;
    [Authored] internal float _puppetSpeedGainMax = 5f;
    [Authored] internal float _puppetSpeedLossMax = 0.95f;
    [Authored] internal float _puppetSpeedLossScale = 1f;

    private readonly HashSet<Body> _detectedRigidbodies = [];
    private readonly HashSet<Puppet> _handled = [];

    /// <summary>Whose pace has been changed. Kept by puppet, as a muscle may be cut off or destroyed on the pad.</summary>
    private readonly Dictionary<Puppet, PushPadPuppet> _hurried = [];

    public Vector3 GetPushDirection() => Transform.Forward;

    public Vector3 GetLiftDirection() => Transform.Forward;

    public void AddRigidbody(Body body) => _detectedRigidbodies.Add(body);

    public void RemoveRigidbody(Body body) => _detectedRigidbodies.Remove(body);

    public void AutoSetFlags()
    {
        // Without Auto the authored flags stand. Auto is kept in the result, so the choice is made
        // again at each detection and follows a changed force. With the default threshold of 12, a
        // force of 10 gives Speed and 12 gives Unpin.
        if (!Does(PushPadPuppetInteractionMode.Auto))
            return;

        bool isStrong = _forceScale >= _puppetAutoUnpinForceScaleThreshold;
        _puppetInteractionMode =
            PushPadPuppetInteractionMode.Auto | (isStrong ? PushPadPuppetInteractionMode.Unpin : PushPadPuppetInteractionMode.Speed);
    }

    /// <summary>Whoever walks against the push is slowed.</summary>
    public void SetSpeed(PushPadPuppet puppet)
    {
        // The cosine of the angle between push and facing on the level: 1 along the push, 0 across
        // it, -1 against it.
        float agreement =
            Vector3.Dot(GetPushDirection().Horizontal.Normalized, puppet.CharacterAnimation.Transform.Forward.Horizontal.Normalized);
        if (agreement < 0f)
            agreement *= _puppetSpeedLossScale;

        // With the defaults the gain is 0.1 * 10 = 1. Walking along the push gives a multiplier of
        // 2, across it 1, and against it 0.05, because the loss is held to 0.95 and the walker
        // never stops or reverses.
        float gain = MathF.Min(_puppetSpeedGainPerForceScale * _forceScale, _puppetSpeedGainMax) * agreement;
        puppet.SetSpeedMultiplier(1f + Maths.Clamp(gain, -_puppetSpeedLossMax, _puppetSpeedGainMax));
        _hurried[puppet.Master] = puppet;
    }

    public void ClearSpeed(PushPadPuppet puppet)
    {
        puppet.SetSpeedMultiplier(1f);
        _hurried.Remove(puppet.Master);
    }

    protected override void WhenCreated()
    {
        _sensor.Detected += Detected;
        _sensor.Lost += Lost;
    }

    /// <summary>
    /// _handled is empty between steps, so everybody counts as absent and gets the normal pace
    /// back.
    /// </summary>
    protected override void WhenDisabled() => ClearSpeedsOfAbsent();

    protected override void EachPhysicsStep()
    {
        // Lost cannot remove a body whose object is already destroyed, since BodyOf then finds
        // nothing, so such bodies are dropped here before they are used.
        _detectedRigidbodies.RemoveWhere(static body => !body.IsAlive());
        foreach (Body body in _detectedRigidbodies)
        {
            // Several muscles of one puppet may be on the pad. Add succeeds for the first alone,
            // while the forces below go to each body.
            if (PushPadPuppet.TryFrom(body, out PushPadPuppet puppet) && _handled.Add(puppet.Master))
                Handle(puppet);

            body.AddForce(GetPushDirection() * _forceScale, _forceMode);
            body.AddForce(GetLiftDirection() * _liftForceScale, _liftForceMode);
        }

        // Must run before _handled is cleared, or those still on the pad would lose their changed
        // pace in every step.
        ClearSpeedsOfAbsent();
        _handled.Clear();
    }

    private bool Does(PushPadPuppetInteractionMode what) => (_puppetInteractionMode & what) != 0;

    private void Handle(PushPadPuppet puppet)
    {
        // A giant is not felled, but its pace can still be changed below.
        if (Does(PushPadPuppetInteractionMode.Unpin) && !Havoc.IsGiant(puppet.OriginMuscleRelay))
            puppet.Unpin();
        if (Does(PushPadPuppetInteractionMode.Speed))
            SetSpeed(puppet);
    }

    private void ClearSpeedsOfAbsent()
    {
        // ClearSpeed removes entries during this loop, which Dictionary permits for Remove but not
        // for adding.
        foreach ((Puppet master, PushPadPuppet puppet) in _hurried)
        {
            if (!_handled.Contains(master))
                ClearSpeed(puppet);
        }
    }

    private void Detected(Detection detection, Sensor sensor)
    {
        AutoSetFlags();
        if (Havoc.BodyOf(detection) is { } body)
            AddRigidbody(body);
    }

    private void Lost(Detection detection, Sensor sensor)
    {
        if (Havoc.BodyOf(detection) is { } body)
            RemoveRigidbody(body);
    }
}
