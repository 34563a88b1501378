/// <summary>A button that each press turns on or off. The highlight shows "on".</summary>
public class UIToggleButton : UIHighlightedButton
{
    public bool IsOn { get; private set; }

    public void Toggle() => SetToggleState(!IsOn);

    public void SetToggleState(bool isOn)
    {
        SetHighlighted(isOn);
        IsOn = isOn;
    }

    protected override void Press()
    {
        Toggle();
        base.Press();
    }
}
