/// <summary>Makes a character stand where it is and mind nobody.</summary>
public sealed class HumanCalm : Temper, ICalm
{
    public override string Name => "CALM";

    public void SetCalm() => Adopt([], startsGraph: false);
}
