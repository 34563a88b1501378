/// <summary>Fires a weapon where it lies.</summary>
public sealed class Shot : NamedAction
{
    [Authored] internal Game.WeaponSystem.IShootable _shootable = null!;

    public override string ActionName => "SHOT";

    public override void DoAction() => _shootable.Shot();
}
