/*
 * Switches the body between two fixed jump forces, which Jump in SkibidiBody reads at the next
 * hop.
 */
using Game.InteractiveSystem;

/// <summary>Lets a creature jump very high.</summary>
public sealed class SkibidiSuperJump : Capability, ISuperJump
{
    [Authored] internal SkibidiBody _skibidi = null!;
    /// <summary>
    /// Deactivate sets this rather than a remembered force, so it should match the body's own jump
    /// force.
    /// </summary>
    [Authored] internal float _usualForce = 160f;
    [Authored] internal float _superForce = 500f;

    public override string Name => "SUPER JUMP";

    public bool IsActive { get; private set; }

    public void Activate()
    {
        IsActive = true;
        _skibidi.SetJumpForce(_superForce);
    }

    public void Deactivate()
    {
        IsActive = false;
        _skibidi.SetJumpForce(_usualForce);
    }
}
