/// <summary>Makes a creature mind nobody.</summary>
public sealed class SkibidiCalm : Temper, ICalm
{
    public override string Name => "CALM";

    public void SetCalm() => Adopt([], startsGraph: true);
}
