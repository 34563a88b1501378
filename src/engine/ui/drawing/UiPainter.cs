/*
 * Walks each canvas from its root rectangle down and gathers triangles in one vertex list, beside
 * a list of batches that each cover a run of those vertices under one clip. PaintTree hands
 * opacity and clip down to the children, and PaintGraphics stores them in fields just before a
 * graphic paints, where Sees and AddTriangle read the clip. Both spans are views of the lists, so
 * they must be used up before the next PaintFrame.
 */
namespace Tarnwick.Engine.UI;

using System.Runtime.InteropServices;
using Tarnwick.Engine.Rendering;

/// <summary>Turns all canvases into triangles, in as few batches as their order allows. It knows nothing of the graphics card.</summary>
public sealed partial class UiPainter
{
    public const float DisabledOpacity = 0.4f;

    private readonly List<UiVertex> _vertices = [];
    private readonly List<UiBatch> _batches = [];
    private Matrix3x2 _toScreen;
    private Rect _clip;
    private float _opacity;
    private float _canvasScale;

    public MaskAtlas Atlas { get; } = new();

    public ReadOnlySpan<UiVertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    public ReadOnlySpan<UiBatch> Batches => CollectionsMarshal.AsSpan(_batches);

    public void PaintFrame()
    {
        PaintLayers();

        // The sheet fills up with sizes that are no longer in use, for one thing while the window is being resized.
        if (Atlas.IsFull)
        {
            // The vertices gathered so far point into the old sheet, so everything is painted
            // again. This happens at most once a frame, even if the sheet fills up a second time.
            Atlas.Clear();
            PaintLayers();
        }
    }

    /// <summary>Whether any of a local area would show.</summary>
    internal bool Sees(Rect area) => UiGeometry.BoundsOf(area, _toScreen).Overlaps(_clip);

    private void PaintLayers()
    {
        _vertices.Clear();
        _batches.Clear();

        List<Canvas> layers = Canvases.Layers();
        for (int i = 0; i < layers.Count; i++)
        {
            _canvasScale = layers[i].Scale;
            PaintTree(layers[i].Rect, Canvases.OpacityOf(layers[i].Rect.Parent), new Rect(Vector2.Zero, Host.ScreenSize));
        }
    }

    private void PaintTree(UiRect rect, float opacity, Rect clip)
    {
        // Opacities multiply on the way down: a group at 0.5 inside another at 0.5 shows at 0.25.
        opacity *= rect.Running<UiGroup>()?.Opacity ?? 1f;
        if (rect.Running<Clipper>() is { } clipper)
            clip = clip.Intersection(clipper.ScreenBounds);
        // Returning here skips the whole subtree, and its controls do not animate either.
        if (opacity <= 0f || clip.IsEmpty)
            return;

        if (rect.Running<Control>() is { } control)
        {
            control.AnimateFace();
            opacity *= control.IsInteractable ? 1f : DisabledOpacity;
        }

        PaintGraphics(rect, opacity, clip);

        List<UiRect> children = rect.Children;
        for (int i = 0; i < children.Count; i++)
        {
            if (Canvases.FollowsParent(children[i]))
                PaintTree(children[i], opacity, clip);
        }
    }

    private void PaintGraphics(UiRect rect, float opacity, Rect clip)
    {
        foreach (Component component in rect.SceneObject.Components)
        {
            if (component is not Graphic { IsRunning: true } graphic)
                continue;

            (_toScreen, _opacity, _clip) = (rect.ToScreen, opacity, clip);
            graphic.Paint(this);
        }
    }

    private void AddTriangle(in UiVertex a, in UiVertex b, in UiVertex c, Texture? picture)
    {
        // Only the last batch may take the triangle, which keeps the painting order. A batch
        // without a picture adopts the first one it meets, so plain, picture A, plain makes one
        // batch, and picture B then begins another.
        bool joins = _batches is [.., var last] && last.Clip == _clip && (picture is null || (last.Picture ?? picture) == picture);
        if (!joins)
            _batches.Add(new UiBatch(_vertices.Count, 0, _clip, picture));

        _batches[^1] = _batches[^1] with { VertexCount = _batches[^1].VertexCount + 3, Picture = _batches[^1].Picture ?? picture };
        _vertices.Add(a);
        _vertices.Add(b);
        _vertices.Add(c);
    }
}
