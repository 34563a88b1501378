/*
 * Keeps one boolean state and shows it as a colour and, where a value label is set, as a word;
 * SetStatus and ToggleState both go through UpdateActivity, which stores the state before
 * UpdateVisuals reads it.
 */
namespace OstrelSDK.Module.Debug.DebugElements;

using OstrelSDK.Module.Debug.DebugElements.Base;
using Tarnwick.Engine.UI;

/// <summary>A lamp that is lit while its check holds.</summary>
public class DebugStatus : DebugObjectWithStateUpdate
{
    [Authored] internal Label _label = null!;
    /// <summary>
    /// May be left unset; UpdateVisuals then changes only the image's colour.
    /// </summary>
    [Authored] internal Label? _value;
    [Authored] internal Image _image = null!;
    [Authored] internal Color _onColor = Color.Green;
    [Authored] internal Color _offColor = Color.Red;

    public bool IsActive { get; private set; }

    public void SetStatus(string label, bool initialState)
    {
        _label.Text = label;
        UpdateActivity(initialState);
    }

    public void ToggleState() => UpdateActivity(!IsActive);

    public virtual void UpdateVisuals()
    {
        _value?.Text = IsActive ? "Active" : "Inactive";
        _image.Color = IsActive ? _onColor : _offColor;
    }

    protected override void UpdateActivity(bool isActive)
    {
        IsActive = isActive;
        UpdateVisuals();
    }
}
