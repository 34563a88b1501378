using Game.Older;
using Tarnwick.Engine.UI;

/// <summary>What a location is for.</summary>
public enum LocationType { MainMenu, Sandbox, Challenge, Mission, WorkshopMap }

/// <summary>How far the player has come with a location.</summary>
public enum LocationState { Unlocked, Locked, InDevelopment, Completed, Hidden }

/// <summary>A scene that the older location service can load.</summary>
public class LocationEntity : Resource
{
    public LocationType LocationType { get; set; }

    public LocationState LocationState { get; private set; }

    public AssetReference SceneAssetReference { get; set; }

    public string SceneName { get; set; } = "";

    public string Desctiption { get; set; } = "";

    public Sprite? Icon { get; set; }

    /// <summary>Lasts until the game is closed.</summary>
    public void SetState(LocationState state) => LocationState = state;
}
