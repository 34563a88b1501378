using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>Pins a piece of the interface to a thing in the scene, for trying out markers.</summary>
public sealed class TestUISetter : Component
{
    [Authored] internal UiRect uiTest = null!;
    [Authored] internal Transform _target = null!;

    protected override void EachFrame()
    {
        if (Camera.Main is { } view)
            uiTest.Transform.Position = view.WorldToScreen(_target.Position);
    }
}
