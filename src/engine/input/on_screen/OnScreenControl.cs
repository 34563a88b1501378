namespace Tarnwick.Engine.Input;

using Tarnwick.Engine.UI;

/// <summary>A widget that imitates a device control while it is enabled, and lets go of it when disabled.</summary>
public abstract class OnScreenControl : UiComponent
{
    private VirtualControl? _control;

    /// <summary>For example "&lt;Gamepad&gt;/buttonNorth". Empty writes nothing.</summary>
    public abstract string ControlPath { get; set; }

    protected void Write(float value) => Write(new Vector2(value, 0f));

    protected void Write(Vector2 value)
    {
        if (!IsRunning)
            return;

        if (_control?.Path != ControlPath)
        {
            _control?.Release();
            _control = new VirtualControl(ControlPath);
        }

        _control.Write(value);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        _control?.Release();
    }
}
