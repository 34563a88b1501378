namespace CodeBase.UI;

using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>A card property that leaves its part as it is while the card has no mod.</summary>
public abstract class ModProperty : IModProperty
{
    /// <summary>The mod that was shown last.</summary>
    protected Mod Mod { get; private set; } = null!;

    protected static ModClient Client => ModClient.Current;

    public void Show(Mod? mod)
    {
        if (mod is null)
            return;

        Mod = mod;
        Refresh();
    }

    protected abstract void Refresh();
}
