/// <summary>Does away with a creature, and is blocked from then on.</summary>
public sealed class FlushToilet : NamedAction
{
    [Authored] internal IHealth _skibidi = null!;

    public override string ActionName => "FLUSH";

    public override void Init() => _skibidi.HealthEnded += Block;

    public override void Dispose() => _skibidi.HealthEnded -= Block;

    public override void DoAction() => _skibidi.EndHealth();

    private void Block(IHealth health) => CurrentState = ActionState.Blocked;
}
