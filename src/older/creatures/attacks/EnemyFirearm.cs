/*
 * Fires projectiles from a routine that StartShooting begins and StopShooting or disabling ends.
 * KeepShooting keeps the rhythm and the pauses between bursts, and calls Shoot for each round.
 * Shoot launches the projectiles, then plays one sound, shows one effect and tells OnShot.
 * Projectiles and effects are both copies made by Emit, which also sets their end.
 */
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;

public enum FirearmHoldType { TwoHand, OneHand }

/// <summary>A gun for enemies and scenery, which throws physical projectiles at a fixed rate from when it is started.</summary>
public sealed class EnemyFirearm : Component
{
    private const float SecondsAMinute = 60f;
    private const float LeftoverSeconds = 5f;
    private const float PitchSpread = 0.1f;

    [Authored] internal SceneObject _projectile = null!;
    [Authored] internal Transform _projectilePosition = null!;
    [Authored] internal SoundSource _shootAudioSource = null!;
    [Authored] internal SoundClip? _audioClip;
    [Authored] internal SceneObject _effect = null!;
    [Authored] internal Vector3 _effectScale = Vector3.One;

    /// <summary>Rounds a minute.</summary>
    [Authored] internal float _fireRate;
    [Authored] internal FirearmHoldType _firearmHoldType;
    [Authored] internal int _bulletsAmount = 1;

    /// <summary>The most that a projectile is pitched, and rolled, in degrees.</summary>
    [Authored] internal Vector2 _randomAngle;
    [Authored] internal bool _burstFire;
    [Authored] internal int _bulletsCountInBurst = 3;
    [Authored] internal float _timeBetweenBurst = 1f;
    [Authored] internal float _force;
    [Authored] internal ForceKind _forceMode;

    private int _shotsInBurst;
    private Routine? _shooting;

    public Callback OnShot { get; set; } = new();

    public FirearmHoldType FirearmHoldType => _firearmHoldType;

    public void StartShooting()
    {
        // A rate of zero would make the wait between rounds endless, and a second routine would
        // double the rate of fire.
        if (_fireRate > 0f && _shooting is not { IsRunning: true })
            _shooting = StartRoutine(KeepShooting());
    }

    public void StopShooting() => _shooting?.Stop();

    protected override void WhenDisabled() => StopShooting();

    private IEnumerator<Wait> KeepShooting()
    {
        for (float pauseEnd = 0f; ;)
        {
            // The wait comes first, so the first shot is one interval late: at 600 rounds a
            // minute, 0.1 seconds after the start.
            yield return Wait.Seconds(SecondsAMinute / _fireRate);
            // The routine keeps ticking through a pause, so the pause ends on a tick. With an
            // interval of 0.4 seconds and a pause of 1, the next shot comes after 1.2.
            if (Clock.Time < pauseEnd)
                continue;

            Shoot();
            // The count is a field and outlives a stop, so a burst broken off goes on where it
            // was. The end of the pause is local and is forgotten.
            if (_burstFire && ++_shotsInBurst >= _bulletsCountInBurst)
                (_shotsInBurst, pauseEnd) = (0, Clock.Time + _timeBetweenBurst);
        }
    }

    private void Shoot()
    {
        // Several projectiles still count as one shot, with one sound and one call of OnShot.
        for (int i = 0; i < _bulletsAmount; i++)
            Launch();

        // The pitch follows the time scale: at half speed it lies between 0.4 and 0.6.
        _shootAudioSource.Pitch = Clock.Scale + Chance.Range(-PitchSpread, PitchSpread);
        _shootAudioSource.PlayOnce(_audioClip);
        Emit(_effect, Quaternion.Identity).Transform.LocalScale = _effectScale;
        OnShot.Invoke();
    }

    private void Launch()
    {
        var spread =
            Quaternion.FromAngles(Chance.Range(-_randomAngle.X, _randomAngle.X), 0f, Chance.Range(-_randomAngle.Y, _randomAngle.Y));
        SceneObject projectile = Emit(_projectile, spread);
        // The projectile must carry a Body. Its forward direction already includes the spread, so
        // the force follows the turned copy, not the muzzle.
        projectile.Require<Body>().AddForce(projectile.Transform.Forward * _force, _forceMode);
    }

    private SceneObject Emit(SceneObject template, Quaternion turn)
    {
        SceneObject copy = template.Instantiate(_projectilePosition.Position, _projectilePosition.Rotation * turn);
        // Each copy is removed after 5 seconds, whether or not it hit anything, so that they do
        // not pile up.
        copy.Destroy(LeftoverSeconds);
        return copy;
    }
}
