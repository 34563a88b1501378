/*
 * Makes HUD buttons through CreateButton, which finds the template by the button's class name, so
 * renaming a class here also changes the address that is loaded.
 */
namespace Game.Older;

// The buttons of the player's HUD.
public sealed partial class UIFactory
{
    public Task<UIActionButton> CreateActionButton(IInteractiveAction interactiveAction, Transform parent) =>
        CreateButton<UIActionButton>(parent, button => button.Init(interactiveAction));

    public Task<UIModesButton> CreateModesButton(UIShotButtonViewType uIShotButtonViewType, Transform parent) =>
        CreateButton<UIModesButton>(parent, button => button.Init(uIShotButtonViewType));
}
