namespace Tarnwick.Toolkit.Posing;

/// <summary>The kick of a held gun. It dies away within the time between two shots, so that a burst stays on target.</summary>
public sealed class GunRecoil : Component
{
    private const float LongestSeconds = 0.25f;
    private const float SecondsAMinute = 60f;

    private static readonly RecoilProfile Ordinary = new();

    private RecoilProfile _profile = Ordinary;
    private float _seconds = LongestSeconds;
    private float _remaining;
    private float _stray;

    /// <summary>How the gun is displaced now, in its own frame.</summary>
    public Pose Offset
    {
        get
        {
            float kick = _remaining * _remaining;
            return new Pose(new Vector3(0f, 0f, -_profile.Push * kick), Quaternion.FromAngles(-_profile.Climb * kick, _stray * kick, 0f));
        }
    }

    public void Load(RecoilProfile? profile, float shotsAMinute)
    {
        _profile = profile ?? Ordinary;
        _seconds = shotsAMinute > 0f ? MathF.Min(SecondsAMinute / shotsAMinute, LongestSeconds) : LongestSeconds;
        _remaining = 0f;
    }

    public void Play()
    {
        if (IsRunning)
            (_remaining, _stray) = (1f, Chance.Range(-_profile.Stray, _profile.Stray));
    }

    /// <summary>The burst is over: the gun settles straight back on to its line.</summary>
    public void Stop() => _stray = 0f;

    protected override void AfterUpdates() => _remaining = MathF.Max(_remaining - Clock.DeltaTime / _seconds, 0f);

    protected override void WhenDisabled() => _remaining = 0f;
}
