/// <summary>Puts a fallen bike back on its wheels.</summary>
public sealed class PickUpBikeAction : NamedAction
{
    [Authored] internal IBike _bike = null!;

    public override string ActionName => "PICK UP";

    public override void DoAction() => _bike.Stand();
}
