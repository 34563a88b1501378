namespace Pelloran.Ironrut;

/// <summary>A tank's id and side. A tank obeys only once this has told it that it is selected.</summary>
public sealed class ID_Settings_Unit : Component
{
    public const int Friendly = 0;
    public const int Hostile = 1;

    /// <summary>Not a tank, but a place that the HUD points to.</summary>
    public const int Landmark = 2;

    /// <summary>0 for a tank that the manager leaves alone.</summary>
    public int Tank_ID = ID_Manager_Unit.DefaultID;

    public int Relationship = Friendly;

    private int currentID = ID_Manager_Unit.DefaultID;

    public bool Is_Selected { get; private set; }

    public void Receive_Current_ID(int id)
    {
        currentID = id;
        Is_Selected = Tank_ID == currentID;
        Broadcast_Selection_Condition();
    }

    public void Broadcast_Selection_Condition() => SceneObject.SendDown(nameof(ControlledUnit.Selected), Is_Selected);

    public void Respawned() => Broadcast_Selection_Condition();

    public void Prepare_Removing() => ID_Manager_Unit.Instance?.SceneObject.Send(nameof(ID_Manager_Unit.Remove_ID), this);

    protected override void WhenStarted()
    {
        ID_Manager_Unit.Instance?.SceneObject.Send(nameof(ID_Manager_Unit.Receive_ID_Script), this);
        Receive_Current_ID(currentID);
    }
}
