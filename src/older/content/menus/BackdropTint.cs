namespace Tarnwick.Data.Older;

using Tarnwick.Engine.UI;

/// <summary>Lets a colour selector paint the background of a panel.</summary>
internal sealed class BackdropTint : Component
{
    [Authored] internal UIColorSelectorPanel _selector = null!;
    [Authored] internal Image _backdrop = null!;

    public void Choose() => _selector.ShowWithInitialColor(_backdrop.Color);

    protected override void WhenCreated() => _selector.Changed += color => _backdrop.Color = color;
}
