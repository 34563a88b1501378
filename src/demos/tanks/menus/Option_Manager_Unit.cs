namespace Pelloran.Ironrut;

using Tarnwick.Engine.UI;

/// <summary>Keeps the input type that the player chose, from scene to scene.</summary>
public class Option_Manager_Unit : SceneUnit<Option_Manager_Unit>
{
    public int Input_Type;

    /// <summary>Its options are the input types, in order.</summary>
    public Dropdown? Input_Dropdown;

    public void On_Value_Changed_Input(int inputType)
    {
        Input_Type = inputType;
        Overwrite_General_Settings();
    }

    protected virtual void Overwrite_General_Settings() => General_Settings_Unit.Input_Type = Input_Type;

    protected override void WhenCreated()
    {
        if (Instance is { } earlier)
        {
            Input_Type = earlier.Input_Type;
            earlier.SceneObject.Destroy();
        }

        base.WhenCreated();
        Transform.SetParent(null);
        SceneObject.OutlivesScenes = true;
        Input_Dropdown?.SetQuietly(Input_Type);
        Input_Dropdown?.ValueChanged += On_Value_Changed_Input;
        Overwrite_General_Settings();
    }
}
