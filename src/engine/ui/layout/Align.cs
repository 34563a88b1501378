namespace Tarnwick.Engine.UI;

/// <summary>Where something sits in the room it is given. The start is the left or the top.</summary>
public enum Align
{
    Start,
    Center,
    End,

    /// <summary>Takes all the room across a layout; along one, spreads the children apart.</summary>
    Stretch,
}

internal static class AlignShares
{
    /// <summary>The share of the spare room that comes before the thing aligned.</summary>
    public static float Share(this Align align) => align switch
    {
        Align.Center => 0.5f,
        Align.End => 1f,
        _ => 0f,
    };
}
