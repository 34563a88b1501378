namespace Game.WeaponSystem;

/// <summary>Takes off the struck part, if it is one that comes off.</summary>
public sealed class Detach : HitReactor
{
    [Authored] internal DetachType _detachType;

    public override string Name => "DETACH";

    public override void ReactOnHit(HitData hitData) => hitData.Body?.Get<IDetachable>()?.Detach(_detachType);
}
