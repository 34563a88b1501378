namespace Kestrow;

/// <summary>A setting that names a scene.</summary>
public readonly record struct SceneField(string SceneName)
{
    public static implicit operator string(SceneField scene) => scene.SceneName;
}
