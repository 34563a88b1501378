/// <summary>Runs at the nearest target, until there is none.</summary>
public sealed class Chase : CharacterTask
{
    protected override void WhenStarted() => Character.ApplyCharacterSetup(CharacterStandMode.FullRelax, CharacterMoveMode.Directional);

    protected override void EachUpdate() => MoveAlongLineToTarget(1f);

    protected override void WhenStopped() => Character.StopMoving();
}
