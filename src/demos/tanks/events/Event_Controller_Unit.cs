namespace Pelloran.Ironrut;

using Tarnwick.Engine.UI;

/// <summary>One event of a mission: a trigger that says when, and what then happens. A tank is named by the event that spawns it.</summary>
public sealed partial class Event_Controller_Unit : Component
{
    public const int Timer = 0;
    public const int Destruction = 1;
    public const int Arrival = 2;

    public const int ListedTanks = 0;
    public const int AnyHostile = 1;
    public const int AnyFriendly = 2;
    public const int AnyTank = 3;

    public const int And = 0;
    public const int Or = 1;

    public const int SpawnTank = 0;
    public const int ShowMessage = 1;
    public const int ChangeAISettings = 2;
    public const int RemoveTank = 3;
    public const int ArtilleryFire = 4;
    public const int DestroyTank = 5;
    public const int ShowResult = 6;

    public int Trigger_Type = Timer;
    public float Trigger_Time;

    /// <summary>Whose arrival counts.</summary>
    public int Trigger_Setting_Type = ListedTanks;

    public Transform?[] Trigger_Tanks = [];
    public int Operator_Type = And;

    /// <summary>Off, <see cref="Necessary_Num"/> of the tanks are enough.</summary>
    public bool All_Trigger_Flag = true;

    public int Necessary_Num = 1;
    public Trigger_Collider_Unit?[] Trigger_Collider_Scripts = [];

    /// <summary>The tank that arrives is the one that the event acts on.</summary>
    public bool Trigger_Itself_Flag = true;

    /// <summary>It then does so for each further tank too.</summary>
    public bool Wait_For_All_Triggers = true;

    /// <summary>Are removed when this one starts.</summary>
    public Event_Controller_Unit?[] Useless_Events = [];

    /// <summary>Are switched on when this one starts.</summary>
    public Event_Controller_Unit?[] Disabled_Events = [];

    public int Event_Type = SpawnTank;
    public Label? Event_Text;
    public string Event_Message = "";
    public Color Event_Message_Color = Color.White;
    public float Event_Message_Time = 3f;
    public Transform?[] Target_Tanks = [];
    public Artillery_Fire_Unit? Artillery_Script;
    public Transform? Artillery_Target;
    public int Artillery_Num;
    public Canvas? Result_Canvas;

    private Event_Event_00_Base_Unit? eventScript;

    /// <summary>None, once it is used up.</summary>
    public Event_Trigger_00_Base_Unit? Trigger_Script { get; internal set; }

    public void Start_Event()
    {
        Array.ForEach(Useless_Events, useless => useless.IfAlive()?.SceneObject.Destroy());
        foreach (Event_Controller_Unit next in Disabled_Events.Where(next => next.IsAlive()).OfType<Event_Controller_Unit>())
        {
            next.IsEnabled = true;
            next.SceneObject.SetActive(true);
        }

        (Useless_Events, Disabled_Events) = ([], []);
        eventScript?.Execute_Event();
    }

    protected override void WhenStarted()
    {
        // A spawned tank becomes a child of this object, which must be a root for the tank's wreck to be told apart.
        Transform.SetParent(null);
        if ((Trigger_Script = CreateTrigger()) is { } trigger)
            SceneObject.Add(trigger).Prepare_Trigger(this);

        if ((eventScript = CreateEvent()) is { } outcome)
            SceneObject.Add(outcome).Prepare_Event(this);
    }

    protected override void EachFrame() => Trigger_Script?.Check_Trigger();

    private Event_Trigger_00_Base_Unit? CreateTrigger() => (Trigger_Type, Trigger_Setting_Type, Operator_Type) switch
    {
        (Timer, _, _) => new Event_Trigger_01_Timer_Unit(),
        (Destruction, _, And) when All_Trigger_Flag => new Event_Trigger_02_01_Destroy_AND_All_Unit(),
        (Destruction, _, And) => new Event_Trigger_02_02_Destroy_AND_Necessary_Unit(),
        (Destruction, _, Or) => new Event_Trigger_02_03_Destroy_OR_Unit(),
        (Arrival, ListedTanks, And) => new Event_Trigger_03_01_TriggerCollider_AND_Unit(),
        (Arrival, ListedTanks, Or) => new Event_Trigger_03_02_TriggerCollider_OR_Unit(),
        (Arrival, AnyHostile or AnyFriendly or AnyTank, _) => new Event_Trigger_03_03_TriggerCollider_Any_Unit(),
        _ => null,
    };

    private Event_Event_00_Base_Unit? CreateEvent() => Event_Type switch
    {
        SpawnTank => new Event_Event_01_Spawn_Tank_Unit(),
        ShowMessage => new Event_Event_02_Show_Message_Unit(),
        ChangeAISettings => new Event_Event_03_Change_AI_Settings_Unit(),
        RemoveTank => new Event_Event_04_Remove_Tank_Unit(),
        ArtilleryFire => new Event_Event_05_Artillery_Fire_Unit(),
        DestroyTank => new Event_Event_06_Destroy_Tank_Unit(),
        ShowResult => new Event_Event_07_Show_Result_Canvas_Unit(),
        _ => null,
    };
}
