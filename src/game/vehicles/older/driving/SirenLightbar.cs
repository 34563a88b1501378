/// <summary>A light bar that flashes for as long as its siren sounds.</summary>
public sealed class SirenLightbar : FlashingLightbar
{
    [Authored] internal Siren _siren = null!;
    [Authored] internal SceneObject _red = null!;
    [Authored] internal SceneObject _blue = null!;

    protected override IEnumerable<SceneObject> RedSignals => [_red];
    protected override IEnumerable<SceneObject> BlueSignals => [_blue];

    protected override void EachFrame()
    {
        if (IsOn != _siren.ISSirenActive)
            Switch();
    }
}
