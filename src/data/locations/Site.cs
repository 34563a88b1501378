namespace Tarnwick.Data.Locations;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;

/// <summary>What all locations are laid out on.</summary>
internal static class Site
{
    private const float GroundDepth = 8;

    /// <summary>Level ground with its top at height 0, thick enough that nothing tunnels through it.</summary>
    public static Shape Ground(float halfWidth, float halfLength, Color color, Material finish, Surface surface) =>
        Shapes.Box(halfWidth * 2, GroundDepth, halfLength * 2, 0).At(0, -GroundDepth / 2, 0).Paint(color, finish).Land(surface);

    /// <summary>Grass on all four sides of a square of other ground. None lies under it, where it would be shaded for nothing.</summary>
    public static Shape LawnAround(float halfSquare, float width) =>
        Ground(halfSquare + width / 2, width / 2, Palette.Grass, Finishes.Lawn, Surfaces.Earth)
            .At(width / 2, 0, halfSquare + width / 2).Around(4);
}
