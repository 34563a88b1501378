namespace Tarnwick.Providers.Mods.UI;

using Tarnwick.Engine.UI;

/// <summary>A toggle that points the browser's search at one shelf.</summary>
public sealed class ModSearchTab : Component
{
    public ModShelf Shelf { get; set; }

    public Toggle Toggle => Require<Toggle>();

    public void Apply() => ModSearch.Default?.ShowShelf(Shelf);

    protected override void WhenCreated() => Toggle.ValueChanged += isOn =>
    {
        if (isOn)
            Apply();
    };
}
