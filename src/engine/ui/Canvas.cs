namespace Tarnwick.Engine.UI;

/// <summary>
/// The top of a tree of UI. An outermost canvas covers the screen and scales with it; a nested one is an ordinary rectangle unless it
/// sorts by itself. Disabling a canvas hides its tree without stopping the components in it.
/// </summary>
public sealed class Canvas : UiComponent
{
    /// <summary>The size that windows are designed for. A scaling canvas is never smaller than this, in either direction.</summary>
    public static readonly Vector2 DesignSize = new(1280f, 720f);

    private bool _coversScreen;

    /// <summary>Higher is in front; among equals, the one enabled last.</summary>
    public int SortOrder { get; set; }

    /// <summary>Lifts a nested canvas out of its parents' order and clipping, to its own <see cref="SortOrder"/>.</summary>
    public bool SortsByItself { get; set; }

    /// <summary>Pixels per canvas unit, for a canvas that must not scale with the screen.</summary>
    public float? FixedScale { get; set; }

    /// <summary>Pixels per canvas unit.</summary>
    public float Scale => Outer?.Scale ?? FixedScale ?? ScreenScale;

    public Vector2 Size => Rect.Size;

    internal static float ScreenScale => MathF.Max(MathF.Min(Host.ScreenSize.X / DesignSize.X, Host.ScreenSize.Y / DesignSize.Y), 0.01f);

    internal bool IsOutermost => Outer is null;

    internal bool IsOwnLayer => SortsByItself || IsOutermost;

    private Canvas? Outer
    {
        get
        {
            for (UiRect? above = Rect.Parent; above is not null; above = above.Parent)
            {
                if (above.Get<Canvas>() is { } canvas)
                    return canvas;
            }

            return null;
        }
    }

    internal void CoverScreen()
    {
        _coversScreen = true;
        float scale = Scale;
        var position = new Vector3(Host.ScreenSize * Rect.Pivot, 0f);
        Rect.Assign(Host.ScreenSize / scale);

        if (Transform.LocalScale.X != scale)
            Transform.LocalScale = new Vector3(scale);
        if (Transform.Position != position)
            Transform.Position = position;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Canvases.Add(this);
        if (IsOutermost)
            CoverScreen();
    }

    protected override void WhenReparented()
    {
        // The canvas above now does the scaling.
        if (_coversScreen && !IsOutermost)
        {
            _coversScreen = false;
            Transform.LocalScale = Vector3.One;
            Rect.Fill();
        }
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Canvases.Remove(this);
    }
}
