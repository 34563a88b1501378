/*
 * Holds the resource and icon of one slot, and clears them through the same method that sets them.
 * Contents and visibility are separate, so a caller that empties a slot must also hide it.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.UI;

/// <summary>One slot of the quick bar.</summary>
public sealed class UIInventoryQuickButton : UIHighlightedButton
{
    [Authored] internal SceneObject _entityIconsRoot = null!;
    [Authored] internal Image _icon = null!;

    public IResource? CurrentResourceEntity { get; private set; }

    public void InjectEntity(IResource? resource, Sprite? icon)
    {
        CurrentResourceEntity = resource;
        // Without a resource, an icon that is passed in is ignored.
        _icon.Sprite = resource is null ? null : icon;
        _icon.IsEnabled = _icon.Sprite is not null;
    }

    public void ClearEntity() => InjectEntity(null, null);

    public void ShowEntity() => _entityIconsRoot.SetActive(true);

    public void HideEntity() => _entityIconsRoot.SetActive(false);
}
