namespace CodeBase.UI;

using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>A button that hands something of the card's mod to whatever the template has wired.</summary>
public abstract class CustomModPropertyButtonBase<T> : IModProperty, IFollowsView
{
    [Authored] internal Button? _button;
    [Authored] internal bool _ignoreWhileDisabled = true;
    [Authored] internal Callback<T> _onClick = new();

    private Mod? _mod;

    public void Show(Mod? mod) => _mod = mod;

    public void ViewEnabled() => _button.Listen(OnClicked);

    public void ViewDisabled()
    {
        if (_ignoreWhileDisabled)
            ViewDestroyed();
    }

    public void ViewDestroyed() => _button?.Clicked -= OnClicked;

    protected abstract T GetProperty(Mod mod);

    private void OnClicked()
    {
        if (_mod is not null)
            _onClick.Invoke(GetProperty(_mod));
    }
}

public sealed class CustomModPropertyModButton : CustomModPropertyButtonBase<Mod>
{
    protected override Mod GetProperty(Mod mod) => mod;
}

/// <summary>On no template: a page reaches its creator through a view of that user.</summary>
public sealed class CustomModPropertyCreatorButton : CustomModPropertyButtonBase<ModUser>
{
    protected override ModUser GetProperty(Mod mod) => mod.Creator;
}
