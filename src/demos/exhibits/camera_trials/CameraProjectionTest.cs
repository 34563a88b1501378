using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>Keeps a widget, anchored at the middle of its canvas, over an object of the world.</summary>
public sealed class CameraProjectionTest : Component
{
    [Authored] internal UiRect _canvasRect = null!;
    [Authored] internal Camera _camera = null!;
    [Authored] internal Transform _target = null!;
    [Authored] internal UiRect _rectTransform = null!;

    protected override void EachFrame() =>
        _rectTransform.Offset = _camera.WorldToViewport(_target.Position).XY * _canvasRect.Size - _canvasRect.Size / 2f;
}
