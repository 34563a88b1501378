namespace Tarnwick.Engine.Input;

using Tarnwick.Engine.UI;

/// <summary>
/// Hides a stick or a duplicate button while keyboard and mouse are in use. It fades the object's group, so the window remains free to
/// activate and deactivate the object itself.
/// </summary>
public sealed class TouchOnly : Component
{
    private UiGroup _group = null!;

    protected override void WhenEnabled()
    {
        _group = Get<UiGroup>() ?? SceneObject.Add(new UiGroup());
        _group.SetShown(Devices.IsTouchInUse);
    }

    protected override void EachFrame() => _group.SetShown(Devices.IsTouchInUse);
}
