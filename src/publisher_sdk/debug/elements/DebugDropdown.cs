/*
 * Fills a label and a dropdown once, with no refresh afterwards.
 */
namespace OstrelSDK.Module.Debug.DebugElements;

using Tarnwick.Engine.UI;

/// <summary>A named choice among a few options.</summary>
public sealed class DebugDropdown : Component
{
    [Authored] internal Label _label = null!;
    [Authored] internal Dropdown _dropdown = null!;

    public void Init(string label, IEnumerable<string> options, int initial, Action<int>? onSelected)
    {
        _label.Text = label;
        _dropdown.SetOptions(options);
        _dropdown.Value = initial;
        // Added after the options and the initial value, so setting those does not reach
        // onSelected.
        _dropdown.ValueChanged += onSelected;
    }
}
