namespace CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>Remembers whether a built-in workshop item has been downloaded.</summary>
public sealed class DownloadRecord(ResourceEntity entity) : Asset
{
    public const string Folder = "StaticData/Downloads";

    public ResourceEntity Entity => entity;

    /// <summary>The key of its preference, which is 1 once the item is downloaded.</summary>
    public string ID => entity.ID;

    public static List<DownloadRecord> All() => Assets.ByPath.LoadAll<DownloadRecord>(Folder);

    public void Restore() => entity.ResourceState = Preferences.GetInt(ID) == 1 ? ResourceState.Unlocked : ResourceState.Locked;
}
