namespace Tarnwick.Providers.Mods.UI;

/// <summary>Lists what a mod needs, and subscribes to it all once the player agrees.</summary>
public sealed class ModDependenciesPanel : ModPanel
{
    [Authored] internal ModSearch _dependencies = null!;

    private Mod _mod = null!;

    public void AskToSubscribe(Mod mod)
    {
        _mod = mod;
        _dependencies.ShowDependenciesOf(mod);
        Open();
    }

    public void Confirm()
    {
        Close();
        ModErrorPanel.Watch(ModClient.Current.Subscribe(_mod));
    }
}
