using Tarnwick.Toolkit.Fbx;

/// <summary>Writes its object and the active ones under it to an FBX file in the data folder.</summary>
public sealed class TestExport : Component
{
    public static string FilePath => Path.Combine(Host.DataFolder, "exported.fbx");

    public void Export() =>
        Captures.Write(FilePath, file => FbxBinaryWriter.Write(FbxSceneExporter.Export(SceneObject, includesInactive: false), file));
}
