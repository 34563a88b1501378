/// <summary>A light bar that flashes for as long as its siren sounds.</summary>
public sealed class SirenLightbar : FlashingLightbar
{
    [Authored] internal Siren _siren = null!;
    [Authored] internal SceneObject _red = null!;
    [Authored] internal SceneObject _blue = null!;

    /// <summary>More lamps, which are switched with it.</summary>
    [Authored] internal FlashingLightbar? _repeater;

    protected override IEnumerable<SceneObject> RedSignals => [_red];
    protected override IEnumerable<SceneObject> BlueSignals => [_blue];

    public override void TurnOn()
    {
        base.TurnOn();
        _repeater.IfAlive()?.TurnOn();
    }

    public override void TurnOff()
    {
        base.TurnOff();
        _repeater.IfAlive()?.TurnOff();
    }

    protected override void EachFrame()
    {
        if (IsOn != _siren.ISSirenActive)
            Switch();
    }
}
