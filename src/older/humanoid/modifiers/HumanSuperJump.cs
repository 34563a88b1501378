/*
 * Passes its calls straight to a MegaJump, which holds the active state and changes the motor's
 * jump values.
 */
using Game.InteractiveSystem;

/// <summary>Lets a character jump very high.</summary>
public sealed class HumanSuperJump : Capability, ISuperJump
{
    [Authored] internal MegaJump _megaJump = null!;

    public override string Name => "Human Super Jump";

    public bool IsActive => _megaJump.IsActive;

    public void Activate() => _megaJump.Activate();

    public void Deactivate() => _megaJump.Deactivate();
}
