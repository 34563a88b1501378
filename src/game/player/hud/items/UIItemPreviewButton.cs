/*
 * Shows an item's picture, name and description, and remembers the item so that the list can read
 * it back from the pressed button. Init must run before the button is used, as the item is null
 * until then.
 */
namespace CodeBase.UI.Windows;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.UI;

/// <summary>One entry of the list of things within reach.</summary>
public sealed class UIItemPreviewButton : UIButton
{
    [Authored] internal Image _itemPreview = null!;
    [Authored] internal Label _itemName = null!;
    [Authored] internal Label _itemDescription = null!;
    [Authored] internal SceneObject _key = null!;
    [Authored] internal UiGroup _look = null!;

    public InteractableObject InteractableObject { get; private set; } = null!;

    public void Init(InteractableObject interactableObject, Sprite? icon, string name, string description)
    {
        InteractableObject = interactableObject;
        _itemPreview.Sprite = icon;
        // The invariant form gives the same capitals whatever the system's language, where Turkish
        // rules would turn "i" into a dotted capital.
        _itemName.Text = name.ToUpperInvariant();
        _itemDescription.Text = description;
    }

    public void ShowKey(bool shown) => _key.SetActive(shown);

    public void SetDimmed(bool isDimmed) => _look.SetDimmed(isDimmed);
}
