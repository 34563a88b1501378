namespace CodeBase.Utilities;

using Tarnwick.Engine.Rendering;

/// <summary>Draws a material by itself.</summary>
internal static class MaterialPicture
{
    /// <summary>Nothing else is on this layer, so the scene stays out of the picture.</summary>
    private const int StageLayer = 31;

    /// <summary>Shows it on a quad that fills the picture, and gives the path of the file in the data folder.</summary>
    public static string Save(Material material, int width, int height, Color backdrop, string fileName)
    {
        var stage = new SceneObject("TempRenderCamera") { Layer = StageLayer };
        try
        {
            stage.Add(new MeshVisual { Mesh = Quad(halfWidth: 0.5f * width / height), Material = material });
            Camera camera = stage.AddChild("Camera", Vector3.Back * 10f).Add(new Camera
            {
                IsOrthographic = true,
                HalfHeight = 0.5f,
                DrawsToScreen = false,
                UsesStudioLight = true,
                VisibleLayers = LayerMask.Of(StageLayer),
                Backdrop = CameraBackdrop.Color,
                BackdropColor = backdrop,
            });
            string path = FileNames.Inside(Host.DataFolder, fileName);
            Captures.Write(path, camera.Capture(width, height).EncodePng());
            return path;
        }
        finally
        {
            stage.DestroyNow();
        }
    }

    private static Mesh Quad(float halfWidth) => new()
    {
        Positions = [new(-halfWidth, -0.5f, 0f), new(-halfWidth, 0.5f, 0f), new(halfWidth, 0.5f, 0f), new(halfWidth, -0.5f, 0f)],
        Normals = [Vector3.Back, Vector3.Back, Vector3.Back, Vector3.Back],
        Uvs = [new(0f, 0f), new(0f, 1f), new(1f, 1f), new(1f, 0f)],
        Triangles = [0, 1, 2, 0, 2, 3],
    };
}
