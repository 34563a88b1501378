namespace CodeBase.Infrastructure.Systems.ResourceSystem;

public enum SceneTag
{
    None,
    MainMenu,
    Development,
    Sandbox,
    WorkshopSandbox,
    MapEditor,
    StickmansEditor,
    CraftEditor,
    MapEditorPlaymode,
    All,
}

/// <summary>A scene and its kind.</summary>
public class SceneEntity : ResourceEntity
{
    public SceneTag SceneTag { get; init; }
}

/// <summary>The scene of a custom map.</summary>
public sealed class CustomSceneEntity : SceneEntity
{
    public bool Downloaded { get; init; }

    public int Rating { get; init; }
}
