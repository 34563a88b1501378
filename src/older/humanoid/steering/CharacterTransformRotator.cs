/// <summary>Keeps an object facing a target, without tilting it.</summary>
public sealed class CharacterTransformRotator : Component
{
    [Authored] internal Transform _root = null!;
    [Authored] internal Transform _target = null!;
    [Authored] internal bool _smooth;
    [Authored] internal float lerp;

    protected override void AfterUpdates()
    {
        // A target straight above or below leaves no horizontal direction, so the root keeps its
        // rotation.
        if ((_target.Position - _root.Position).Horizontal is not { HasDirection: true } direction)
            return;

        var facing = Quaternion.Looking(direction, _root.Up);
        // With a step of 0.02 and a lerp of 5, each call covers a tenth of the remaining turn.
        _root.Rotation = _smooth ? Maths.Slerp(_root.Rotation, facing, Clock.Step * lerp) : facing;
    }
}
