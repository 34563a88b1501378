/*
 * Renders the depth of shadow casters into the layers of one texture array, from the smallest map
 * around the eye to the widest. Draw sizes and places each map, writes its matrix and texel size
 * into the caller's view, and passes its volume on to the next map for choosing casters. It leaves
 * its own framebuffer, viewport and uploaded view behind, so the caller must set all three again
 * before drawing the scene.
 */
namespace Tarnwick.Desktop.Passes;

using Tarnwick.Desktop.Gpu;
using Tarnwick.Engine.Rendering;

/// <summary>Draws the scene's depth as the sun sees it, into a few nested maps ahead of the camera.</summary>
internal sealed unsafe class ShadowPass(ShaderLibrary shaders, BatchPainter painter)
{
    private const float Nesting = 3.3f;
    private const float CenterAhead = 0.75f;
    private const float CasterReach = 300f;
    private const float DepthInRadii = 3f;
    private const float ShareClearOfRim = 0.93f;
    private const float BirdsEyeHeight = 24f;
    private const float SlopeBias = 1.5f;
    private const float FixedBias = 4f;

    // Lamps, mirrors and hats cost a call each, and their shadows are not missed beyond the nearest map.
    private const float SmallestFarCasterTexels = 18f;
    private const float LargestLeftOut = 1.5f;

    private readonly uint _framebuffer = Gl.NewFramebuffer();
    private readonly uint _maps = Gl.NewTexture();
    private readonly DrawList _casters = new();
    private DrawingQuality? _allocatedFor;

    /// <summary>Fills the maps, and tells the view where they lie.</summary>
    public void Draw(ref ViewUniforms view, in Viewpoint eye, LayerMask layers, DrawingQuality quality)
    {
        Allocate(quality);
        Gl.BindFramebuffer(Gl.Framebuffer, _framebuffer);
        // The framebuffer has only a depth attachment, so colour drawing and reading are switched
        // off.
        Gl.DrawBuffer(0);
        Gl.ReadBuffer(0);
        Gl.Viewport(0, 0, quality.ShadowSize, quality.ShadowSize);
        Gl.Enable(Gl.PolygonOffsetFill);
        Gl.PolygonOffset(SlopeBias, FixedBias);

        (ViewVolume seen, Vector3 sunlight) = (new ViewVolume(eye), -view.ToSun.AsVector3());
        // All maps share the depth range of the widest one.
        float depth = Radius(quality.ShadowMaps - 1, quality, eye.Position.Y) * DepthInRadii;
        ViewVolume? finer = null;
        for (int map = 0; map < quality.ShadowMaps; map++)
        {
            float radius = Radius(map, quality, eye.Position.Y);
            float texel = radius * 2f / quality.ShadowSize;
            Viewpoint sun = SunOver(eye.Position + eye.Forward * (radius * CenterAhead), sunlight, radius, texel, depth);
            // The view has room for three maps: three matrices, and X, Y and Z for the texel
            // sizes, with W holding the count.
            view.WorldToShadow[map] = sun.WorldToClip;
            view.ShadowTexels[map] = texel;
            // The nearest map leaves out nothing for its size. With a radius of 40 and 2048 texels
            // a side, a texel is 0.039 and the limit 0.70; wider maps stop at LargestLeftOut.
            float smallest = map == 0 ? 0f : MathF.Min(texel * SmallestFarCasterTexels, LargestLeftOut);
            DrawMap(map, sun, layers, new WantedShadows(seen, finer, smallest));
            // Slightly smaller than the map just drawn, so that casters near its rim are not taken
            // as covered by it.
            finer = new ViewVolume(SunOver(sun.Position, sunlight, radius * ShareClearOfRim, texel, depth));
        }

        view.ShadowTexels.W = quality.ShadowMaps;
        Gl.Disable(Gl.PolygonOffsetFill);
    }

    private static float Radius(int map, DrawingQuality quality, float eyeHeight)
    {
        int mapsOutside = quality.ShadowMaps - 1 - map;
        // A map reaches 1 + CenterAhead radii ahead of the eye. For a distance of 70 and three
        // maps the radii are 40, 12.1 and 3.7, and the widest reaches 40 * 1.75 = 70.
        float radius = quality.ShadowDistance / (1f + CenterAhead) / MathF.Pow(Nesting, mapsOutside);

        // From high up the ground is far away, so the widest map grows: in doublings, since each change of size shows.
        float doublings = mapsOutside == 0 ? MathF.Ceiling(MathF.Log2(Math.Clamp(eyeHeight / BirdsEyeHeight, 1f, 8f))) : 0f;
        // At height 60 the ratio is 2.5, its logarithm 1.32 rounds up to 2, and the radius grows
        // fourfold. Up to BirdsEyeHeight nothing changes, and eightfold is the most.
        return radius * MathF.Pow(2f, doublings);
    }

    // Moved in whole texels only, or the edges of shadows would crawl as the camera does.
    private static Viewpoint SunOver(Vector3 center, Vector3 direction, float radius, float texel, float depth)
    {
        var rotation = Quaternion.Looking(direction);
        // Rounded in the sun's own axes, where the texel grid lies: with a texel of 0.5, 3.3
        // becomes 3.5.
        Vector3 snapped = Vector3.Round(Vector3.Transform(center, rotation.Inverted) / texel) * texel;
        return new Viewpoint(Vector3.Transform(snapped, rotation), rotation, Viewpoint.Orthographic(radius, 1f, -CasterReach, depth));
    }

    private void DrawMap(int map, in Viewpoint sun, LayerMask layers, in WantedShadows wanted)
    {
        // The layer is attached before the clear, which would otherwise wipe the map drawn before.
        Gl.FramebufferTextureLayer(Gl.Framebuffer, Gl.DepthAttachment, _maps, 0, map);
        Gl.Clear(Gl.DepthBit);
        shaders.SetView(new ViewUniforms { WorldToClip = sun.WorldToClip, Eye = new Vector4(-sun.Forward, 0f) });
        _casters.CollectShadowCasters(sun, layers, wanted);
        painter.Load(_casters);
        foreach (ref readonly DrawBatch batch in _casters.Batches)
            painter.DrawShadow(batch);
    }

    private void Allocate(DrawingQuality quality)
    {
        // Compares the object and not its values, so new sizes take effect only when they come in
        // another DrawingQuality.
        if (ReferenceEquals(_allocatedFor, quality))
            return;

        _allocatedFor = quality;
        int side = quality.ShadowSize;
        Gl.ActiveTexture(Gl.Texture0 + ShaderLibrary.ShadowUnit);
        Gl.BindTexture(Gl.Texture2DArray, _maps);
        Gl.TexImage3D(Gl.Texture2DArray, 0, Gl.Depth24, side, side, quality.ShadowMaps, 0, Gl.Depth, Gl.Float, null);
        Gl.TexParameteri(Gl.Texture2DArray, Gl.MinFilter, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2DArray, Gl.MagFilter, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2DArray, Gl.WrapS, Gl.ClampToEdge);
        Gl.TexParameteri(Gl.Texture2DArray, Gl.WrapT, Gl.ClampToEdge);
        // Sampling returns the result of a depth comparison, which the linear filter then blends
        // between neighbouring texels.
        Gl.TexParameteri(Gl.Texture2DArray, Gl.CompareMode, Gl.CompareToReference);
        // The array stays bound to its own unit; unit 0 is made active again for code that binds
        // textures without choosing one.
        Gl.ActiveTexture(Gl.Texture0);
    }
}
