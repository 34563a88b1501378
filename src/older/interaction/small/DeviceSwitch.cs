/// <summary>The on and off switch of a simple device, whose template says what each does.</summary>
public sealed class DeviceSwitch : Component, IToggle
{
    [Authored] internal Callback _switchedOn = new();
    [Authored] internal Callback _switchedOff = new();

    public bool IsActive { get; private set; }

    public void Activate() => Switch(true);

    public void Deactivate() => Switch(false);

    public void Toggle() => Switch(!IsActive);

    private void Switch(bool isOn)
    {
        IsActive = isOn;
        (isOn ? _switchedOn : _switchedOff).Invoke();
    }
}
