namespace Tarnwick.Engine.Rendering;

/// <summary>A material and what it is put on, which together decide the shader that draws it.</summary>
/// <param name="IsOnMesh">Otherwise it is on particles or a ribbon.</param>
public readonly record struct SurfaceLook(Material Material, bool IsOnMesh, bool IsSkinned);
