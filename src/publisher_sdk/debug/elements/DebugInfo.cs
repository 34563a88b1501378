namespace OstrelSDK.Module.Debug.DebugElements;

using OstrelSDK.Module.Debug.DebugElements.Base;
using Tarnwick.Engine.UI;

/// <summary>A line of text with a name. The label shrinks a text that does not fit.</summary>
public sealed class DebugInfo : DebugObjectWithStateUpdate
{
    [Authored] internal Label _labelField = null!;
    [Authored] internal Label _infoField = null!;

    private Func<string>? _info;

    public void DisplayInfo(string label, string info) => (_labelField.Text, _infoField.Text) = (label, info);

    public void DisplayInfo(string label, Func<string> infoFunc)
    {
        _info = infoFunc;
        DisplayInfo(label, infoFunc());
    }

    protected override void UpdateActivity(bool isActive)
    {
        if (_info is not null)
            _infoField.Text = _info();
    }
}
