namespace CodeBase.Gameplay.Helpers;

/// <summary>Eases its object towards a target. It is on no template.</summary>
public sealed class CameraTargetFollow : Component
{
    [Authored] internal Transform _target = null!;
    [Authored] internal float _lerpSpeed;

    protected override void EachPhysicsStep() =>
        Transform.Position = Maths.Lerp(Transform.Position, _target.Position, _lerpSpeed * Clock.Step);
}
