/*
 * Decides each frame between waiting, moving the aim point and firing. A turret or gun that is not
 * ready resets the aiming time, a generator that cannot aim runs a timer of its own, and otherwise
 * the aim must last Fire_Count seconds before the shot. The three cases share AimElsewhereAfter,
 * each with its own counter, and the counters stand still while OpenFire_Flag is off.
 */
namespace Pelloran.Ironrut;

/// <summary>Fires for the AI once the gun has rested on the target, and tries another spot on it when it cannot get there.</summary>
public sealed class Cannon_Fire_Input_99_AI_Unit(AI_Unit ai) : Cannon_Fire_Input_00_Base_Unit
{
    private const float PatienceWithTurret = 2f;
    private const float PatienceWithObstacle = 1f;

    private Turret_Horizontal_Unit? turretScript;
    private Cannon_Vertical_Unit? cannonScript;
    private Aiming_Control_Unit? aimingScript;
    private float aimingCount;
    private float waitingCount;
    private float obstacleCount;

    public override void Prepare(Cannon_Fire_Unit cannonFire)
    {
        base.Prepare(cannonFire);
        (turretScript, cannonScript) = (cannonFire.GetInParents<Turret_Horizontal_Unit>(), cannonFire.Get<Cannon_Vertical_Unit>());
        aimingScript = cannonFire.GetInParents<Aiming_Control_Unit>();
    }

    public override void Get_Input()
    {
        if (!ai.OpenFire_Flag)
            return;

        if (turretScript is { Is_Ready: false } || cannonScript is { Is_Ready: false })
        {
            aimingCount = 0f;
            if (ai.Direct_Fire)
                AimElsewhereAfter(PatienceWithTurret, ref waitingCount);
        }
        else if (ai.Direct_Fire && CannonFire.Bullet_Generator_Scripts.Exists(static generator => !generator.Can_Aim))
        {
            AimElsewhereAfter(PatienceWithObstacle, ref obstacleCount);
        }
        else
        {
            obstacleCount = 0f;
            if (AimElsewhereAfter(ai.Fire_Count, ref aimingCount))
                CannonFire.Fire();
        }
    }

    /// <summary>
    /// Adds the frame's time to count; once that is past the limit, it starts again from 0 and
    /// shifts the aim point. With 2 seconds and frames of 0.5, the fifth call is the first to
    /// return true, as 2.0 is not yet past 2.
    /// </summary>
    private bool AimElsewhereAfter(float seconds, ref float count)
    {
        count += Clock.DeltaTime;
        if (count <= seconds)
            return false;

        count = 0f;
        aimingScript?.AI_Random_Offset();
        return true;
    }
}
