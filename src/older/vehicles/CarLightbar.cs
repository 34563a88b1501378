using Game.InteractiveSystem;

/// <summary>A light bar of plain objects on a door, which goes dark when the door comes off.</summary>
public sealed class CarLightbar : FlashingLightbar
{
    [Authored] internal List<SceneObject> _redSignals = [];
    [Authored] internal List<SceneObject> _blueSignals = [];
    [Authored] internal PhysicalDoor _detachable = null!;

    protected override IEnumerable<SceneObject> RedSignals => _redSignals;

    protected override IEnumerable<SceneObject> BlueSignals => _blueSignals;

    public void DetachSignal(IDetachable detachable, DetachType detachType) => TurnOff();

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _detachable.DetachSignal += DetachSignal;
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        _detachable.DetachSignal -= DetachSignal;
    }
}
