namespace CodeBase.UI;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.UI;

/// <summary>The catalogue card of something that a player made, with a menu to delete or share it.</summary>
public abstract class SavedEntryCard : UIHighlightedButton
{
    [Authored] internal Image _avatar = null!;
    [Authored] internal Label _name = null!;

    public event Action<SavedEntryCard>? ContextMenuClicked;

    public UIButton DeleteButton { get; set; } = null!;

    public UIButton ShareButton { get; set; } = null!;

    public Button ContextMenuButton { get; set; } = null!;

    public UIPanel ContextMenu { get; set; } = null!;

    /// <param name="save">What the card stands for.</param>
    /// <param name="modName">Shown in place of the save's own name.</param>
    public void Init(IResource save, string? modName)
    {
        _name.Text = modName ?? save.Name;
        ShowPicture(save).Unawaited();
    }

    protected override void WhenCreated() => ContextMenuButton.Clicked += () => ContextMenuClicked?.Invoke(this);

    private async Task ShowPicture(IResource save) => _avatar.Sprite = await save.LoadIcon();
}

/// <summary>The card of a saved stickman.</summary>
public sealed class UISandboxStickmanButton : SavedEntryCard;

/// <summary>The card of a saved craft.</summary>
public sealed class UISandboxVehicleCraftButton : SavedEntryCard;
