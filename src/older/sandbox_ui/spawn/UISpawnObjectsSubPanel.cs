/// <summary>The props.</summary>
public sealed class UISpawnObjectsSubPanel : UISpawnCategorySubPanel
{
    [Authored] internal Transform _itemsRoot = null!;

    /// <summary>
    /// One root takes all the cards, so the entity plays no part in choosing the parent.
    /// </summary>
    protected override Task BuildItems() => AddItems(entity => entity.EntityType == EntityType.Prop, _ => _itemsRoot);
}
