namespace Pelloran.Ironrut;

/// <summary>
/// Aims a tank straight from one kind of device, for a scene without the game's controllers. Its owner calls it each frame.
/// </summary>
public abstract class Aiming_Control_Input_00_Base_Unit
{
    protected Aiming_Control_Unit Aiming { get; private set; } = null!;

    public virtual void Prepare(Aiming_Control_Unit aimingScript) => (Aiming, aimingScript.Use_Auto_Turn) = (aimingScript, false);

    public abstract void Get_Input();
}
