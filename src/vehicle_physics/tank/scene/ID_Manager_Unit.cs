/*
 * Registers tanks as they report in, gives each a free id, and tells all of them which id is
 * current whenever the selection changes. ID_Settings_Unit sends itself to Receive_ID_Script when
 * it starts and to Remove_ID before its tank is destroyed, and compares its own id with the
 * broadcast one.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Keeps the ids of a scene's tanks unique, and lets the player step through them. Only one of them then obeys.</summary>
public sealed class ID_Manager_Unit : SceneUnit<ID_Manager_Unit>
{
    public const int DefaultID = 1;

    /// <summary>
    /// Index 0 stands for id 1. The list grows to the highest id given out and never shrinks; a
    /// freed id leaves false behind.
    /// </summary>
    private readonly List<bool> usedIDList = [];
    private int currentID = DefaultID;

    public List<ID_Settings_Unit> ID_Scripts_List { get; } = [];

    public void Receive_ID_Script(ID_Settings_Unit idScript)
    {
        ID_Scripts_List.Add(idScript);
        idScript.Tank_ID = Get_Proper_ID(idScript);
    }

    public void Remove_ID(ID_Settings_Unit idScript)
    {
        if (IsTaken(idScript.Tank_ID))
            usedIDList[idScript.Tank_ID - 1] = false;

        // Taken off the list first, so that the broadcast below no longer reaches the leaving
        // tank.
        ID_Scripts_List.Remove(idScript);
        if (idScript.Tank_ID == currentID)
            Select(DefaultID);
    }

    protected override void EachFrame() => Select_Tank();

    private int Get_Proper_ID(ID_Settings_Unit idScript)
    {
        int id = idScript.Tank_ID;
        // Such a tank stays on the list and hears broadcasts, but never matches, since the current
        // id is at least 1.
        if (id <= 0)
            return 0;

        if (IsTaken(id))
        {
            Log.Warning("'Tank ID' is duplicated. It will be changed to proper value by 'ID_Manager_Unit' script.");
            // The lowest free id: with 1, 2 and 4 taken, two leading entries are true, so the
            // result is 3. With no gap it is one past the end, and the list grows below.
            id = usedIDList.TakeWhile(isTaken => isTaken).Count() + 1;
        }

        while (usedIDList.Count < id)
            usedIDList.Add(false);

        usedIDList[id - 1] = true;
        return id;
    }

    private void Select_Tank()
    {
        if (Keyboard.WentDown(General_Settings_Unit.Select_Default_Tank_Key) && IsTaken(DefaultID))
            Select(DefaultID);
        else if (Keyboard.WentDown(General_Settings_Unit.Increase_ID_Key))
            SelectNext(1);
        else if (Keyboard.WentDown(General_Settings_Unit.Decrease_ID_Key))
            SelectNext(-1);
    }

    private void SelectNext(int direction)
    {
        int count = usedIDList.Count;
        for (int steps = 1; steps <= count; steps++)
        {
            // Adding count keeps the remainder from going negative: from id 1 of 4, one step down
            // gives (0 - 1 + 4) % 4 + 1 = 4. The last step comes back to the current id.
            int id = (currentID - 1 + steps * direction + count) % count + 1;
            if (!IsTaken(id))
                continue;

            Select(id);
            return;
        }
    }

    private void Select(int id)
    {
        currentID = id;
        Broadcast_Current_ID();
    }

    private void Broadcast_Current_ID() => ID_Scripts_List.ForEach(tank => tank.IfAlive()?.Receive_Current_ID(currentID));

    private bool IsTaken(int id) => id > 0 && id <= usedIDList.Count && usedIDList[id - 1];
}
