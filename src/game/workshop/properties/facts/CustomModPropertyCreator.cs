namespace CodeBase.UI;

using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Hands a mod's creator to a view of users.</summary>
public sealed class CustomModPropertyCreator : ModProperty
{
    [Authored] internal UserView? _user;

    protected override void Refresh() => _user?.Show(Mod.Creator);
}
