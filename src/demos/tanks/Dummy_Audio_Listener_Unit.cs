namespace Pelloran.Ironrut;

using Tarnwick.Engine.Audio;

/// <summary>A listener that stands in for one frame, until a tank's camera has brought its own.</summary>
public sealed class Dummy_Audio_Listener_Unit : Component
{
    protected override void WhenCreated()
    {
        if (Get<SoundListener>() is null || Scene.FindAll<SoundListener>().Count > 1)
            Leave();
    }

    protected override void EachFrame() => Leave();

    private void Leave()
    {
        Get<SoundListener>()?.DestroyComponent();
        DestroyComponent();
    }
}
