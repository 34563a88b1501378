/*
 * Makes spawn cards for resource entities through the shared CreateButton, which loads a template,
 * places it under the parent and runs the set-up given here before the card is returned.
 */
namespace Game.Older;

using CodeBase.UI;

// The cards of the spawn page. Their templates are those of the current game.
public sealed partial class UIFactory
{
    public Task<UIEntityItemButton> CreateEntityItem(ResourceEntity resourceEntity, Transform parent, bool rounded) =>
        CreateButton<UIEntityItemButton>(
            parent,
            card =>
            {
                // Construct hands over the entity before Init runs.
                card.Construct(resourceEntity.ResourceName, resourceEntity);
                card.Init();
            },
            rounded ? CodeBase.Infrastructure.Factories.UIFactory.RoundedEntityItemAddress : null);

    public Task<UIQuickSpawnButton> CreateQuickEntityButton(ResourceEntity resourceEntity, Transform parent) =>
        CreateButton<UIQuickSpawnButton>(parent, slot => slot.InjectEntity(resourceEntity, resourceEntity.UIIcon));
}
