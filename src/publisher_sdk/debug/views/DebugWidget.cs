/*
 * Tells a tap from a drag by one flag, which a press clears, a drag sets and the release reads.
 * Only a release without a drag opens the panel. The end of a drag stores the offset in the
 * preferences, and enabling the widget restores it.
 */
namespace OstrelSDK.Module.Debug.DebugPanel;

using Tarnwick.Engine.UI;

/// <summary>Opens the panel when tapped. It can be dragged out of the way, and remembers where to.</summary>
public sealed class DebugWidget : Component, IPressTarget, IDragTarget
{
    public const string PositionX = "Ostrel.DebugWidgetPositionX";
    public const string PositionY = "Ostrel.DebugWidgetPositionY";

    [Authored] internal UiRect _panel = null!;
    [Authored] internal Vector2 _defaultPosition;

    private bool _isDrag;

    public void SavePosition()
    {
        Preferences.SetFloat(PositionX, _panel.Offset.X);
        Preferences.SetFloat(PositionY, _panel.Offset.Y);
    }

    public void LoadPosition()
    {
        // SavePosition writes both keys together, so finding the X key is taken to mean that Y is
        // there too.
        if (Preferences.Has(PositionX))
            _panel.Offset = new Vector2(Preferences.GetFloat(PositionX), Preferences.GetFloat(PositionY));
        else
            ResetPosition();
    }

    public void ResetPosition() => _panel.Offset = _defaultPosition;

    public void PointerPressed(PointerEvent pointer) => _isDrag = false;

    public void Dragged(PointerEvent pointer)
    {
        _isDrag = true;
        // Z is kept, because the pointer gives only two coordinates.
        _panel.Transform.Position = new Vector3(pointer.Position, _panel.Transform.Position.Z);
    }

    public void DragEnded(PointerEvent pointer) => SavePosition();

    public void PointerReleased(PointerEvent pointer)
    {
        if (!_isDrag)
            OstrelDebugConsole.Instance.SetDebugActive(true);
    }

    protected override void WhenEnabled()
    {
        _panel.Transform.SiblingIndex = 0;
        LoadPosition();
    }
}
