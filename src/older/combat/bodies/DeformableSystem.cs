using Tarnwick.Toolkit.Painting;

/// <summary>The skin and clothes of a body, for painters that find it above the collider they struck.</summary>
public sealed class DeformableSystem : Component
{
    [Authored] internal PaintSurface _body = null!;
    [Authored] internal PaintSurface _clothes = null!;

    public bool IsBlocked { get; private set; }

    public PaintSurface PaintableTexture => Ready(_body);

    public PaintSurface PaintableTextureClothes => Ready(_clothes);

    public void Paint(PaintBrush[] onSkin, PaintBrush[] onClothes, Vector3 point, Quaternion rotation)
    {
        if (IsBlocked)
            return;

        foreach (PaintBrush brush in onSkin)
            brush.Paint(PaintableTexture, point, rotation);
        foreach (PaintBrush brush in onClothes)
            brush.Paint(PaintableTextureClothes, point, rotation);
    }

    /// <summary>Wipes the body and keeps it clean for good.</summary>
    public void Block()
    {
        IsBlocked = true;
        _body.Deactivate();
        _clothes.Deactivate();
    }

    private PaintSurface Ready(PaintSurface surface)
    {
        if (!surface.IsActive && !IsBlocked)
            surface.Activate();
        return surface;
    }
}
