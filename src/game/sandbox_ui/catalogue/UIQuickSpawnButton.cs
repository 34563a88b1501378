/*
 * Holds one resource and draws its icon, name and key badge. A null CurrentResourceEntity means an
 * empty slot.
 */
namespace CodeBase.UI;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <summary>One slot of a quick row.</summary>
public sealed class UIQuickSpawnButton : UIHighlightedButton
{
    [Authored] internal SceneObject _entityIconsRoot = null!;
    [Authored] internal Image _icon = null!;
    [Authored] internal Label _name = null!;
    [Authored] internal KeyBadge _keyBadge = null!;

    public IResource? CurrentResourceEntity { get; private set; }

    /// <summary>
    /// A null item empties the slot even if an icon is passed with it. An item with a null icon
    /// keeps its name, and only the picture is disabled.
    /// </summary>
    public void InjectEntity(IResource? item, Sprite? icon)
    {
        CurrentResourceEntity = item;
        _icon.Sprite = item is null ? null : icon;
        _icon.IsEnabled = _icon.Sprite is not null;
        _name.Text = item?.Name ?? "";
    }

    public void ClearEntity() => InjectEntity(null, null);

    public void ShowEntity() => _entityIconsRoot.SetActive(true);

    public void HideEntity() => _entityIconsRoot.SetActive(false);

    public void SetKey(Key key) => _keyBadge.Set(key);
}
