/// <summary>The characters, each on the shelf of its subgroup.</summary>
public sealed class UISpawnCreaturesSubPanel : UISpawnCategorySubPanel
{
    [Authored] internal Dictionary<Subgroup, Transform> _groups = [];

    protected override Task BuildItems() => AddItems(
        entity => entity.EntityType == EntityType.Character, entity => _groups.GetValueOrDefault(entity.Subgroup) ?? _root.Transform);
}
