namespace Tarnwick.Engine.Rendering;

/// <summary>A vertex, laid out as the GPU reads it.</summary>
public readonly record struct DrawVertex(Vector3 Position, Vector3 Normal, Vector2 Uv, Pixel Color);
