/// <summary>Calls whatever the template has wired to a shot.</summary>
public sealed class InvokeEventAfterShot : ShotReactor
{
    [Authored] internal Callback<ShotData> _shot = new();
    [Authored] internal Callback _shotNoData = new();

    public override string Name => "INVOKE EVENT";

    public override void ReactOnShot(ShotData shotData)
    {
        _shot.Invoke(shotData);
        _shotNoData.Invoke();
    }
}
