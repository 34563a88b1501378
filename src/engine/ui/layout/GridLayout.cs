namespace Tarnwick.Engine.UI;

/// <summary>Lays children out in equal cells, row by row from the top-left.</summary>
public sealed class GridLayout : Layout
{
    private const float RoundingSlack = 0.01f;

    public Vector2 CellSize { get; set => Change(ref field, value); } = new(100f);

    public Vector2 Spacing { get; set => Change(ref field, value); }

    /// <summary>Zero means as many as fit.</summary>
    public int Columns { get; set => Change(ref field, value); }

    /// <summary>Scales the cells, in proportion, so that a full row is exactly as wide as the grid.</summary>
    public bool FillsWidth { get; set => Change(ref field, value); }

    /// <summary>Where the columns sit when they leave room over.</summary>
    public Align Along { get; set => Change(ref field, value); }

    private protected override float MeasureInnerWidth(List<UiRect> items) =>
        Length(Columns > 0 ? Columns : items.Count, CellSize.X, Spacing.X);

    private protected override float MeasureInnerHeight(List<UiRect> items, float width)
    {
        (int columns, Vector2 cell) = Divide(width);
        return Length((items.Count + columns - 1) / columns, cell.Y, Spacing.Y);
    }

    private protected override void Place(List<UiRect> items, Rect area)
    {
        (int columns, Vector2 cell) = Divide(area.Size.X);
        float indent = (area.Size.X - Length(Math.Min(columns, items.Count), cell.X, Spacing.X)) * Along.Share();
        for (int i = 0; i < items.Count; i++)
            Put(items[i], area, new Vector2(i % columns, i / columns) * (cell + Spacing) + new Vector2(indent, 0f), cell);
    }

    private static float Length(int cells, float cell, float spacing) => MathF.Max(0f, cells * (cell + spacing) - spacing);

    private (int Columns, Vector2 Cell) Divide(float width)
    {
        float fitting = (width + Spacing.X + RoundingSlack) / MathF.Max(1f, CellSize.X + Spacing.X);
        int columns = Columns > 0 ? Columns : Math.Max(1, (int)fitting);
        float filling = MathF.Max(0f, (width + Spacing.X) / columns - Spacing.X);
        return (columns, FillsWidth && CellSize.X > 0f ? CellSize * (filling / CellSize.X) : CellSize);
    }
}
