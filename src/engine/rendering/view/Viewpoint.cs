/*
 * Holds an eye's pose and projection, and converts points between world space and viewport
 * coordinates. The constructor derives the axes and WorldToClip from one rotation, so they agree
 * that the eye looks along its +Z. Perspective and Orthographic build projections, which M34 later
 * tells apart, and FromViewport undoes ToViewport for both.
 */
namespace Tarnwick.Engine.Rendering;

/// <summary>A place to look from, with its lens. Clip space is OpenGL's: every axis runs from -1 to 1.</summary>
public readonly struct Viewpoint
{
    public Viewpoint(Vector3 position, Quaternion rotation, Matrix4x4 projection)
    {
        Position = position;
        Right = Vector3.Transform(Vector3.UnitX, rotation);
        Up = Vector3.Transform(Vector3.UnitY, rotation);
        Forward = Vector3.Transform(Vector3.UnitZ, rotation);
        Projection = projection;
        WorldToClip = Matrix4x4.CreateTranslation(-position) * Matrix4x4.CreateFromQuaternion(rotation.Inverted) * projection;
    }

    public Vector3 Position { get; }

    public Vector3 Right { get; }

    public Vector3 Up { get; }

    public Vector3 Forward { get; }

    public Matrix4x4 Projection { get; }

    public Matrix4x4 WorldToClip { get; }

    public bool IsOrthographic => Projection.M34 == 0f;

    public static Matrix4x4 Perspective(float verticalDegrees, float aspect, float near, float far)
    {
        float zoom = 1f / MathF.Tan(float.DegreesToRadians(verticalDegrees) * 0.5f);
        float depth = far - near;
        // M34 copies view depth into W, and after the division near lands on -1 and far on 1. With
        // near 1 and far 3, depth 3 gives (2 * 3 - 3) / 3 = 1.
        return new Matrix4x4 { M11 = zoom / aspect, M22 = zoom, M33 = (far + near) / depth, M34 = 1f, M43 = -2f * far * near / depth };
    }

    public static Matrix4x4 Orthographic(float halfHeight, float aspect, float near, float far) =>
        Matrix4x4.CreateTranslation(0f, 0f, (near + far) * -0.5f)
        * Matrix4x4.CreateScale(1f / (halfHeight * aspect), 1f / halfHeight, 2f / (far - near));

    public Vector3 DirectionToEye(Vector3 point) => IsOrthographic ? -Forward : (Position - point).Normalized;

    /// <summary>Viewport coordinates (0 to 1 from the bottom left), and in z the metres in front of the eye.</summary>
    public Vector3 ToViewport(Vector3 point)
    {
        var clip = Vector4.Transform(new Vector4(point, 1f), WorldToClip);
        // In perspective, W is zero level with the eye; such a point lands mid-screen instead of
        // dividing by zero.
        Vector2 onScreen = clip.W == 0f ? Vector2.Zero : new Vector2(clip.X, clip.Y) / clip.W;
        return new Vector3((onScreen + Vector2.One) * 0.5f, Vector3.Dot(point - Position, Forward));
    }

    public Vector3 FromViewport(Vector3 point)
    {
        // Perspective widens with depth: with M11 = 1, x = 1 at depth 10 lies 10 to the right, but
        // only 1 in an orthographic view.
        float spread = IsOrthographic ? 1f : point.Z;
        Vector3 across = Right * ((point.X * 2f - 1f) / Projection.M11) + Up * ((point.Y * 2f - 1f) / Projection.M22);
        return Position + across * spread + Forward * point.Z;
    }
}
