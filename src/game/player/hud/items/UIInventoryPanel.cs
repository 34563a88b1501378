/*
 * Fills each body part's slot from what a humanoid wears, and redraws when that humanoid puts on
 * or takes off a piece. _humanoid is the person to show, while _watched is the one whose events
 * are subscribed, which is nobody while the panel is hidden. Construct must come before the panel
 * is shown or given a person.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using Core.Systems.InteractableSystem;

/// <summary>Shows what a person wears: the one under control, until it is given another.</summary>
public sealed class UIInventoryPanel : UIPanel
{
    [Authored] internal List<UIInventoryClothItem> _clothItems = [];

    private StaticDataService _staticDataService = null!;
    private Humanoid? _humanoid;
    private Humanoid? _watched;

    public void Construct(PlayerManager playerManager, StaticDataService staticDataService) =>
        (_humanoid, _staticDataService) = (playerManager.CurrentInteractableObjectController?.Interactable as Humanoid, staticDataService);

    public void InitHumanoid(Humanoid humanoid)
    {
        _humanoid = humanoid;
        Watch(IsShowed ? humanoid : null);
        UpdateState();
    }

    public void UpdateState()
    {
        foreach (UIInventoryClothItem item in _clothItems)
        {
            // Emptied first, so that a part with nothing on it ends up blank. A piece whose Parts
            // cover two slots appears in both.
            item.Dispose();
            if (_humanoid?.EquippedClothes.FirstOrDefault(worn => worn.ClothData.Parts.Contains(item.ClothPart)) is not { } cloth)
                continue;

            item.InjectItem(cloth, _staticDataService.GetEntityById(cloth.ResourceID), _humanoid);
            item.Init().Unawaited();
        }
    }

    public override void Show()
    {
        UpdateState();
        Watch(_humanoid);
        base.Show();
    }

    public override void Hide()
    {
        Watch(null);
        _clothItems.ForEach(item => item.Dispose());
        base.Hide();
    }

    protected override void WhenDestroyed() => Watch(null);

    private void Watch(Humanoid? humanoid)
    {
        // Unsubscribes through _watched, because InitHumanoid has already overwritten _humanoid by
        // now. It also keeps a repeated call for the same person down to one subscription.
        _watched?.ClothEquipped -= UpdateState;
        _watched?.ClothUnequipped -= UpdateState;
        _watched = humanoid;
        humanoid?.ClothEquipped += UpdateState;
        humanoid?.ClothUnequipped += UpdateState;
    }

    private void UpdateState(Cloth changed) => UpdateState();
}
