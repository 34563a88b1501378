using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.Injection;
using Tarnwick.Engine.UI;

/// <summary>The selection mark that the older spawn pages keep on a card.</summary>
public enum UISpawnerObjectItemState { Selected, Unselected }

/// <summary>The card of one resource in a catalogue: its picture over its name.</summary>
public sealed class UIEntityItemButton : UIHighlightedButton, IDisposable
{
    [Authored] internal Image _avatar = null!;
    [Authored] internal SceneObject? _loadingIcon;
    [Authored] internal Label _name = null!;
    [Authored] internal Outline _avatarOutline = null!;
    internal UISpawnerObjectItemState _curentState;

    public IResource Resource { get; private set; } = null!;

    public string Name { get; private set; } = "";

    [NotInjected]
    public void Construct(string name, IResource resource) => (Name, Resource, SceneObject.Name) = (name, resource, name);

    /// <summary>The name appears together with the picture.</summary>
    public void Init() => Fill().Unawaited();

    public void UpdateState()
    {
        _avatarOutline.IsEnabled = true;
        _avatar.Color = Color.White;
    }

    public void Dispose() => (_avatar.Sprite, _name.Text) = (null, "NULL");

    public void Refresh()
    {
        Dispose();
        Init();
    }

    public void ChangeState(UISpawnerObjectItemState state)
    {
        if (Enum.IsDefined(state))
            _curentState = state;
    }

    private async Task Fill()
    {
        Sprite? icon = await Resource.LoadIcon();
        if (!this.IsAlive())
            return;

        _avatar.Sprite = icon;
        _name.Text = Name.ToUpperInvariant();
        _loadingIcon?.SetActive(false);
    }
}
