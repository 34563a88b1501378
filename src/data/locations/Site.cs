namespace Tarnwick.Data.Locations;

using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;

/// <summary>What all locations are laid out on.</summary>
internal static class Site
{
    private const float GroundDepth = 8;

    /// <summary>Level ground with its top at height 0, thick enough that nothing tunnels through it.</summary>
    public static Shape Ground(float halfWidth, float halfLength, Color color, Material finish, Surface surface) =>
        Shapes.Box(halfWidth * 2, GroundDepth, halfLength * 2, 0).At(0, -GroundDepth / 2, 0).Paint(color, finish).Floor(surface);
}
