/*
 * Reads the dependency count from the mod's listing on each refresh and uses it for the text, the
 * object's visibility and the search.
 */
namespace CodeBase.UI;

using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Counts and lists the mods that a mod needs.</summary>
public sealed class CustomModPropertyDependencies : ModProperty
{
    [Authored] internal SceneObject? _disableIfNoDependencies;
    [Authored] internal TextAdapter? _dependenciesCount;
    [Authored] internal ModSearch? _searchDependencies;

    protected override void Refresh()
    {
        int count = Mod.Listing.Dependencies.Count;
        _disableIfNoDependencies?.SetActive(count > 0);
        _dependenciesCount?.Text = $"{count}";
        // At 0 the search isn't called, so it keeps whatever it was last told to show.
        if (count > 0)
            _searchDependencies?.ShowDependenciesOf(Mod);
    }
}
