namespace Tarnwick.Providers.Mods.UI;

/// <summary>A card or a page that shows one mod, and keeps up with it.</summary>
public sealed class ModView : PropertyView<IModProperty>
{
    /// <summary>Raised when the player opens the mod's page from here.</summary>
    public event Action<Mod>? Clicked;

    public Mod? Mod { get; private set; }

    public void Show(Mod? mod)
    {
        Mod?.Changed -= Refresh;
        Mod = mod;
        if (IsRunning)
            Follow();
    }

    public void OpenPage(Mod mod)
    {
        Clicked?.Invoke(mod);
        ModPanels.Find<ModPagePanel>()?.Open(mod);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (Mod is not null)
            Follow();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Mod?.Changed -= Refresh;
    }

    private void Follow()
    {
        Mod?.Changed += Refresh;
        Refresh();
    }

    private void Refresh() => Properties.ForEach(property => property.Show(Mod));
}
