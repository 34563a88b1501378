namespace Tarnwick.Engine.Rendering;

/// <summary>A visual that draws a mesh, rigid or skinned, and can be painted on.</summary>
public abstract class SurfaceVisual : Visual
{
    private Mesh? _ownMesh;
    private SurfacePaint? _paint;

    public Mesh? Mesh { get; set; }

    public bool CastsShadows { get; set; } = true;

    /// <summary>The marks on this one visual. A copy of its object starts clean.</summary>
    public SurfacePaint Paint => _paint ??= new SurfacePaint();

    internal SurfacePaint? ShownPaint => _paint is { IsEmpty: false } ? _paint : null;

    /// <summary>Gives it a <see cref="BlobShadow"/>.</summary>
    public void AddBlobShadow(Bounds? box = null) => SceneObject.Add(new BlobShadow { Caster = this, Box = box });

    /// <summary>The mesh, copied on first use so that changing it touches this visual only.</summary>
    public Mesh OwnMesh()
    {
        if (_ownMesh is null || _ownMesh != Mesh)
            Mesh = _ownMesh = Mesh?.Copy() ?? new Mesh();

        return _ownMesh;
    }
}
