/*
 * Draws the cameras that show on screen, in ascending Order, into one framebuffer, then resolves
 * it to the window and resets OpenGL. DrawToWindow and Capture share DrawView, which prepares
 * light and shadows, uploads the view, and then draws solid surfaces, sky, see-through surfaces
 * and outlines in that order. The draw list, the painter's load and the uploaded view are shared
 * and refilled for each view, so one view must be finished before the next begins.
 */
namespace Tarnwick.Desktop.Passes;

using System.Runtime.CompilerServices;
using Tarnwick.Desktop.Gpu;
using Tarnwick.Engine.Rendering;

/// <summary>Draws the cameras' views of the scene, and leaves OpenGL as Raylib's 2D drawing expects it.</summary>
internal sealed unsafe class SceneRenderer : ICameraCapturer
{
    private const int StudioSamples = 4;
    /// <summary>
    /// Negative, which pulls a see-through surface slightly towards the eye, so that one lying flat
    /// on a solid surface passes the depth test instead of flickering.
    /// </summary>
    private const float DecalBias = -1f;
    private const ShaderFeatures StudioLighting = ShaderFeatures.Lit | ShaderFeatures.Fine;

    private readonly GpuCache<Mesh, GpuMesh> _meshes = new(mesh => mesh.Revision, mesh => new GpuMesh(mesh));
    private readonly GpuCache<Texture, GpuTexture> _textures =
        new(texture => texture.Revision, texture => new GpuTexture(texture, DrawingQuality.Current.HasFineShading));

    private readonly ShaderLibrary _shaders = new();
    private readonly DepthCopy _depth = new();
    private readonly DrawList _list = new();
    private readonly List<Camera> _cameras = [];
    private readonly BatchPainter _painter;
    private readonly ShadowPass _shadows;
    private readonly SkyPass _sky;
    private readonly OutlinePass _outlines;
    private RenderTarget? _antiAliased;
    private DrawingQuality _quality = DrawingQuality.Current;

    public SceneRenderer()
    {
        _painter = new BatchPainter(_shaders, _meshes, _textures);
        _shadows = new ShadowPass(_shaders, _painter);
        _sky = new SkyPass(_shaders);
        _outlines = new OutlinePass(_painter);
    }

    /// <summary>The OpenGL name of a texture, good for this frame. Its v runs from the bottom up.</summary>
    public uint TextureId(Texture texture) => _textures.Get(texture).Id;

    public void DrawToWindow(int width, int height)
    {
        // Comes before the framebuffer is read, since it may dispose of the multisampled target
        // and put another, or none, in its place.
        FollowQuality(width, height);
        uint framebuffer = _antiAliased?.Id ?? RenderTarget.Window;
        FindCameras();
        // An empty list fails the pattern too, so a scene without cameras comes out black. A first
        // camera with a backdrop covers the old picture itself.
        if (_cameras is not [{ Backdrop: not CameraBackdrop.None }, ..])
            Clear(framebuffer, Color.Black);

        foreach (Camera camera in _cameras)
            DrawView(camera, framebuffer, width, height);

        _antiAliased?.CopyToWindow();
        HandBack(width, height);
    }

    /// <summary>Frees the GPU memory of whatever is no longer drawn.</summary>
    public void EndFrame()
    {
        _meshes.EndFrame();
        _textures.EndFrame();
    }

    public Texture Capture(Camera camera, int width, int height)
    {
        // A view of the scene is drawn as the window's is, which needs no other shaders and no more time.
        using var target = new RenderTarget(width, height, camera.UsesStudioLight ? StudioSamples : DrawingQuality.Current.Samples);
        // Starts fully transparent, so that a camera without a backdrop leaves alpha 0 wherever it
        // draws nothing.
        Clear(target.Id, default);
        DrawView(camera, target.Id, width, height);
        Texture picture = target.Read();
        HandBack((int)Host.ScreenSize.X, (int)Host.ScreenSize.Y);

        // Blending leaves colours multiplied by their alpha. Drawing the picture with HandBack's
        // blending multiplies once more, so the first factor is divided out here.
        StraightenAlpha(picture.Pixels);
        return picture;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void StraightenAlpha(Span<Pixel> pixels)
    {
        foreach (ref Pixel pixel in pixels)
        {
            // Alpha 0 would divide by zero and alpha 255 would change nothing, so both are
            // skipped.
            if (pixel.A is not (0 or byte.MaxValue) and var alpha)
                pixel = new Pixel(Undo(pixel.R, alpha), Undo(pixel.G, alpha), Undo(pixel.B, alpha), alpha);
        }

        // Integer division rounds down: channel 64 at alpha 128 gives 16320 / 128 = 127. The cap
        // holds a channel larger than its alpha, such as 200 at 100, to 255, where the cast would
        // wrap.
        static byte Undo(byte channel, byte alpha) => (byte)Math.Min(channel * byte.MaxValue / alpha, byte.MaxValue);
    }

    /// <summary>
    /// DrawBatches skips such surfaces, while the outline pass still gets the whole list.
    /// </summary>
    private static bool IsOnlyAnOutline(Material material) =>
        material is { OutlineWidth: > 0f, Blending: Blending.Transparent, Color.A: 0f };

    private static void Clear(uint framebuffer, Color color)
    {
        Gl.BindFramebuffer(Gl.Framebuffer, framebuffer);
        // Multiplied by alpha to match the blending in DrawSeeThrough, which expects colours in
        // that form.
        Gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        Gl.Clear(Gl.ColorBit);
    }

    private static void HandBack(int width, int height)
    {
        Gl.BindFramebuffer(Gl.Framebuffer, RenderTarget.Window);
        Gl.Viewport(0, 0, width, height);
        Gl.BindVertexArray(0);
        Gl.UseProgram(0);
        Gl.Disable(Gl.DepthTest);
        Gl.Enable(Gl.Culling);
        Gl.FrontFace(Gl.CounterClockwise);
        Gl.Enable(Gl.Blend);
        Gl.BlendFunc(Gl.SourceAlpha, Gl.OneMinusSourceAlpha);
    }

    private void FollowQuality(int width, int height)
    {
        // Cached textures were made with the former setting, so they are dropped. The test needs
        // the old _quality and must precede its replacement.
        if (_quality.HasFineShading != DrawingQuality.Current.HasFineShading)
            _textures.Clear();

        _quality = DrawingQuality.Current;
        // Without a target the left side is all null and never matches, so the code below runs and
        // leaves null in place while one sample is enough.
        if ((_antiAliased?.Width, _antiAliased?.Height, _antiAliased?.Samples) == (width, height, _quality.Samples))
            return;

        _antiAliased?.Dispose();
        _antiAliased = _quality.Samples > 1 ? new RenderTarget(width, height, _quality.Samples) : null;
    }

    private void FindCameras()
    {
        _cameras.Clear();
        for (int i = 0; i < Camera.All.Count; i++)
        {
            if (Camera.All[i].DrawsToScreen)
                _cameras.Add(Camera.All[i]);
        }

        _cameras.Sort(static (a, b) => a.Order.CompareTo(b.Order));
    }

    private void DrawView(Camera camera, uint framebuffer, int width, int height)
    {
        // HandBack leaves the depth test off and blending on, so each view sets both again before
        // its solid surfaces.
        Gl.Enable(Gl.DepthTest);
        Gl.DepthFunc(Gl.LessOrEqual);
        Gl.Disable(Gl.Blend);

        float aspect = (float)width / height;
        Viewpoint viewpoint = camera.ViewpointFor(aspect);
        var view = new ViewUniforms(camera, viewpoint);
        // This completes the view with lamps and shadow matrices. The shadow pass also binds its
        // own framebuffer, viewport and view, so all three are set only afterwards.
        ShaderFeatures lighting = PrepareLight(ref view, camera, viewpoint);

        _shaders.SetView(view);
        Gl.Viewport(0, 0, width, height);
        if (camera is { DrawsToScreen: true, Backdrop: not CameraBackdrop.None } && Drawing.LooksToRehearse.Count > 0)
            Rehearse(lighting, framebuffer);

        // Rehearse ends with another target bound. Depth is cleared for each view, so a later
        // camera draws over the earlier ones whatever their distances.
        Gl.BindFramebuffer(Gl.Framebuffer, framebuffer);
        Gl.Clear(Gl.DepthBit | Gl.StencilBit);
        if (camera.Backdrop == CameraBackdrop.Color)
            Clear(framebuffer, camera.BackdropColor);

        _list.Collect(viewpoint, camera.VisibleLayers);
        _painter.Load(_list);
        DrawBatches(lighting, seeThrough: false);
        // Taken once the solid surfaces are in and before the see-through ones, and only if a soft
        // batch will want it.
        if (lighting.HasFlag(ShaderFeatures.Softened) && _list.HasSoftBatches)
            _depth.TakeFrom(framebuffer, width, height);

        Gl.DepthMask(0);
        if (camera.Backdrop == CameraBackdrop.Sky)
            _sky.Draw(view, lighting);

        DrawSeeThrough(lighting, aspect);
    }

    /// <summary>Drivers finish a shader only when it first draws, and again for each kind of blending and of target.</summary>
    private void Rehearse(ShaderFeatures lighting, uint framebuffer)
    {
        Gl.BindFramebuffer(Gl.Framebuffer, framebuffer);
        _list.CollectStandIns(Drawing.LooksToRehearse, withWounds: true);
        _painter.Load(_list);
        // Lamps come and go with the view, so both variants are drawn, whichever one this view
        // happens to need.
        DrawStandIns(lighting & ~ShaderFeatures.Lamplit);
        DrawStandIns(lighting | ShaderFeatures.Lamplit);
        _sky.Rehearse(lighting);

        // Has the sample count that Capture uses for cameras without studio light; the studio
        // target below stands for the others.
        using var picture = new RenderTarget(1, 1, _quality.Samples);
        Gl.BindFramebuffer(Gl.Framebuffer, picture.Id);
        DrawStandIns(lighting);
        _sky.Rehearse(lighting);

        using var studio = new RenderTarget(1, 1, StudioSamples);
        Gl.BindFramebuffer(Gl.Framebuffer, studio.Id);
        _list.CollectStandIns(
            Drawing.LooksToRehearse.Where(look => look is { IsOnMesh: true, Material.OutlineWidth: 0f }), withWounds: false);
        _painter.Load(_list);
        DrawStandIns(StudioLighting);

        // Merging the samples takes a shader too.
        studio.Read();
        // Emptied so that the next frame does not rehearse the same looks again.
        Drawing.LooksToRehearse.Clear();
    }

    private void DrawStandIns(ShaderFeatures lighting)
    {
        DrawBatches(lighting, seeThrough: false);
        DrawSeeThrough(lighting, aspect: 1f);
        Gl.Disable(Gl.Blend);
    }

    private void DrawSeeThrough(ShaderFeatures lighting, float aspect)
    {
        Gl.DepthMask(0);
        Gl.Enable(Gl.Blend);
        // The source colour is added in full because it already carries its alpha.
        Gl.BlendFunc(Gl.One, Gl.OneMinusSourceAlpha);
        Gl.Enable(Gl.PolygonOffsetFill);
        Gl.PolygonOffset(DecalBias, DecalBias);
        DrawBatches(lighting, seeThrough: true);
        Gl.Disable(Gl.PolygonOffsetFill);
        _outlines.Draw(_list, aspect);
        // Clearing depth obeys this mask, so the next view could not clear its depth if writing
        // stayed off.
        Gl.DepthMask(1);
    }

    private ShaderFeatures PrepareLight(ref ViewUniforms view, Camera camera, in Viewpoint viewpoint)
    {
        // Returns before lamps and shadows, so a studio picture does not depend on the lights of
        // the scene.
        if (camera.UsesStudioLight)
            return StudioLighting;

        DrawingQuality quality = DrawingQuality.Current;
        ShaderFeatures lighting = ShaderFeatures.Lit | (quality.HasFineShading ? ShaderFeatures.Fine : ShaderFeatures.None);
        if (quality.HasFineShading && !viewpoint.IsOrthographic)
            lighting |= ShaderFeatures.Softened;

        view.AddLamps(viewpoint, quality.Lamps);
        if (view.LampCount > 0)
            lighting |= ShaderFeatures.Lamplit;

        // A missing sun does not match the pattern, so shadows are then drawn along the default
        // sun direction.
        if (quality.ShadowMaps == 0 || Light.Sun is { CastsShadows: false })
            return lighting;

        _shadows.Draw(ref view, viewpoint, camera.VisibleLayers, quality);
        return lighting | ShaderFeatures.Shadowed;
    }

    private void DrawBatches(ShaderFeatures lighting, bool seeThrough)
    {
        foreach (ref readonly DrawBatch batch in _list.Batches)
        {
            if (batch.IsSeeThrough == seeThrough && !IsOnlyAnOutline(batch.Material))
                _painter.DrawSurface(batch, lighting);
        }
    }
}
