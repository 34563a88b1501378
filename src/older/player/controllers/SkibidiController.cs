/*
 * Drives a creature through two states, relaxed and combat, held in the creature's own CombatMode.
 * StartCombat and Relax change the view, the flag and the look target together, and the toggle,
 * the shot and HandBack go through them.
 */
namespace Core.Player.Controllers;

using CodeBase.Infrastructure.Services;

/// <summary>Walks and shoots as a creature whose mind the player has taken.</summary>
public sealed class SkibidiController(IInputService inputService, IPlayer player, ISkibidi skibidi)
    : CapabilityController(inputService, player)
{
    public override void Init()
    {
        OnPerformed(Input.Skibidi.Jump, skibidi.Jump);
        OnPerformed(Input.Skibidi.Shot, Shoot);
        OnCanceled(Input.Skibidi.Shot, skibidi.StopShooting);
        OnPerformed(Input.Skibidi.CombatMode, ToggleCombat);
        OnPerformed(Input.Skibidi.BreakControll, GiveMindBack);
        Camera.SetObserveSetup(skibidi.TPPSetup);
    }

    public override void Update() => skibidi.Move(AsSeenFromCamera(Input.Skibidi.Move.Vector), local: false);

    protected override void HandBack()
    {
        skibidi.StopShooting();
        skibidi.StopMoving();
        // Without this the creature would stay in combat mode after the player has left it.
        Relax();
    }

    private void StartCombat()
    {
        Camera.SetObserveSetup(skibidi.TPPAimSetup);
        skibidi.CombatMode = true;
        skibidi.LookAtIK.Target = Camera.Target;
    }

    private void Relax()
    {
        Camera.SetObserveSetup(skibidi.TPPSetup);
        skibidi.CombatMode = false;
        skibidi.ResetTarget();
    }

    private void ToggleCombat()
    {
        if (skibidi.CombatMode)
            Relax();
        else
            StartCombat();
    }

    private void Shoot()
    {
        // The first press enters combat and fires at once. Later ones skip StartCombat, so the
        // view is not set again with each shot.
        if (!skibidi.CombatMode)
            StartCombat();

        skibidi.Shot();
    }
}
