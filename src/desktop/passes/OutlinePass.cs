namespace Tarnwick.Desktop.Passes;

using Tarnwick.Desktop.Gpu;
using Tarnwick.Engine.Rendering;

/// <summary>
/// Rings outlined things by drawing their silhouettes shifted all round, but not over the things themselves. Unlike an inflated
/// hull, this leaves no gaps at hard edges, and a thing of many parts gets one line.
/// </summary>
internal sealed unsafe class OutlinePass(BatchPainter painter)
{
    private const int Directions = 8;
    private const float ReferenceLines = 720f;

    // Enough for the line to clear the floor that a thing stands on.
    private const float Lift = 0.15f;

    public void Draw(DrawList list, float aspect)
    {
        Gl.Enable(Gl.StencilTest);
        Gl.Disable(Gl.Culling);
        Mask(list);

        Gl.StencilFunc(Gl.NotEqual, 1, 1);
        foreach (ref readonly DrawBatch batch in list.Batches)
        {
            Material material = batch.Material;
            for (int i = 0; i < Directions && material.OutlineWidth > 0f; i++)
            {
                (float sin, float cos) = MathF.SinCos(MathF.Tau * i / Directions);
                Vector2 shift = new Vector2(cos / aspect, sin) * (material.OutlineWidth * 2f / ReferenceLines);
                Gl.Switch(Gl.DepthTest, !material.DrawsOnTop);
                painter.DrawSilhouette(batch, material.OutlineColor, new Vector3(shift, Lift));
            }
        }

        Gl.Disable(Gl.StencilTest);
    }

    private void Mask(DrawList list)
    {
        Gl.Disable(Gl.DepthTest);
        Gl.StencilFunc(Gl.Always, 1, 1);
        Gl.StencilOp(Gl.Keep, Gl.Keep, Gl.Replace);
        foreach (ref readonly DrawBatch batch in list.Batches)
        {
            if (batch.Material.OutlineWidth > 0f)
                painter.DrawSilhouette(batch);
        }
    }
}
