/*
 * Makes and destroys the stickman buttons for the base selector, taking new ones from the
 * UIFactory. Construct must run before the first button is made, because _uiFactory is null until
 * then.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Factories;

/// <summary>The list of stickmen at the side of the creator's screen.</summary>
public sealed class UIStickmanSaveSelectorPanel : ItemSelectorBase<UIStickmanSaveSelectorItem, UIStickmanSaveSelectorItemButton>
{
    private UIFactory _uiFactory = null!;

    public void Construct(UIFactory uiFactory) => _uiFactory = uiFactory;

    /// <summary>
    /// Redraws the status parts only; names and pictures are set in OnSetItem.
    /// </summary>
    public void SyncAll() => ItemButtons.ForEach(button => button.Sync());

    protected override Task<UIStickmanSaveSelectorItemButton> CreateItemButton(UIStickmanSaveSelectorItem item, Transform parent) =>
        _uiFactory.CreateStickmanSaveSelectorItemButton(parent);

    protected override void DestroyItemButton(UIStickmanSaveSelectorItemButton button) => button.SceneObject.Destroy();
}
