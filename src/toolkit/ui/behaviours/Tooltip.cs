/*
 * Waits in a routine after the mouse enters, then builds a bubble on a canvas of its own and
 * places it. Leaving or being disabled goes through Hide, which stops the wait as well as removing
 * the bubble, so a short visit shows nothing.
 */
namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

/// <summary>Shows a line of text by its object once the mouse has rested on it.</summary>
public sealed class Tooltip : UiComponent, IHoverTarget
{
    private const float DelaySeconds = 0.6f;

    private SceneObject? _bubble;

    public string Text { get; set; } = "";

    void IHoverTarget.PointerEntered(PointerEvent pointer) => StartRoutine(ShowSoon());

    void IHoverTarget.PointerLeft(PointerEvent pointer) => Hide();

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Hide();
    }

    private IEnumerator<Wait> ShowSoon()
    {
        yield return Wait.RealSeconds(DelaySeconds);

        Node box = Ui.Row(Ui.Note(Text).Colored(Theme.Text)).Padding(Theme.SmallGap, Theme.TinyGap).At(Spot.BottomLeft);
        Node<Canvas> screen = Ui.Screen("Tooltip", box.Background(Theme.Surface, Theme.SmallRadius).Outlined(Theme.Line)).ClickThrough();
        screen.Widget.SortOrder = Theme.PopupOrder;
        _bubble = screen;

        // PlaceFor needs the size of the box, which is known only once its text has been laid out.
        UiRect.LayOutNow();
        box.Rect.Offset = PlaceFor(box.Rect.Size, screen.Widget);
    }

    /// <summary>Under the object, or over it where there is no room, and always on the screen.</summary>
    private Vector2 PlaceFor(Vector2 size, Canvas canvas)
    {
        (Vector2 min, Vector2 max) = (Rect.ScreenBounds.Min / canvas.Scale, Rect.ScreenBounds.Max / canvas.Scale);
        // An object 20 units above the screen's bottom edge and a bubble 24 high give 20 - 8 - 24
        // = -12, so the bubble goes over the object.
        float below = min.Y - Theme.SmallGap - size.Y;
        float x = Maths.Clamp((min.X + max.X - size.X) / 2f, Theme.TinyGap, canvas.Size.X - size.X - Theme.TinyGap);
        return new Vector2(x, below >= 0f ? below : max.Y + Theme.SmallGap);
    }

    private void Hide()
    {
        StopAllRoutines();
        _bubble.IfAlive()?.Destroy();
        _bubble = null;
    }
}
