/*
 * Gives a layout the parts that do not depend on its arrangement: it picks the children that take
 * part, handles the padding and turns slots into rectangles. Each public measure, and
 * PlaceChildren, collects the items anew and passes them to the subclass with the room inside the
 * padding.
 */
namespace Tarnwick.Engine.UI;

/// <summary>Places and sizes the active children of its object.</summary>
public abstract class Layout : UiComponent, IMeasured
{
    /// <summary>
    /// One list serves every call and is refilled by Items, so a subclass must not keep it beyond
    /// the call.
    /// </summary>
    private readonly List<UiRect> _items = [];

    public Edges Padding { get; set => Change(ref field, value); }

    public float MeasureWidth() => MeasureInnerWidth(Items()) + Padding.Total.X;

    public float MeasureHeight(float width) => MeasureInnerHeight(Items(), MathF.Max(0f, width - Padding.Total.X)) + Padding.Total.Y;

    /// <summary>
    /// A child without a running LayoutSize counts as controlled too.
    /// </summary>
    internal static bool Controls(UiRect child) => child.Running<LayoutSize>() is not { IsIgnored: true };

    internal void PlaceChildren() => Place(Items(), Padding.Shrink(Rect.Area));

    private protected abstract float MeasureInnerWidth(List<UiRect> items);

    private protected abstract float MeasureInnerHeight(List<UiRect> items, float width);

    private protected abstract void Place(List<UiRect> items, Rect area);

    /// <summary>Gives an item its slot, measured from the top-left corner of the area.</summary>
    private protected static void Put(UiRect item, Rect area, Vector2 fromTopLeft, Vector2 size) =>
        item.Assign(new Rect(new Vector2(area.Min.X + fromTopLeft.X, area.Max.Y - fromTopLeft.Y - size.Y), size));

    private List<UiRect> Items()
    {
        _items.Clear();
        foreach (UiRect child in Rect.Children)
        {
            if (Controls(child))
                _items.Add(child);
        }

        return _items;
    }
}
