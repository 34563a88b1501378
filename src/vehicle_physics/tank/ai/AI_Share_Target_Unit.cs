/*
 * Hands the commander's target to this AI and sets Is_Sharing_Target, which makes headquarters
 * pass the tank over and AI_Unit count the target as seen. Follow starts, keeps or ends the
 * sharing, frame by frame. If there is no commander with an aiming script at the start, or the
 * commander is gone or the AI not ready later, the component clears the flag and destroys itself.
 */
namespace Pelloran.Ironrut;

/// <summary>Makes an AI attack whichever enemy its commander is aiming at.</summary>
public sealed class AI_Share_Target_Unit : Component
{
    public AI_Unit AI_Script = null!;

    private Aiming_Control_Unit? commanderAimingScript;
    private int thisRelationship;

    private Transform? Commander => AI_Script.Settings_Script.Commander.IfAlive();

    protected override void WhenStarted()
    {
        thisRelationship = GetInParents<ID_Settings_Unit>()?.Relationship ?? ID_Settings_Unit.Friendly;
        commanderAimingScript = Commander?.GetInChildren<Aiming_Control_Unit>();
        if (commanderAimingScript is null)
            Leave();
    }

    /// <summary>
    /// A wrecked commander only ends the sharing. The component stays, and looks for a new aiming
    /// script once the commander is no longer a wreck.
    /// </summary>
    protected override void EachFrame()
    {
        if (!AI_Script.IsReady || Commander is not { } commander)
            Leave();
        else if (commanderAimingScript.IsAlive())
            Follow(commanderAimingScript);
        else if (commander.IsWreck())
            AI_Script.Is_Sharing_Target = false;
        else
            commanderAimingScript = commander.GetInChildren<Aiming_Control_Unit>();
    }

    private void Leave()
    {
        AI_Script.Is_Sharing_Target = false;
        DestroyComponent();
    }

    private void Follow(Aiming_Control_Unit aiming)
    {
        (Transform? aimedAt, Transform? own) = (aiming.Target_Transform.IfAlive(), AI_Script.Target_Transform.IfAlive());
        if (AI_Script.Is_Sharing_Target && aiming.Mode == Aiming_Control_Unit.AtRest)
        {
            AI_Script.Is_Sharing_Target = false;
            AI_Script.Lost_Target();
        }
        else if (AI_Script.Is_Sharing_Target && (aimedAt is null || aimedAt == own))
        {
            // There is nothing new to take over, so the present target is kept until it is gone or
            // wrecked.
            AI_Script.Is_Sharing_Target = own is not null && !own.IsWreck();
        }
        else if (aimedAt is not null && Check_Relationship(aimedAt))
        {
            Share_Target(aimedAt);
        }
    }

    private bool Check_Relationship(Transform target) =>
        target.GetInParents<ID_Settings_Unit>() is { } id && id.Relationship != thisRelationship;

    private void Share_Target(Transform target)
    {
        if (target.GetInParents<AI_Headquaters_Helper_Unit>() is not { } enemy)
            return;

        AI_Script.Is_Sharing_Target = true;
        // The flag set above survives this call, because Lost_Target does not touch it.
        AI_Script.Set_Target(enemy);
    }
}
