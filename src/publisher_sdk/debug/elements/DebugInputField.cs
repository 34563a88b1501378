/*
 * Fills a label and an editable text once, with no refresh afterwards.
 */
namespace OstrelSDK.Module.Debug.DebugElements;

using Tarnwick.Engine.UI;

/// <summary>A named text to edit.</summary>
public sealed class DebugInputField : Component
{
    [Authored] internal Label _label = null!;
    [Authored] internal TextField _inputField = null!;

    public void Init(string label, string initialValue, Action<string>? onChange)
    {
        _label.Text = label;
        _inputField.Text = initialValue;
        // Added last, so setting the initial text does not reach onChange.
        _inputField.ValueChanged += onChange;
    }
}
