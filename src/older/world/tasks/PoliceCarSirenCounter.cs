/// <summary>Counts a siren being switched on.</summary>
public sealed class PoliceCarSirenCounter : TaskCounter
{
    [Authored] internal Siren _siren = null!;

    protected override TaskID Task => TaskID.AttentionPolice;

    protected override void WhenCreated() => _siren.SirenActive += Count;
}
