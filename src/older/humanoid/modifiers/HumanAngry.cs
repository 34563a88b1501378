/// <summary>Turns a character against everyone.</summary>
public sealed class HumanAngry : Temper, IAngry
{
    public override string Name => "ANGRY";

    public void SetAngry() => Adopt(Enum.GetValues<TargetTag>(), startsGraph: true);
}
