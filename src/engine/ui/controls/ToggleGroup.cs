namespace Tarnwick.Engine.UI;

/// <summary>Keeps at most one of its toggles on.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>Whether a click may switch off the toggle that is on.</summary>
    public bool AllowsNone { get; set; }

    public Toggle? Current => Members.Find(member => member.IsOn);

    internal List<Toggle> Members { get; } = [];
}
