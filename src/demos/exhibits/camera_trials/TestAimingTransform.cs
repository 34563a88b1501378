namespace Core.Systems.InteractableSystem;

/// <summary>Keeps an aiming point far ahead of a camera.</summary>
public sealed class TestAimingTransform : PhasedTrial
{
    private const float Range = 300f;

    [Authored] internal Transform _aimingTransform = null!;
    [Authored] internal Transform _cameraTransform = null!;

    protected override void Act() => _aimingTransform.Position = _cameraTransform.Position + _cameraTransform.Forward * Range;
}
