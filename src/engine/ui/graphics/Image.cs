namespace Tarnwick.Engine.UI;

using Tarnwick.Engine.Rendering;

/// <summary>How a picture meets a rectangle of another shape. Icons always stay square.</summary>
public enum ImageFit
{
    Stretch,
    Contain,
    Cover,
}

/// <summary>The direction in which <see cref="Image.FillAmount"/> uncovers an image.</summary>
public enum ImageFill
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,
    Clockwise,
    Anticlockwise,
}

/// <summary>A box with rounded corners, plain or showing a sprite, tinted by its colour.</summary>
public sealed class Image : Graphic
{
    private static readonly Color ShadowColor = new(0f, 0f, 0f, 0.45f);

    public Image() => BlocksPointer = true;

    public Sprite? Sprite { get; set; }

    /// <summary>A short way to show a texture as it is.</summary>
    public Texture? Texture
    {
        get => Sprite?.Texture;
        set => Sprite = value is null ? null : Sprite.From(value);
    }

    public ImageFit Fit { get; set; }

    /// <summary>Limited to half the shorter side, so a very large radius makes a pill or a circle.</summary>
    public float CornerRadius { get; set; }

    /// <summary>Above zero, only a rim of this width is drawn: a frame or a ring.</summary>
    public float RimWidth { get; set; }

    /// <summary>When set, the colour blends into this one towards the bottom.</summary>
    public Color? BottomColor { get; set; }

    /// <summary>How far a soft shadow reaches around the box.</summary>
    public float ShadowSize { get; set; }

    /// <summary>Draws nothing while there is no sprite, in place of a plain box.</summary>
    public bool NeedsSprite { get; set; }

    public ImageFill Fill { get; set; }

    /// <summary>The share of the image that shows, from 0 to 1.</summary>
    public float FillAmount { get; set; } = 1f;

    /// <summary>Where a round fill begins, in degrees clockwise from the top.</summary>
    public float FillStart { get; set; }

    /// <summary>A veil of white (above zero) or black (below) that a control lays over its face.</summary>
    internal float Shine { get; set; }

    internal override void Paint(UiPainter painter)
    {
        Rect area = Rect.Area;
        if ((NeedsSprite && Sprite is null) || !painter.Sees(UiGeometry.Grow(area, ShadowSize)))
            return;

        if (ShadowSize > 0f)
            painter.Shadow(area, CornerRadius, ShadowSize, ShadowColor with { A = ShadowColor.A * Color.A });

        var fill = new BoxFill(Fill, FillAmount, FillStart);
        var look = new BoxLook(Veiled(Color), Veiled(BottomColor ?? Color), CornerRadius, RimWidth, fill);
        if (Sprite is VectorIcon icon)
            painter.Icon(area, icon, look);
        else if (Sprite is null)
            PaintBox(painter, area, look);
        else if (Sprite.Texture is { } texture)
            PaintPicture(painter, area, texture, look);

        if (Rect.Running<Outline>() is { } outline)
            painter.Box(area, new BoxLook(outline.Color, CornerRadius) with { RimWidth = outline.Width });
    }

    // A bar is shortened and not cut, so that both of its ends stay round.
    private static void PaintBox(UiPainter painter, Rect area, BoxLook look)
    {
        (Vector2 from, Vector2 to) = look.Fill.Window;
        if (look.Fill.IsSector || look.RimWidth > 0f || !(look.Fill.Amount > 0f))
            painter.Box(area, look);
        else
            painter.Box(new Rect(area.Min + area.Size * from, area.Size * (to - from)), look with { Fill = BoxFill.Whole });
    }

    private void PaintPicture(UiPainter painter, Rect area, Texture texture, BoxLook look)
    {
        if (Sprite!.Border != default)
        {
            painter.SlicedPicture(area, texture, Sprite.Border, look.Top);
            return;
        }

        Vector2 zoom = area.Size / new Vector2(texture.Width, texture.Height);
        Vector2 shown = Fit == ImageFit.Contain ? new Vector2(MathF.Min(zoom.X, zoom.Y)) / zoom : Vector2.One;
        Vector2 used = Fit == ImageFit.Cover ? zoom / MathF.Max(zoom.X, zoom.Y) : Vector2.One;
        var box = new Rect(area.Center - area.Size * shown / 2f, area.Size * shown);
        painter.Picture(box, texture, new Rect((Vector2.One - used) / 2f, used), look);
    }

    private Color Veiled(Color color)
    {
        if (Shine == 0f)
            return color;

        float cover = MathF.Abs(Shine);
        float under = color.A * (1f - cover);
        float veil = Shine > 0f ? cover : 0f;
        Vector3 rgb = (new Vector3(color.R, color.G, color.B) * under + new Vector3(veil)) / (under + cover);
        return new Color(rgb.X, rgb.Y, rgb.Z, under + cover);
    }
}
