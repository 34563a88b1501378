/*
 * Draws the sky as one triangle without vertex data, using a cloud texture that is generated once
 * on the processor. Draw takes its star variant from the view's Zenith.W and expects the caller to
 * have uploaded the view and switched off depth writing. Rehearse runs both star variants and
 * handles depth writing itself.
 */
namespace Tarnwick.Desktop.Passes;

using System.Runtime.CompilerServices;
using Tarnwick.Desktop.Gpu;
using Tarnwick.Engine.Rendering;

/// <summary>Fills whatever no solid thing covers with sky.</summary>
internal sealed unsafe class SkyPass(ShaderLibrary shaders)
{
    private const int CloudResolution = 512;

    private readonly uint _noVertices = Gl.NewVertexArray();
    private readonly GpuTexture _clouds = new(Texture.Generate(CloudResolution, CloudResolution, CloudDensity), isFine: false);

    public void Draw(in ViewUniforms view, ShaderFeatures lighting) => Draw(lighting, hasStars: view.Zenith.W > 0f);

    /// <summary>Draws by day and by night, to have both compiled.</summary>
    public void Rehearse(ShaderFeatures lighting)
    {
        Gl.DepthMask(0);
        Draw(lighting, hasStars: false);
        Draw(lighting, hasStars: true);
        Gl.DepthMask(1);
    }

    private void Draw(ShaderFeatures lighting, bool hasStars)
    {
        ShaderFeatures stars = hasStars ? ShaderFeatures.Starry : ShaderFeatures.None;
        // Only Fine is kept from the lighting, so that lamps and shadows do not multiply the sky's
        // variants.
        shaders.Use(ShaderFeatures.Sky | (lighting & ShaderFeatures.Fine) | stars);
        Gl.Enable(Gl.DepthTest);
        Gl.Disable(Gl.Culling);
        Gl.BindTexture(Gl.Texture2D, _clouds.Id);
        // OpenGL's core profile wants a vertex array bound even when no attribute is read.
        Gl.BindVertexArray(_noVertices);
        Gl.DrawVertices(0, 3);
    }

    // Big heaps with smaller billows on their edges.
    private static Color CloudDensity(Vector2 uv)
    {
        float heaps = Billows(uv, 6) * 0.66f + Billows(uv, 13) * 0.28f;
        return new Color(heaps + Billows(uv, 37) * 0.13f, heaps + 0.07f, 0f);
    }

    /// <summary>1 at scattered points, one in each cell of a grid that tiles, and falling away from them.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static float Billows(Vector2 uv, int cells)
    {
        Vector2 at = uv * cells;
        float nearest = 1f;
        // The nearest point may lie in a neighbouring cell, so the three by three cells around are
        // searched.
        for (int y = (int)at.Y - 1; y <= (int)at.Y + 1; y++)
        {
            for (int x = (int)at.X - 1; x <= (int)at.X + 1; x++)
            {
                // Wrapping makes cell -1 of 6 hash as cell 5, which lets opposite edges meet. The
                // position below keeps the unwrapped x and y, so distances stay right.
                uint hash = Scramble((uint)((x + cells) % cells * 73 + (y + cells) % cells * 9151 + cells));
                var point = new Vector2(x + (hash & 0xFF) / 255f, y + ((hash >> 8) & 0xFF) / 255f);
                // The third byte adds up to 0.3, so peaks vary between 0.7 and 1.
                nearest = Math.Min(nearest, Vector2.Distance(at, point) + ((hash >> 16) & 0xFF) / 255f * 0.3f);
            }
        }

        return 1f - nearest;
    }

    private static uint Scramble(uint value)
    {
        // The products overflow on purpose and wrap to 32 bits.
        value = (value ^ (value >> 16)) * 0x7FEB352D;
        value = (value ^ (value >> 15)) * 0x846CA68B;
        return value ^ (value >> 16);
    }
}
