/*
 * Two routines run side by side: KeepShooting ticks once every shot period, and TimeBurst raises
 * _waiting for the pause after a burst and lowers it at the end. Shoot starts the next TimeBurst
 * once the last has run out, so a burst's time counts from its first shot. Disabling stops both
 * routines.
 */
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;

/// <summary>Fires projectiles along its forward axis, in bursts with pauses between them.</summary>
public sealed class ProjectileTester : Component
{
    private const float FlightSeconds = 5f;
    private const float PitchSpread = 0.1f;

    [Authored] internal Body _projectile = null!;
    [Authored] internal SoundSource _shootAudioSource = null!;
    [Authored] internal SoundClip? _audioClip;
    [Authored] internal SceneObject _muzzleEffect = null!;
    [Authored] internal Vector3 _effectScale = Vector3.One;
    [Authored] internal float _shotPeriod;

    /// <summary>The least and the most seconds.</summary>
    [Authored] internal Vector2 _burstTime, _waitingAfterBurstTime;

    /// <summary>The most degrees of pitch and of roll.</summary>
    [Authored] internal Vector2 _randomAngle;
    [Authored] internal float _force;
    [Authored] internal ForceKind _forceMode;

    private Routine? _burst;
    private bool _waiting;

    protected override void WhenEnabled()
    {
        // A routine stopped in the middle of a pause leaves this raised, and no shot would then
        // come to start a new burst.
        _waiting = false;
        StartRoutine(KeepShooting());
        _burst = StartRoutine(TimeBurst());
    }

    protected override void WhenDisabled() => StopAllRoutines();

    private static float EitherWay(float most) => Chance.Range(-most, most);

    private IEnumerator<Wait> KeepShooting()
    {
        while (true)
        {
            yield return Wait.Seconds(_shotPeriod);
            // Based on the clock's scale, so the sound deepens in slow motion: at 0.5 the pitch
            // falls between 0.4 and 0.6.
            _shootAudioSource.Pitch = Clock.Scale + EitherWay(PitchSpread);
            if (!_waiting)
                Shoot();
        }
    }

    private IEnumerator<Wait> TimeBurst()
    {
        yield return Wait.Seconds(Chance.Range(_burstTime.X, _burstTime.Y));
        _waiting = true;
        yield return Wait.Seconds(Chance.Range(_waitingAfterBurstTime.X, _waitingAfterBurstTime.Y));
        _waiting = false;
    }

    private void Shoot()
    {
        // Holds for the first shot after a pause, as TimeBurst has ended by then.
        if (_burst is not { IsRunning: true })
            _burst = StartRoutine(TimeBurst());

        // Multiplied on the right, so the spread is about this object's own axes; yaw gets none.
        Quaternion heading = Transform.Rotation * Quaternion.FromAngles(EitherWay(_randomAngle.X), 0f, EitherWay(_randomAngle.Y));
        Body projectile = _projectile.Instantiate(Transform.Position, heading);
        projectile.AddForce(projectile.Transform.Forward * _force, _forceMode);

        // Only the body goes: the projectile stays where it then is, to show the spread.
        projectile.DestroyComponent(FlightSeconds);
        _shootAudioSource.PlayOnce(_audioClip);

        // The flash takes the unspread rotation, so it stays in line with the barrel while the
        // shots scatter.
        SceneObject flash = _muzzleEffect.Instantiate(Transform.Position, Transform.Rotation);
        flash.Transform.LocalScale = _effectScale;
        flash.Destroy(FlightSeconds);
    }
}
