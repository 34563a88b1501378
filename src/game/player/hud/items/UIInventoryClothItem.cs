namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.UI;

/// <summary>Shows what is worn on one part of the body, and takes it off when pressed.</summary>
public sealed class UIInventoryClothItem : UIHighlightedButton
{
    [Authored] internal ClothPart _clothPart;
    [Authored] internal Image _icon = null!;

    private Cloth? _cloth;
    private IResource? _resource;
    private Humanoid? _humanoid;

    public ClothPart ClothPart => _clothPart;

    public void InjectItem(Cloth cloth, IResource? resource, Humanoid humanoid) =>
        (_cloth, _resource, _humanoid) = (cloth, resource, humanoid);

    public async Task Init()
    {
        Cloth? cloth = _cloth;
        Sprite? icon = _resource is null ? null : await _resource.LoadIcon();
        if (_cloth != cloth || !this.IsAlive())
            return;

        _icon.Sprite = icon;
        Highlight();
    }

    public void Dispose()
    {
        if (_cloth is null)
            return;

        (_cloth, _icon.Sprite) = (null, null);
        Unhighlight();
    }

    /// <summary>The panel comes and goes, and others listen to this control for as long as the HUD is up.</summary>
    protected override void WhenDisabled() => Button.Clicked -= Press;

    protected override void Press()
    {
        base.Press();
        if (_cloth.IsAlive() && _humanoid.IsAlive())
            _humanoid.UnEquipItem(_cloth);
    }
}
