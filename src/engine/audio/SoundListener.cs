namespace Tarnwick.Engine.Audio;

/// <summary>The ears. The one enabled last is heard through; without any, sounds play as if they had no place.</summary>
public sealed class SoundListener : Component
{
    private static readonly List<SoundListener> Enabled = [];

    static SoundListener() => Runtime.OnReset(Enabled.Clear);

    public static SoundListener? Current => Enabled.Count > 0 ? Enabled[^1] : null;

    protected override void WhenEnabled() => Enabled.Add(this);

    protected override void WhenDisabled() => Enabled.Remove(this);
}
