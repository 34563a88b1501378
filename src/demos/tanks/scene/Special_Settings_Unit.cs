/*
 * Passes one tank's multipliers to its guns and its damage centre, at start and on respawning.
 * Attack is assigned, but hit points are scaled in place from their present value: 100 at 1.5
 * becomes 150.
 */
namespace Pelloran.Ironrut;

/// <summary>Makes one tank stronger or weaker than its template.</summary>
public class Special_Settings_Unit : Component
{
    public float Attack_Multiplier = 1f;
    public float Defence_Multiplier = 1f;

    public virtual void Send_Settings()
    {
        GetAllInChildren<Bullet_Generator_Unit>().ForEach(generator => generator.Attack_Multiplier = Attack_Multiplier);
        if (GetInChildren<Damage_Control_Center_Unit>() is not { } centre)
            return;

        centre.MainBody_HP *= Defence_Multiplier;
        Array.ForEach(centre.Turret_Props, turret => turret.hitPoints *= Defence_Multiplier);
    }

    public void Respawned() => Send_Settings();

    protected override void WhenStarted() => Send_Settings();
}
