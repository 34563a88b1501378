using Tarnwick.Toolkit.Puppets;

/// <summary>Trails a point of a character, taking the jolts out of its movement.</summary>
[RunOrder(Puppet.Order + 1)]
public sealed class CharacterCameraFollow : Component
{
    [Authored] internal Transform _targetPosition = null!;

    /// <summary>The smoothing time, in frames.</summary>
    [Authored] internal float _smooth;

    protected override void AfterUpdates()
    {
        Vector3 fromRest = Vector3.Zero;
        Transform.Position = Maths.SmoothDamp(Transform.Position, _targetPosition.Position, ref fromRest, Clock.DeltaTime * _smooth);
    }
}
