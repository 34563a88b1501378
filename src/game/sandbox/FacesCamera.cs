namespace CodeBase.Gameplay.Helpers;

using Tarnwick.Engine.Rendering;

/// <summary>Keeps a flat picture square to the view.</summary>
public sealed class FacesCamera : Component
{
    protected override void AfterUpdates()
    {
        if (Camera.Main is { } camera)
            Transform.Rotation = camera.Transform.Rotation;
    }
}
