namespace CodeBase.UI.Windows;

using Tarnwick.Engine.UI;

public enum ItemActionType { None, Grab, Control, Drive, Equip, Inventory }

/// <summary>One of the things that can be done with an item within reach.</summary>
public sealed class UIActionPreviewButton : UIButton
{
    [Authored] internal ItemActionType _actionType;
    [Authored] internal Image? _border;

    public event Action<ItemActionType>? ItemActionButtonClicked;

    public ItemActionType ItemActionType => _actionType;

    /// <summary>Unlike a plain button's, this is a whole press.</summary>
    public new void SimulateClick() => Press();

    protected override void WhenStarted()
    {
        _border?.Color = Color.Black;
        Button.IsInteractable = true;
    }

    /// <summary>The button comes and goes all the time, and others listen to its control for as long as the HUD is up.</summary>
    protected override void WhenDisabled() => Button.Clicked -= Press;

    protected override void Press()
    {
        base.Press();
        ItemActionButtonClicked?.Invoke(_actionType);
    }
}
