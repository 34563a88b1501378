/*
 * Writes the scene's input type to General_Settings_Unit on creation and sets the cursor from it
 * at start. The two steps must keep that order, since the second reads what the first wrote.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Chooses a scene's input type, and the cursor that goes with it.</summary>
public class Input_Type_Manager_Unit : Component
{
    public int Input_Type = InputTypes.KeyboardPressing;
    public bool Show_Cursor_Forcibly;

    public virtual void Overwrite_General_Settings() => General_Settings_Unit.Input_Type = Input_Type;

    public virtual void Set_Cursor_State()
    {
        // The forced case comes first and wins over the keyboard types. A type in neither group
        // leaves the cursor as it was.
        if (Show_Cursor_Forcibly || General_Settings_Unit.Input_Type is >= InputTypes.SingleStick and <= InputTypes.LastPad)
            Cursor.IsCaptureWanted = false;
        else if (General_Settings_Unit.Input_Type is InputTypes.KeyboardStepwise or InputTypes.KeyboardPressing)
            Cursor.IsCaptureWanted = true;
    }

    protected override void WhenCreated()
    {
        // An existing option manager holds the player's choice, which must not be overwritten.
        if (Option_Manager_Unit.Instance is null)
            Overwrite_General_Settings();
    }

    protected override void WhenStarted() => Set_Cursor_State();
}
