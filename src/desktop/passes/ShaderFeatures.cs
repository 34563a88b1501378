namespace Tarnwick.Desktop.Passes;

/// <summary>
/// What a variant of a shader does; each name is a define in its source. Variants instead of branches, because software
/// rasterisers pay for both sides of a branch.
/// </summary>
[Flags]
internal enum ShaderFeatures
{
    None = 0,
    Sky = 1 << 0,
    Starry = 1 << 1,
    Silhouette = 1 << 2,
    Skinned = 1 << 3,
    Lit = 1 << 4,
    Fine = 1 << 5,
    Shadowed = 1 << 6,
    Lamplit = 1 << 7,
    Painted = 1 << 8,
    UvMapped = 1 << 9,
    WorldMapped = 1 << 10,
    ObjectMapped = 1 << 11,
    Collapsing = 1 << 12,
    Softened = 1 << 13,
}
