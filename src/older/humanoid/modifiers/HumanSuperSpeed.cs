/*
 * Switches a ghost trail and a faster forward pace as a pair. The active state is the trail's own,
 * so none is stored here.
 */
using Game.InteractiveSystem;
using Tarnwick.Toolkit.Puppets;

/// <summary>Lets a character run so fast that it leaves after-images.</summary>
public sealed class HumanSuperSpeed : Capability, ISuperSpeed
{
    private const float Pace = 1.5f;

    [Authored] internal MeshSpeedGhost _speedGhost = null!;
    [Authored] internal MotorAnimation _motorAnimation = null!;

    public override string Name => "Human Super Speed";

    public bool IsActive => _speedGhost.IsActive;

    public void Activate()
    {
        _speedGhost.Activate();
        // Sets the factor and does not multiply it, so repeated calls stay at 1.5.
        _motorAnimation.ForwardMultiplier = Pace;
    }

    public void Deactivate()
    {
        _speedGhost.Deactivate();
        _motorAnimation.ForwardMultiplier = 1f;
    }
}
