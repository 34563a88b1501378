namespace Tarnwick.Providers.Mods.UI;

using Tarnwick.Engine.UI;

/// <summary>One tag, on a pill of the tag's own colour.</summary>
public sealed class TagView : Component
{
    [Authored] internal Label _text = null!;
    [Authored] internal Image _pill = null!;
    [Authored] internal Dictionary<string, Color> _colors = [];
    [Authored] internal Color _otherColor;

    public void Show(string tag) => (_text.Text, _pill.Color) = (tag, _colors.GetValueOrDefault(tag, _otherColor));
}
