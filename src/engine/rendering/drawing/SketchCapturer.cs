/*
 * Draws the surfaces in a camera's view on the CPU. Capture fills a SketchPad with the backdrop
 * colour, and Sketch projects each visible mesh to clip space and hands over its triangles.
 * Visuals come unsorted, since the pad's depth test settles what hides what.
 */
namespace Tarnwick.Engine.Rendering;

/// <summary>Captures without a GPU: meshes in flat colours, with no textures, light or effects. It shows what is in view.</summary>
internal sealed class SketchCapturer : ICameraCapturer
{
    public Texture Capture(Camera camera, int width, int height)
    {
        Color backdrop = camera.Backdrop == CameraBackdrop.Sky ? (Atmosphere.Active?.Sky ?? SkyMaterial.Day).Horizon : camera.BackdropColor;
        var pad = new SketchPad(width, height, backdrop);
        Viewpoint viewpoint = camera.ViewpointFor((float)width / height);
        var volume = new ViewVolume(viewpoint);

        foreach (SurfaceVisual visual in Visual.All.OfType<SurfaceVisual>())
        {
            if (camera.VisibleLayers.Contains(visual.SceneObject.Layer) && volume.Touches(visual.WorldBounds))
                Sketch(pad, visual, viewpoint.WorldToClip);
        }

        return pad.Picture;
    }

    private static void Sketch(SketchPad pad, SurfaceVisual visual, in Matrix4x4 worldToClip)
    {
        // A skinned mesh is posed by Snapshot and placed by rotation and position, without scale;
        // others use the full world matrix.
        Transform place = visual.Transform;
        (Mesh mesh, Matrix4x4 toWorld) = visual is SkinnedVisual { Mesh.IsSkinned: true } skin
            ? (skin.Snapshot(), Matrix4x4.CreateFromQuaternion(place.Rotation) * Matrix4x4.CreateTranslation(place.Position))
            : (visual.Mesh ?? new Mesh(), place.WorldMatrix);
        Matrix4x4 toClip = toWorld * worldToClip;
        // Projected once per vertex, as triangles share corners.
        Vector4[] points = Array.ConvertAll(mesh.Positions, position => Vector4.Transform(position, toClip));

        foreach ((int slot, int[] indices) in mesh.Submeshes.Index())
        {
            Material material = visual.MaterialAt(slot);
            bool isTinted = material.VertexColors == VertexColorUse.Tint && mesh.Colors.Length == mesh.VertexCount;
            // Leftover indices that make no full triangle are ignored: 7 indices give 2 triangles.
            for (int i = 0; i + 2 < indices.Length; i += 3)
            {
                // The first corner's colour serves the whole triangle. Zero alpha skips it; any
                // higher alpha is drawn solid, so 0.3 becomes 1.
                Color color = material.Color * visual.Tint * (isTinted ? mesh.Colors[indices[i]].ToColor() : Color.White);
                if (color.A > 0f)
                    pad.Fill(points[indices[i]], points[indices[i + 1]], points[indices[i + 2]], color.WithAlpha(1f));
            }
        }
    }
}
