/// <summary>Switches a siren on or off.</summary>
public sealed class SirenAction : NamedAction
{
    [Authored] internal ISiren _siren = null!;

    public override string ActionName => "SIREN";

    public override void DoAction() => _siren.Toggle();
}
