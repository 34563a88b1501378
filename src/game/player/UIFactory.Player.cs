/*
 * Builds the preview button for one entity by choosing its icon, creating the button under the
 * given parent and filling it from the resource entity.
 */
namespace CodeBase.Infrastructure.Factories;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.UI;

public sealed partial class UIFactory
{
    /// <summary>A stickman is shown by its own face, anything else by its descriptor's picture.</summary>
    public async Task<UIItemPreviewButton> CreateItemPreviewButton(
        InteractableObject interactableObject, ResourceEntity resourceEntity, Transform parent)
    {
        Log.Info("Test UI Factory : UIItemPreviewButton");
        // The descriptor's picture is loaded only when the face is not used. Either may be null
        // and goes to Init as it is.
        Sprite? icon = interactableObject is Humanoid { IsStickman: true } stickman
            ? stickman.FaceIcon
            : await assetProvider.Load<Sprite>(resourceEntity.Icon);
        // The class name doubles as the key, so renaming the class changes what is asked for.
        UIItemPreviewButton button = await Create<UIItemPreviewButton>(nameof(UIItemPreviewButton), parent);
        button.Init(interactableObject, icon, resourceEntity.Name, resourceEntity.Description);
        return button;
    }
}
