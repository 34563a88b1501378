namespace Tarnwick.Engine.Tests.UI;

using Tarnwick.Engine.UI;

/// <summary>An engine with one canvas, on which a unit is a pixel.</summary>
public abstract class UiFixture : IDisposable
{
    protected UiFixture() => Canvas = new SceneObject("Canvas").Add<Canvas>();

    protected TestEngine Engine { get; } = TestEngine.Start();

    protected Canvas Canvas { get; }

    public void Dispose() => Engine.Dispose();

    /// <summary>A box that stops the pointer, placed from the bottom-left of its parent.</summary>
    protected static SceneObject Box(SceneElement parent, float x, float y, float width, float height)
    {
        SceneObject box = parent.SceneObject.AddChild("Box");
        UiRect rect = box.Add(new UiRect { SizeOffset = new Vector2(width, height) });
        rect.Pin(Vector2.Zero, new Vector2(x, y));
        box.Add<Image>();
        return box;
    }

    protected static Rect BoundsOf(SceneElement element)
    {
        UiRect.LayOutNow();
        Rect bounds = element.Require<UiRect>().ScreenBounds;
        return new Rect(Vector2.Round(bounds.Min), Vector2.Round(bounds.Size));
    }
}
