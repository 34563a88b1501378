namespace Tarnwick.Engine.Rendering;

/// <summary>Drawing that belongs to no scene object.</summary>
public static class Drawing
{
    private static readonly List<LooseMesh> Loose = [];
    private static long _looseFrame;

    static Drawing()
    {
        Runtime.OnReset(Loose.Clear);
        Runtime.OnReset(LooksToRehearse.Clear);
    }

    /// <summary>What <see cref="Rehearse"/> has noted. A renderer takes them.</summary>
    public static HashSet<SurfaceLook> LooksToRehearse { get; } = [];

    /// <summary>Serves <see cref="Camera.Capture"/>. A window puts its renderer here, where it stays across restarts.</summary>
    public static ICameraCapturer Capturer { get; set; } = new SketchCapturer();

    internal static List<LooseMesh> LooseMeshes
    {
        get
        {
            if (_looseFrame != Clock.Frame)
                Loose.Clear();

            _looseFrame = Clock.Frame;
            return Loose;
        }
    }

    /// <summary>Shows a mesh in this frame only. It casts no shadow.</summary>
    public static void ShowOnce(Mesh mesh, Material material, Matrix4x4 toWorld, int layer = 0) =>
        LooseMeshes.Add(new LooseMesh(mesh, material, toWorld, layer));

    /// <summary>Has the renderer get its shaders and textures ready for a visual, which may be dormant, before it is first seen.</summary>
    public static void Rehearse(Visual visual)
    {
        for (int slot = 0; slot < Math.Max(visual.Materials.Length, 1); slot++)
            LooksToRehearse.Add(new SurfaceLook(visual.MaterialAt(slot), visual is SurfaceVisual, visual is SkinnedVisual));
    }

    internal readonly record struct LooseMesh(Mesh Mesh, Material Material, Matrix4x4 ToWorld, int Layer);
}
