namespace Pelloran.Ironrut;

using Game.InteractiveSystem;

/// <summary>A part of a tank that takes orders: from the player while its tank is the selected one, or from the kit's AI.</summary>
public abstract class ControlledUnit : PausableUnit
{
    public int inputType;

    public bool Is_Selected { get; private set; }

    protected TankInput? inputScript { get => field.IfAlive(); private set; }

    protected AI_Unit? aiScript { get; private set; }

    protected bool TakesOrders => Is_Selected || inputType == InputTypes.AI;

    public virtual void Selected(bool isSelected) => Is_Selected = isSelected;

    public virtual void Get_AI_Unit(AI_Unit ai) => (inputType, aiScript) = (InputTypes.AI, ai);

    public virtual void Set_Input_Script(int type) => inputScript = type == InputTypes.Game ? GetInParents<TankInput>() : null;

    protected void BindInput()
    {
        if (inputType != InputTypes.AI)
            inputType = General_Settings_Unit.Input_Type;

        Set_Input_Script(inputType);
    }
}
