namespace CodeBase.Infrastructure.Factories;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using Tarnwick.Engine.UI;

public sealed partial class UIFactory
{
    public const string RoundedEntityItemAddress = "UIEntityItemButtonRounded";

    /// <summary>The card comes back while its picture may still be loading.</summary>
    public async Task<UIEntityItemButton> CreateEntityItem(IResource resourceEntity, Transform parent, bool rounded)
    {
        string address = rounded ? RoundedEntityItemAddress : nameof(UIEntityItemButton);
        UIEntityItemButton card = await Create<UIEntityItemButton>(address, parent);
        card.Construct(resourceEntity.Name, resourceEntity);
        card.Init();
        return card;
    }

    /// <summary>The picture is loaded first, so that a failure leaves no empty slot behind.</summary>
    public async Task<UIQuickSpawnButton> CreateQuickEntityButton(IResource resourceEntity, Transform parent)
    {
        Sprite? icon = await resourceEntity.LoadIcon();
        UIQuickSpawnButton slot = await Create<UIQuickSpawnButton>(nameof(UIQuickSpawnButton), parent);
        slot.InjectEntity(resourceEntity, icon);
        return slot;
    }
}
