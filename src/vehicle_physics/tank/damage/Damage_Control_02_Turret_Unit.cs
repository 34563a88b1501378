/*
 * Reports shell hits and blasts to the damage centre under Turret_Index, until the hull or the
 * turret is destroyed.
 */
namespace Pelloran.Ironrut;

/// <summary>Takes the hits on a turret.</summary>
public sealed class Damage_Control_02_Turret_Unit : BlastReceiverUnit
{
    public int Turret_Index;

    public override bool Get_Damage(float damage, int bulletType) => PassOn(damage, Damage_Control_Center_Unit.Turret, Turret_Index);

    public void MainBody_Destroyed_Linkage() => DestroyComponent();

    public void Turret_Destroyed_Linkage() => DestroyComponent();
}
