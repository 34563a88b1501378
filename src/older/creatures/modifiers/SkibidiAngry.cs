/// <summary>Turns a creature against everyone.</summary>
public sealed class SkibidiAngry : Temper, IAngry
{
    public override string Name => "ANGRY";

    public void SetAngry() => Adopt(Enum.GetValues<TargetTag>(), startsGraph: true);
}
