namespace Tarnwick.Engine.Rendering;

/// <summary>One appearance of a mesh, laid out as the GPU reads it.</summary>
/// <param name="FirstBone">Where its bones begin in <see cref="DrawList.Bones"/>.</param>
public readonly record struct DrawInstance(Matrix4x4 ToWorld, Color Tint, float FirstBone = DrawInstance.NoBones)
{
    public const int NoBones = -1;
}
