/// <summary>Switches a device on or off.</summary>
public sealed class ToggleAction : NamedAction
{
    [Authored] internal IToggle _toggle = null!;

    public override string ActionName => "TOGGLE";

    public override void DoAction() => _toggle.Toggle();
}
