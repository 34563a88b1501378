using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;

/// <summary>Keeps a label at the name of whoever is signed in.</summary>
public sealed class UIModioProfileNameTextSetter : Component
{
    [Authored] internal Label _text = null!;

    protected override void AfterUpdates() => _text.Text = ModClient.Current.User?.Name ?? "";
}
