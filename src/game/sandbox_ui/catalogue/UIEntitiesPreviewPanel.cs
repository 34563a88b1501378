/*
 * Keeps the name, description and icon of the last injected entity in fields and copies them to
 * the authored labels and images, so ApplyView can redraw that entity without new arguments.
 */
using Tarnwick.Engine.UI;

/// <summary>Shows one entity large, with its description.</summary>
public sealed class UIEntitiesPreviewPanel : Component
{
    [Authored] internal Image _mainImage = null!;
    [Authored] internal Image _backImage = null!;
    [Authored] internal Label _name = null!;
    [Authored] internal Label _description = null!;

    private Sprite? _icon;
    private string _resourceName = "";
    private string _resourceDescription = "";

    public void InjectEntity(string name, string description, Sprite? icon)
    {
        (_resourceName, _resourceDescription, _icon) = (name, description, icon);
        ApplyView();
    }

    public void ApplyView()
    {
        _name.Text = _resourceName.ToUpperInvariant();
        _description.Text = _resourceDescription;
        // The main and back images share one sprite. Without an icon both are disabled as well as
        // emptied.
        _mainImage.Sprite = _backImage.Sprite = _icon;
        _mainImage.IsEnabled = _backImage.IsEnabled = _icon is not null;
    }
}
