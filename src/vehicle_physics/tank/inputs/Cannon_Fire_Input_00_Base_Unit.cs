namespace Pelloran.Ironrut;

/// <summary>Fires a gun straight from one kind of device. Its owner calls it each frame while the gun is loaded.</summary>
public abstract class Cannon_Fire_Input_00_Base_Unit
{
    private PressEdge shellSwitch;

    public Cannon_Fire_Unit CannonFire { get; private set; } = null!;

    protected virtual bool WantsToFire => false;

    protected virtual bool IsSwitchHeld => false;

    public virtual void Prepare(Cannon_Fire_Unit cannonFire) => CannonFire = cannonFire;

    public virtual void Get_Input()
    {
        if (WantsToFire)
            CannonFire.Fire();
        if (shellSwitch.Rises(IsSwitchHeld))
            CannonFire.SwitchShells();
    }
}
