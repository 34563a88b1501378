/*
 * Shows one selector item and offers its deletion. OnSetItem links the item to this button, shows
 * the face that is already in memory, starts LoadAvatar for the final picture and calls Sync for
 * the status. Later status changes come back through the item's SetStatus, which calls Sync again.
 */
namespace CodeBase.UI.Windows;

using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>How a status is shown on a stickman's button.</summary>
public sealed record UIStickmanSaveSelectorItemButtonStatusSkin(StickmanModStatus Status, string Text, Color BarColor);

/// <summary>A stickman's face, name and status, with a way to delete it.</summary>
public sealed class UIStickmanSaveSelectorItemButton : ItemSelectorItemButtonBase<UIStickmanSaveSelectorItem>
{
    [Authored] internal Label _nameText = null!;
    [Authored] internal Image _avatarIconImage = null!;
    [Authored] internal Image _avatarIconLoadingImage = null!;
    [Authored] internal Label _statusText = null!;
    [Authored] internal Image _statusBarImage = null!;

    /// <summary>The first also serves for a status that has none.</summary>
    [Authored] internal UIStickmanSaveSelectorItemButtonStatusSkin[] _statusSkins = [];
    [Authored] internal UIButton _deleteButton = null!;

    public void Sync()
    {
        // Needs at least one skin: with an empty array nothing matches and the fallback index
        // throws.
        UIStickmanSaveSelectorItemButtonStatusSkin skin =
            Array.Find(_statusSkins, candidate => candidate.Status == Item.Status) ?? _statusSkins[0];
        _statusText.Text = skin.Text;
        _statusBarImage.Color = skin.BarColor;
        _deleteButton.SetActive(skin.Status is StickmanModStatus.LoadingSuccess or StickmanModStatus.LoadingError);
    }

    protected override void OnInited() => _deleteButton.ButtonClicked += _ =>
    {
        // Set before the click is raised, so that a handler of Clicked can tell a deletion from a
        // choice.
        Item.IsDeletionRequested = true;
        ForceClick();
    };

    protected override void OnSetItem()
    {
        Item.Button = this;
        _nameText.Text = Item.ModioMod?.Name ?? Item.Save?.Name ?? "";
        // Without a face in memory this passes null, which turns the loading image on until
        // LoadAvatar has a picture.
        ShowAvatar(Item.Save?.FaceTexture);
        LoadAvatar().Unawaited();
        Sync();
    }

    private async Task LoadAvatar()
    {
        // A mod's picture goes before the save's face. An item without a mod must therefore have a
        // save.
        Texture? picture = Item.ModioMod is { } mod
            ? await ModioUtility.GetOrLoadTexture(mod)
            : await Item.Save!.GetOrLoadFaceTextureAsync();
        // The button may be destroyed during the wait. Without a picture, whatever was shown
        // before stays.
        if (picture is not null && this.IsAlive())
            ShowAvatar(picture);
    }

    private void ShowAvatar(Texture? picture)
    {
        _avatarIconImage.Texture = picture;
        _avatarIconImage.IsEnabled = picture is not null;
        _avatarIconLoadingImage.IsEnabled = picture is null;
    }
}
