/*
 * Switches the body between two fixed speeds, which SkibidiBody uses at each physics step both as
 * a limit and to work out its push.
 */
using Game.InteractiveSystem;

/// <summary>Lets a creature move very fast.</summary>
public sealed class SkibidiSuperSpeed : Capability, ISuperSpeed
{
    [Authored] internal SkibidiBody _skibidi = null!;
    /// <summary>
    /// Deactivate sets this, not the speed held before Activate.
    /// </summary>
    [Authored] internal float _usualSpeed = 200f;
    [Authored] internal float _superSpeed = 380f;

    public override string Name => "SUPER SPEED";

    public bool IsActive { get; private set; }

    public void Activate()
    {
        IsActive = true;
        _skibidi.SetMoveSpeed(_superSpeed);
    }

    public void Deactivate()
    {
        IsActive = false;
        _skibidi.SetMoveSpeed(_usualSpeed);
    }
}
