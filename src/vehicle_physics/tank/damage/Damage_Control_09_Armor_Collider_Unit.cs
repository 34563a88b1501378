/*
 * Scales armour-piercing damage by Damage_Multiplier and passes each hit to the receiver on the
 * parent object, whose answer it returns.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;

/// <summary>A plate or a weak spot on a hull or turret, which changes what armour-piercing shells do there.</summary>
public sealed class Damage_Control_09_Armor_Collider_Unit : Damage_Control_00_Base_Unit
{
    public float Damage_Multiplier = 1f;

    private Damage_Control_00_Base_Unit? parentDamageScript;

    public override bool Get_Damage(float damage, int bulletType)
    {
        float multiplier = bulletType == Bullet_Control_Unit.ArmourPiercing ? Damage_Multiplier : 1f;
        // The parent's receiver may have removed itself with its part; the hit then destroys
        // nothing.
        return parentDamageScript.IsAlive() && parentDamageScript.Get_Damage(damage * multiplier, bulletType);
    }

    public void MainBody_Destroyed_Linkage() => SceneObject.Destroy();

    public void Turret_Destroyed_Linkage() => SceneObject.Destroy();

    /// <summary>
    /// The base start isn't called, as hits reach the damage centre through the parent.
    /// </summary>
    protected override void WhenStarted()
    {
        SceneObject.Layer = LayerUtility.TankArmorColliderLayer;
        Get<MeshVisual>()?.IsEnabled = false;
        parentDamageScript = Transform.Parent?.Get<Damage_Control_00_Base_Unit>();
        if (parentDamageScript is null)
            SceneObject.Destroy();
    }
}
