using Tarnwick.Engine.UI;

/// <summary>The oldest game's list of the scenes that can be played. No menu reads it any more.</summary>
public sealed class LocationDesctiptorsContainer(params GameplayScene[] gameplayScenes) : Asset
{
    public const string Path = "StaticData/GameplayScenes";

    public IEnumerable<GameplayScene> GameplayScenes { get; } = gameplayScenes;
}

/// <summary>One scene of that list.</summary>
public sealed record GameplayScene(int Id, AssetReference Scene, string SceneName, bool IsTemplate, Sprite? BaseIcon);
