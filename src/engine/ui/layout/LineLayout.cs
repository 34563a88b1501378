/*
 * Settles a length for each child along the line, then derives its slot. WantLengths fills
 * _lengths with what the items want, in item order; ShareOut then lets Grow hand out the spare
 * room and, in a row, Squeeze take back any excess. Measuring a row's height goes through the same
 * ShareOut as Place, so wrapped text is measured at the width it gets when placed in that width.
 * Each pass overwrites _lengths, so read it before starting another.
 */
namespace Tarnwick.Engine.UI;

/// <summary>Lays children out in one row, left to right, or in one column, top to bottom.</summary>
public sealed class LineLayout : Layout
{
    private readonly List<float> _lengths = [];

    public bool IsVertical { get; set => Change(ref field, value); }

    public float Spacing { get; set => Change(ref field, value); }

    /// <summary>Where the children gather when none of them grows.</summary>
    public Align Along { get; set => Change(ref field, value); }

    public Align Across { get; set => Change(ref field, value); } = Align.Stretch;

    private protected override float MeasureInnerWidth(List<UiRect> items)
    {
        float width = 0f;
        foreach (UiRect item in items)
            width = IsVertical ? MathF.Max(width, item.WantedWidth) : width + item.WantedWidth;

        return IsVertical ? width : width + Gaps(items);
    }

    private protected override float MeasureInnerHeight(List<UiRect> items, float width)
    {
        if (IsVertical)
            return WantLengths(items, width);

        // Heights depend on the final widths, so those are shared out first. The zero height is
        // not used in a row.
        ShareOut(items, new Vector2(width, 0f));
        float height = 0f;
        for (int i = 0; i < items.Count; i++)
            height = MathF.Max(height, items[i].WantedHeight(_lengths[i]));

        return height;
    }

    private protected override void Place(List<UiRect> items, Rect area)
    {
        // A column that is too long leaves negative room; counting it as zero keeps the first item
        // at the top and lets the end run over.
        float spare = MathF.Max(0f, ShareOut(items, area.Size));
        // With 60 spare and four items, Stretch widens each of the three gaps by 20. A single item
        // stays at the start.
        float gap = Spacing + (Along == Align.Stretch && items.Count > 1 ? spare / (items.Count - 1) : 0f);
        float along = spare * Along.Share();

        for (int i = 0; i < items.Count; i++)
        {
            Vector2 size = IsVertical
                ? new Vector2(WidthInColumn(items[i], area.Size.X), _lengths[i])
                : new Vector2(_lengths[i], HeightInRow(items[i], _lengths[i], area.Size.Y));
            Vector2 across = (area.Size - size) * Across.Share();
            // The share worked out for the direction of the line is replaced by the running
            // position.
            Put(items[i], area, IsVertical ? across with { Y = along } : across with { X = along }, size);
            along += _lengths[i] + gap;
        }
    }

    private static float GrowthOf(UiRect item) => item.Running<LayoutSize>()?.Growth ?? 0f;

    private float Gaps(List<UiRect> items) => Spacing * Math.Max(0, items.Count - 1);

    /// <summary>
    /// A fixed width wins even over the room there is. Otherwise a stretched item fills the room up
    /// to its maximum, and others take what they want within it.
    /// </summary>
    private float WidthInColumn(UiRect item, float room) => item.Running<LayoutSize>() switch
    {
        { Width: { } width } => width,
        var rule when Across == Align.Stretch => MathF.Min(room, rule?.Maximum.X ?? room),
        _ => MathF.Min(room, item.WantedWidth),
    };

    private float HeightInRow(UiRect item, float width, float room) =>
        item.Running<LayoutSize>()?.Height ?? (Across == Align.Stretch ? room : MathF.Min(room, item.WantedHeight(width)));

    private float WantLengths(List<UiRect> items, float width)
    {
        _lengths.Clear();
        float total = Gaps(items);
        foreach (UiRect item in items)
        {
            _lengths.Add(IsVertical ? item.WantedHeight(WidthInColumn(item, width)) : item.WantedWidth);
            total += _lengths[^1];
        }

        return total;
    }

    /// <summary>Settles each item's length along the line, and returns the room left over.</summary>
    private float ShareOut(List<UiRect> items, Vector2 room)
    {
        float spare = (IsVertical ? room.Y : room.X) - WantLengths(items, room.X);
        spare = Grow(items, spare);
        // Only rows are squeezed. A column keeps its negative remainder, since its heights follow
        // from its content.
        return spare < 0f && !IsVertical ? Squeeze(items, spare) : spare;
    }

    private float Grow(List<UiRect> items, float spare)
    {
        (float growth, float pool) = (0f, spare);
        for (int i = 0; i < items.Count; i++)
        {
            growth += GrowthOf(items[i]);
            // The pool is the spare room plus what the growing items already hold, so it is all
            // they can divide among themselves.
            pool += GrowthOf(items[i]) > 0f ? _lengths[i] : 0f;
        }

        if (growth <= 0f)
            return spare;

        // Even shares look best, but are not worth cutting an item short for while there is room for all.
        bool evenly = true;
        // Take equal growths and 300 in the pool. Lengths of 50 and 150 both fit an even 150, so
        // each gets that. Lengths of 20 and 200 do not, so each keeps its own and adds half of the
        // spare 80: 60 and 240. When room is short the loop is skipped, and the smaller pool is
        // split by growth.
        for (int i = 0; i < items.Count && spare >= 0f; i++)
            evenly &= GrowthOf(items[i]) <= 0f || _lengths[i] <= pool * GrowthOf(items[i]) / growth;

        for (int i = 0; i < items.Count; i++)
        {
            float share = GrowthOf(items[i]) / growth;
            if (share > 0f)
                _lengths[i] = evenly ? MathF.Max(0f, pool) * share : _lengths[i] + spare * share;
        }

        // A negative pool means that the growing items are already at zero and room is still
        // lacking; that lack is passed on.
        return MathF.Min(pool, 0f);
    }

    // A row that is too long takes the excess from the items that have no fixed width; their text wraps or is shortened.
    private float Squeeze(List<UiRect> items, float spare)
    {
        float flexible = 0f;
        for (int i = 0; i < items.Count; i++)
            flexible += items[i].Running<LayoutSize>()?.Width is null ? _lengths[i] : 0f;

        for (int i = 0; i < items.Count && flexible > 0f; i++)
        {
            // Flexible items shrink in proportion: 30 too much over 120 of flexible length scales
            // each by 0.75. The factor stops at zero, so no length turns negative.
            if (items[i].Running<LayoutSize>()?.Width is null)
                _lengths[i] *= MathF.Max(0f, 1f + spare / flexible);
        }

        return 0f;
    }
}
