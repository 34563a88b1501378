/// <summary>Runs away from the nearest target, until there is none.</summary>
public sealed class Flee : CharacterTask
{
    protected override void WhenStarted() => Character.ApplyCharacterSetup(CharacterStandMode.FullRelax, CharacterMoveMode.Directional);

    protected override void EachUpdate() => MoveAlongLineToTarget(-1f);

    protected override void WhenStopped() => Character.StopMoving();
}
