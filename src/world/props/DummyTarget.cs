namespace CodeBase.Gameplay.Entities.Other.AimTarget;

using Core.Systems.InteractableSystem;

/// <summary>Something for turrets and guided weapons to aim at. It never stops being a target.</summary>
public sealed class DummyTarget : InteractableObject
{
    [Authored] internal Transform _targetRoot = null!;
    [Authored] internal AimTargetTag _aimTargetTag;

    public override AimTargetPosition MakePosition(AimTargetMakePositionArgs args) => AimTargetPosition.From(_targetRoot.Position);

    public override AimTargetStatus MakeStatus(AimTargetMakeStatusArgs args) => AimTargetStatus.Make(_aimTargetTag).WithIsFunctional(true);

    public AimTargetNotifyResult Notify(AimTargetNotifyArgs args) => AimTargetNotifyResult.MakeEmpty();
}
