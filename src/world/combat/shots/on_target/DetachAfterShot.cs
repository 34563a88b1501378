/// <summary>Takes off the struck part, if it is one that comes off.</summary>
public sealed class DetachAfterShot : ShotReactor
{
    [Authored] internal DetachType _detachType;

    public override string Name => "DETACH";

    public override void ReactOnShot(ShotData shotData) => shotData.ShotBody?.Get<IDetachable>()?.Detach(_detachType);
}
