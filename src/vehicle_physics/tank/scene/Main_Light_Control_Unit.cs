namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;

/// <summary>Marks the light by whose strength dust is dimmed.</summary>
public sealed class Main_Light_Control_Unit : SceneUnit<Main_Light_Control_Unit>
{
    public Light? Main_Light;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Main_Light ??= Get<Light>();
    }
}
