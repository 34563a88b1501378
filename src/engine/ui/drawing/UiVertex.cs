namespace Tarnwick.Engine.UI;

using System.Runtime.InteropServices;

/// <summary>A corner of a UI triangle. Lengths are in pixels, and positions count from the bottom-left of the screen.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct UiVertex
{
    public const float PlainSource = 0f;
    public const float AtlasSource = 1f;
    public const float PictureSource = 2f;

    public Vector2 Position;
    public Vector2 Uv;
    public Vector4 Color;

    /// <summary>The corner as seen from the middle of the rounded box that masks the triangle.</summary>
    public Vector2 FromMiddle;

    /// <summary>Zero where there is no such box.</summary>
    public Vector2 HalfSize;

    public float Radius;
    public float RimWidth;
    public float Softness;
    public float Source;
}
