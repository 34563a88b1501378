namespace Tarnwick.Engine.UI;

/// <summary>The colours and shape of a box to paint, in canvas units.</summary>
internal readonly record struct BoxLook(Color Top, Color Bottom, float Radius, float RimWidth, BoxFill Fill)
{
    public BoxLook(Color color, float radius = 0f)
        : this(color, color, radius, 0f, BoxFill.Whole)
    {
    }
}

/// <summary>The part of a box that shows.</summary>
internal readonly record struct BoxFill(ImageFill Direction, float Amount, float StartDegrees)
{
    public static readonly BoxFill Whole = new(ImageFill.LeftToRight, 1f, 0f);

    public bool IsSector => Direction is ImageFill.Clockwise or ImageFill.Anticlockwise && Amount < 1f;

    /// <summary>For a straight fill, the corners of what shows, in shares of the box.</summary>
    public (Vector2 From, Vector2 To) Window => Direction switch
    {
        _ when Amount >= 1f => (Vector2.Zero, Vector2.One),
        ImageFill.RightToLeft => (new Vector2(1f - Amount, 0f), Vector2.One),
        ImageFill.BottomToTop => (Vector2.Zero, new Vector2(1f, Amount)),
        ImageFill.TopToBottom => (new Vector2(0f, 1f - Amount), Vector2.One),
        _ => (Vector2.Zero, new Vector2(Amount, 1f)),
    };
}
