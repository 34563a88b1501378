namespace Pelloran.Ironrut;

/// <summary>Fires a gun straight from one kind of device. Its owner calls it each frame while the gun is loaded.</summary>
public abstract class Cannon_Fire_Input_00_Base_Unit
{
    private bool wasSwitchHeld;

    public Cannon_Fire_Unit CannonFire { get; private set; } = null!;

    protected abstract bool WantsToFire { get; }

    protected abstract bool IsSwitchHeld { get; }

    public virtual void Prepare(Cannon_Fire_Unit cannonFire) => CannonFire = cannonFire;

    public void Get_Input()
    {
        if (WantsToFire)
            CannonFire.Fire();
        if (IsSwitchHeld && !wasSwitchHeld)
            CannonFire.SwitchShells();

        wasSwitchHeld = IsSwitchHeld;
    }
}
