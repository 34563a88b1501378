namespace Pelloran.Ironrut;

/// <summary>Sits beside a collider that shells can hit, and passes the hits on to the tank's damage centre.</summary>
public abstract class Damage_Control_00_Base_Unit : Component
{
    public Damage_Control_Center_Unit? DamageControlCenter { get; private set; }

    /// <summary>Says whether the hit destroyed the part.</summary>
    public abstract bool Get_Damage(float damage, int bulletType);

    protected override void WhenStarted() => DamageControlCenter = GetInParents<Damage_Control_Center_Unit>();

    protected bool PassOn(float damage, int type, int index) => DamageControlCenter.IfAlive()?.Receive_Damage(damage, type, index) ?? false;
}
