/*
 * Supplies the see-through materials that the sandbox tools put on previews and targets, and adds
 * the markers that show where a tool points. SandboxTemplate adds the spawn marker first and then
 * puts the plumb line and icon under it, so they move with that one object. The tinted materials
 * are made once, by Veil, and shared, so changing one at run time changes it wherever it is used.
 */
namespace Tarnwick.Data.Sandbox;

using CodeBase.Gameplay.Helpers;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.UI;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The markers, previews and highlights of the tools.</summary>
internal static class ToolLooks
{
    private const float IconSize = 0.7f;

    public static Material Ghost { get; } = Veil(Theme.Info, 0.45f);

    public static Material Valid { get; } = Veil(Theme.Success, 0.45f);

    public static Material Invalid { get; } = Veil(Theme.Danger, 0.45f);

    public static Material Delete { get; } = Veil(Theme.Danger, 0.4f);

    public static Material Control { get; } = Veil(Theme.Accent, 0.25f);

    /// <summary>A ring on the ground, with an arrow for the way that a spawn will face.</summary>
    public static SceneObject AddSpawnMarker(SceneObject marker)
    {
        // The tip lies at 0.95 and the barbs at 0.58, just outside the ring, whose outer edge is
        // 0.5 + 0.03 = 0.53.
        Shape arrow = ExtrudeY([(0f, 0.95f), (0.26f, 0.58f), (0f, 0.68f), (-0.26f, 0.58f)], 0.04f, bevel: 0f);
        Shape shape = Torus(0.5f, 0.03f, sides: 40) + arrow + Sphere(0.05f);
        // Lifted by the ring's tube radius of 0.03, so that it lies on the ground and not half in
        // it.
        return shape.At(0f, 0.03f, 0f).Glow(Theme.Accent).AddAsChild(marker, "Look").WithoutShadow();
    }

    public static SceneObject AddControlMarker(SceneObject marker) =>
        (Sphere(0.06f) + Torus(0.4f, 0.025f, sides: 40)).Glow(Theme.Accent).AddAsChild(marker, "Look").WithoutShadow();

    public static LineVisual AddPlumbLine(SceneObject marker) => marker.AddChild("Line").Add(new LineVisual
    {
        Material = new Material { Blending = Blending.Transparent, IsLit = false, IsTwoSided = true },
        Width = 0.025f,
        StartColor = Theme.Accent,
        EndColor = Theme.Accent.WithAlpha(0.2f),
    });

    /// <summary>The picture of what is about to be spawned, on top of the line.</summary>
    public static MeshVisual AddIcon(SceneObject marker)
    {
        const float Half = IconSize / 2f;
        // The centre is 2 + 0.35 up, so the icon spans 2 to 2.7 above the marker.
        SceneObject icon = marker.AddChild("Icon", new Vector3(0f, 2f + Half, 0f));
        icon.Add<FacesCamera>();
        // Disabled at first, since the material has no picture yet and would show as a blank
        // square.
        return icon.Add(new MeshVisual
        {
            IsEnabled = false,
            CastsShadows = false,
            Material = new Material { Blending = Blending.Transparent, IsLit = false, IsTwoSided = true },
            Mesh = new Mesh
            {
                Positions = [new(-Half, -Half, 0f), new(-Half, Half, 0f), new(Half, Half, 0f), new(Half, -Half, 0f)],
                Normals = [Vector3.Back, Vector3.Back, Vector3.Back, Vector3.Back],
                Uvs = [new(0f, 0f), new(0f, 1f), new(1f, 1f), new(1f, 0f)],
                Triangles = [0, 1, 2, 0, 2, 3],
            },
        });
    }

    public static SceneObject WithoutShadow(this MeshVisual visual)
    {
        visual.CastsShadows = false;
        return visual.SceneObject;
    }

    /// <summary>
    /// The fill is see-through but the outline keeps the colour as given, so the edge stays
    /// readable. Vertex colours are ignored, or the model's own paint would mix into the tint and
    /// blur the difference between valid and invalid.
    /// </summary>
    public static Material Veil(Color color, float opacity) => new()
    {
        Color = color.WithAlpha(opacity),
        Emission = color.Shaded(0.35f),
        Blending = Blending.Transparent,
        VertexColors = VertexColorUse.Ignored,
        OutlineWidth = 3f,
        OutlineColor = color,
    };
}
