namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

/// <summary>Marks what covers the middle of the screen's bottom edge, for <see cref="ClearsBottomStrip"/> to avoid.</summary>
public sealed class BottomStrip : Component
{
    private static readonly List<BottomStrip> Showing = [];

    static BottomStrip() => Runtime.OnReset(Showing.Clear);

    /// <summary>In canvas units; 0 while none shows.</summary>
    public static float Height => Showing.Count == 0 ? 0f : Showing[^1].Require<UiRect>().Size.Y;

    protected override void WhenEnabled() => Showing.Add(this);

    protected override void WhenDisabled() => Showing.Remove(this);
}
