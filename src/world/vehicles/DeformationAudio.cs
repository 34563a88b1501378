/*
 * Plays a crash sound when the deformer reports a blow. Crunch drops blows that are too weak or
 * come too soon, picks a set of clips by kind and strength, and then sets the time before which
 * further blows stay silent.
 */
using Tarnwick.Engine.Audio;

/// <summary>The crunch of a vehicle's bodywork, chosen by the strength of the blow.</summary>
public sealed class DeformationAudio : Component
{
    [Authored] internal VehicleDeformer _vehicleDeformer = null!;
    [Authored] internal SoundSource _crashSource = null!;
    [Authored] internal SoundClip[] _collisionDamageClips = [];
    [Authored] internal SoundClip[] _mediumCollisionDamageClips = [];
    [Authored] internal SoundClip[] _strongeCollisionDamageClips = [];
    [Authored] internal SoundClip[] _squeezeDamageClips = [];
    [Authored] internal float _minDamageMagnitude;
    [Authored] internal float _minCollisionStayDamageMagnitude;
    [Authored] internal float _mediumCollisionDamageMagnitude;
    [Authored] internal float _strongCollisionDamageMagnitude;

    /// <summary>The least and the most seconds of silence after a crunch.</summary>
    [Authored] internal Vector2 _delayRange;

    [Authored] internal Vector2 pitchRange = Vector2.One;

    /// <summary>
    /// On the scale of Clock.Time. It starts at zero, so the first blow need not wait.
    /// </summary>
    private float _readyTime;

    /// <summary>
    /// Subscribed once, at creation, and not each time the component is enabled.
    /// </summary>
    protected override void WhenCreated() => _vehicleDeformer.OnDamageAction += Crunch;

    private void Crunch(DamageData blow)
    {
        float strength = blow.DamageForce.Length();
        // A squeeze has to reach both minimums, a collision only the first.
        if (strength < _minDamageMagnitude || (blow.FromStayCollision && strength < _minCollisionStayDamageMagnitude)
            || Clock.Time < _readyTime)
            return;

        // A limit belongs to the stronger set: with limits of 5 and 10, a strength of 5 is medium
        // and 10 is strong. Squeezes have one set for all strengths.
        SoundClip[] clips = blow.FromStayCollision ? _squeezeDamageClips
            : strength < _mediumCollisionDamageMagnitude ? _collisionDamageClips
            : strength < _strongCollisionDamageMagnitude ? _mediumCollisionDamageClips
            : _strongeCollisionDamageClips;
        _crashSource.Pitch = Chance.Range(pitchRange.X, pitchRange.Y);
        // An empty set plays nothing, yet the silence below still begins.
        if (clips.Length > 0)
            _crashSource.PlayOnce(clips.Random());

        _readyTime = Clock.Time + Chance.Range(_delayRange.X, _delayRange.Y);
    }
}
