using Tarnwick.Engine.UI;

/// <summary>The oldest game's list of the scenes that can be played.</summary>
public sealed class LocationDesctiptorsContainer(params GameplayScene[] gameplayScenes) : Asset
{
    public IEnumerable<GameplayScene> GameplayScenes { get; } = gameplayScenes;
}

/// <summary>One scene of that list.</summary>
public sealed record GameplayScene(int Id, AssetReference Scene, string SceneName, bool IsTemplate, Sprite? BaseIcon);
