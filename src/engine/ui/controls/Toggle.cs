namespace Tarnwick.Engine.UI;

/// <summary>A control that a click switches on or off.</summary>
public sealed class Toggle() : ValueControl<bool>(false), IClickTarget
{
    /// <summary>Raised with the value that a click asked for, but not for a change made from code.</summary>
    public event Action<bool>? Clicked;

    public bool IsOn
    {
        get => Value;
        set => Value = value;
    }

    public List<SceneObject> ShownWhenOn { get; set; } = [];

    public List<SceneObject> ShownWhenOff { get; set; } = [];

    public ToggleGroup? Group
    {
        get;
        set
        {
            field?.Members.Remove(this);
            field = value;
            if (IsRunning)
                JoinGroup();
        }
    }

    /// <summary>Does what a click does, provided that the toggle can be used.</summary>
    public void Click()
    {
        if (!IsUsable || (IsOn && Group is { AllowsNone: false }))
            return;

        bool wanted = !IsOn;
        IsOn = wanted;
        Clicked?.Invoke(wanted);
    }

    void IClickTarget.PointerClicked(PointerEvent pointer) => Click();

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        JoinGroup();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Group?.Members.Remove(this);
    }

    protected override void Show()
    {
        foreach (SceneObject part in ShownWhenOff)
            part.SetActive(!IsOn);
        foreach (SceneObject part in ShownWhenOn)
            part.SetActive(IsOn);
    }

    protected override void WhenChanged(bool announce)
    {
        if (!IsOn || Group is null)
            return;

        foreach (Toggle other in Group.Members.FindAll(member => member != this))
            other.Set(false, announce);
    }

    private void JoinGroup()
    {
        Group?.Members.Add(this);
        WhenChanged(announce: true);
    }
}
