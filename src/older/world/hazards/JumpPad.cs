/*
 * Answers each detection by launching the body, then restarting the sound and the visual punch.
 * Detected sends a frail muscle to TryLaunch, which throws the whole puppet, and anything else
 * straight to Launch. _launchTimes holds the recent throws, so that the limbs following the first
 * one do not add to it.
 */
namespace Game.Older;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;
using Tarnwick.Toolkit.Sensors;
using Tarnwick.Toolkit.Tweens;

/// <summary>Throws whatever comes onto it along its up axis. A person is felled and thrown whole.</summary>
public sealed class JumpPad : Component
{
    [Authored] internal Sensor _sensor = null!;
    [Authored] internal SoundSource _audioSource = null!;
    [Authored] internal Transform _pushVisualRoot = null!;
    [Authored] internal float _forceScale;
    [Authored] internal ForceKind _forceMode = ForceKind.VelocityChange;
    [Authored] internal bool _resetVerticalVelocity = true;
    [Authored] internal Vector3 _visualPunchForce;
    [Authored] internal float _visualPunchDuration;

    /// <summary>Muscles that arrive within this many seconds of each other throw their puppet once.</summary>
    [Authored] internal float _puppetRepeatDelay = 0.06f;

    private readonly Dictionary<Puppet, float> _launchTimes = [];

    protected override void WhenCreated() => _sensor.Detected += Detected;

    private void Detected(Detection detection, Sensor sensor)
    {
        if (Havoc.BodyOf(detection) is not { } body)
            return;

        if (Havoc.FrailMuscleOf(body) is not { } muscle)
            Launch(body);
        else if (!TryLaunch(muscle))
            return;

        _audioSource.Stop();
        _audioSource.Play();
        // An interrupted punch would leave the visual displaced, so it is stopped and put back
        // before the next.
        Tween.KillAll(_pushVisualRoot);
        _pushVisualRoot.LocalPosition = Vector3.Zero;
        _pushVisualRoot.PunchPosition(_visualPunchForce, _visualPunchDuration);
    }

    private bool TryLaunch(Muscle arrived)
    {
        arrived.KnockLoose();
        // Old entries must go first, as TryAdd refuses a puppet still listed. With a delay of
        // 0.06, a throw at 5.00 blocks an arrival at 5.04 but not one at 5.10.
        foreach ((Puppet puppet, float launched) in _launchTimes)
        {
            if (Clock.Time - launched > _puppetRepeatDelay)
                _launchTimes.Remove(puppet);
        }

        if (!_launchTimes.TryAdd(arrived.Puppet, Clock.Time))
            return false;

        foreach (Muscle muscle in arrived.Puppet.Muscles.Where(static muscle => !muscle.IsSevered))
            Launch(muscle.Body);

        return true;
    }

    private void Launch(Body body)
    {
        // Makes the throw equally high however fast the body fell: on a level pad with a velocity
        // change of 10, a fall at 8 leaves at 10 and not at 2.
        if (_resetVerticalVelocity)
            body.Velocity = body.Velocity.Horizontal;

        body.AddForce(Transform.Up * _forceScale, _forceMode);
    }
}
