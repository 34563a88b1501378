using Tarnwick.Engine.Audio;

/// <summary>The older generation's slow motion: a slider value from 0 to 1 sets the speed of time and the pitch of all sound.</summary>
public sealed class TimeService
{
    private const float SlowestScale = 0.3f;
    private const float LowestPitch = 0.02f;

    public event Action<float>? TimeValueChanged;

    public float CurentTimeScale => Clock.Scale;

    public float CurentTimeValue => Maths.InverseLerp(SlowestScale, 1f, Clock.Scale);

    public void SetTimeValue(float value)
    {
        Clock.Scale = Maths.Lerp(SlowestScale, 1f, value);
        Clock.Step = Clock.Scale * Clock.DefaultStep;
        Mixer.Pitch = Maths.Lerp(LowestPitch, 1f, Clock.Scale);
        TimeValueChanged?.Invoke(CurentTimeValue);
    }

    public void SetNormalTimeValue() => SetTimeValue(1f);
}
