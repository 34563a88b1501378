namespace Tarnwick.Engine;

/// <summary>A scene as content: a function that creates its objects, installers among them.</summary>
public sealed class SceneAsset(Action build) : Asset
{
    internal Action Build { get; } = build;
}
