using Game.InteractiveSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>An action of a puppet character that concerns the nearest target.</summary>
public abstract class CharacterTask : GraphAction
{
    internal Variable<RagdollCharacterController> _character = new();
    internal Variable<TargetCollector> _targetCollector = new();

    protected RagdollCharacterController Character => _character.Value;

    protected ITarget? Target => _targetCollector.Value.NearestObject;

    /// <param name="sign">1 to go towards the target, and -1 to go away from it.</param>
    protected void MoveAlongLineToTarget(float sign)
    {
        if (Target is null)
            End();
        else if (Target.TargetRoot.IsAlive())
            Character.Move((Target.TargetRoot.Position - Character.TargetRoot.Position).Normalized * sign, local: false);
    }
}
