/*
 * Keeps a hint above its Target, turned to the main camera, with a dot on the target and a line
 * between them, and passes presses of its button on through Clicked.
 */
using Tarnwick.Engine.Rendering;

/// <summary>A button that floats over something to pick up, with a line down to it. It is on no template.</summary>
public sealed class GrabHint : Component
{
    [Authored] internal Transform _hintRoot = null!;
    [Authored] internal Transform _hintDot = null!;
    [Authored] internal Transform _hintStartLinePoint = null!;
    [Authored] internal LineVisual _hintLine = null!;
    [Authored] internal UIButton? _button;
    [Authored] internal float _offcet = 0.5f;

    public event Action? Clicked;

    public Transform? Target { get; set; }

    protected override void WhenCreated() => _button?.ButtonClicked += Click;

    protected override void EachFrame()
    {
        // Without a living target the hint stays where it last was; it is not hidden here.
        if (!Target.IsAlive())
            return;

        _hintRoot.Position = Target.Position + Vector3.Up * _offcet;
        if (Camera.Main is { } camera)
            _hintRoot.LookAt(camera.Transform.Position);
        // The line's ends are read only after the root and the dot have moved, so they match this
        // frame. The line must already have two points.
        _hintDot.Position = Target.Position;
        (_hintLine.Points[0], _hintLine.Points[1]) = (_hintStartLinePoint.Position, _hintDot.Position);
    }

    private void Click(UIButton button)
    {
        Log.Info("Grab hint clicked!");
        Clicked?.Invoke();
    }
}
