namespace Tarnwick.Toolkit.Painting;

using Tarnwick.Engine.Rendering;

/// <summary>Makes the mesh on its object paintable. The paint belongs to this one instance and moves with its skin.</summary>
public sealed class PaintSurface : Component
{
    // Patterns lie first among the marks, and are kept while the oldest brush marks make room for new ones.
    private int _patternMarks;

    /// <summary>Painting activates a surface by itself.</summary>
    public bool IsActive { get; private set; }

    /// <summary>For painters that leave an inactive surface alone.</summary>
    public bool ActivatesWhenEnabled { get; set; }

    public SurfaceVisual? Visual => Get<SurfaceVisual>();

    public void Activate() => IsActive = true;

    /// <summary>Wipes all paint off.</summary>
    public void Deactivate()
    {
        IsActive = false;
        _patternMarks = 0;
        Visual?.Paint.Clear();
    }

    /// <summary>Lays a prepared pattern on for good.</summary>
    public void Fill(PaintPattern pattern)
    {
        if (Visual is not { Paint: var paint })
            return;

        Activate();
        if (pattern.Wash.A > 0f)
            paint.Fill = pattern.Wash;

        foreach (PaintMark mark in pattern.Marks)
        {
            Add(mark);
            Span<PaintMark> marks = paint.Marks;
            marks[_patternMarks..^1].CopyTo(marks[(_patternMarks + 1)..]);
            marks[_patternMarks] = mark;
            _patternMarks = Math.Min(_patternMarks + 1, SurfacePaint.Capacity - 1);
        }
    }

    /// <summary>The paint alone, on the mesh at rest as it is seen from the front. Marks are drawn as plain discs.</summary>
    public Texture PictureFromTheFront(int side)
    {
        (SurfacePaint paint, Bounds box) = (Visual!.Paint, Visual.Mesh!.Bounds);
        return Texture.Generate(side, side, ColorAt, repeats: false);

        Color ColorAt(Vector2 uv)
        {
            Vector3 place = box.Center + new Vector3(0.5f - uv.X, uv.Y - 0.5f, 0f) * box.Size.LargestComponent;
            Color color = paint.Fill;
            foreach (PaintMark mark in paint.Marks)
            {
                if (Vector3.Distance(place with { Z = mark.Center.Z }, mark.Center) < mark.Radius)
                    color = mark.Color;
            }

            return color;
        }
    }

    internal void Add(PaintMark mark)
    {
        SurfacePaint paint = Visual!.Paint;
        Activate();
        _patternMarks = Math.Min(_patternMarks, paint.Marks.Length);
        if (paint.Marks.Length == SurfacePaint.Capacity)
            paint.RemoveAt(_patternMarks);

        paint.Add(mark);
    }

    protected override void WhenEnabled() => IsActive |= ActivatesWhenEnabled;
}
