/*
 * Fires the gun's barrels together with their recoil brakes, pushes the hull back and times the
 * reload. Input reaches it in EachFrame, through the shared inputScript and a device reader picked
 * by Set_Input_Script, and both are consulted only while the gun is loaded and takes orders. Fire
 * and SwitchShells each start Reload, which clears Is_Loaded, counts up and then hands the turn to
 * the other barrel group.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

/// <summary>On the gun: fires its barrels, kicks the hull back and reloads.</summary>
public sealed class Cannon_Fire_Unit : ControlledUnit
{
    public float Reload_Time = 2f;
    public float Recoil_Force = 5000f;

    private List<Recoil_Brake_Unit> recoilScripts = [];
    private Cannon_Fire_Input_00_Base_Unit? deviceInput;
    private Body? bodyRigidbody;
    private Vector3 localForward = Vector3.Forward;

    /// <summary>Which of two groups of barrels fires next: 1 or 2.</summary>
    private int direction = 1;

    public float Loading_Count { get; private set; }

    public bool Is_Loaded { get; private set; } = true;

    public List<Bullet_Generator_Unit> Bullet_Generator_Scripts { get; private set; } = [];

    /// <summary>Fires whether or not it is loaded: that is for the caller to ask.</summary>
    public void Fire()
    {
        // Generators and brakes get the same direction, so the barrel that shoots is the one that
        // slides. Barrels destroyed since the start are passed over.
        Bullet_Generator_Scripts.ForEach(generator => generator.IfAlive()?.Fire_Linkage(direction));
        recoilScripts.ForEach(brake => brake.IfAlive()?.Fire_Linkage(direction));
        bodyRigidbody?.AddForceAt(Transform.DirectionToWorld(localForward) * -Recoil_Force, Transform.Position, ForceKind.Impulse);
        StartRoutine(Reload());
    }

    /// <summary>Changes to the other kind of shell, which costs a reload.</summary>
    public void SwitchShells()
    {
        Bullet_Generator_Scripts.ForEach(generator => generator.IfAlive()?.Switch_Bullet_Type());
        StartRoutine(Reload());
    }

    /// <summary>
    /// Loading_Count runs from 0 to Reload_Time and is set to exactly that at the end, whatever the
    /// last frame added. With a Reload_Time of 0 the loop is skipped and the gun is loaded at once.
    /// </summary>
    public IEnumerator<Wait> Reload()
    {
        (Is_Loaded, Loading_Count) = (false, 0f);
        while (Loading_Count < Reload_Time)
        {
            Loading_Count += Clock.DeltaTime;
            yield return Wait.NextFrame;
        }

        (Is_Loaded, Loading_Count) = (true, Reload_Time);
        // The turn passes here, after the wait, so Fire uses one unchanged value for all its
        // barrels.
        direction = direction == 1 ? 2 : 1;
    }

    public void Turret_Destroyed_Linkage() => DestroyComponent();

    public override void Set_Input_Script(int type)
    {
        base.Set_Input_Script(type);
        // An AI type without an aiScript falls through to null, and the gun then has no device
        // reader.
        deviceInput = type switch
        {
            InputTypes.KeyboardStepwise or InputTypes.KeyboardPressing => new Cannon_Fire_Input_01_Mouse_Unit(),
            InputTypes.SingleStick or InputTypes.TwinSticks => new Cannon_Fire_Input_02_For_Sticks_Drive_Unit(),
            InputTypes.Triggers => new Cannon_Fire_Input_03_For_Triggers_Drive_Unit(),
            InputTypes.AI when aiScript is not null => new Cannon_Fire_Input_99_AI_Unit(aiScript),
            _ => null,
        };
        deviceInput?.Prepare(this);
    }

    protected override void WhenStarted()
    {
        Bullet_Generator_Scripts = GetAllInChildren<Bullet_Generator_Unit>();
        // The search begins one level up, so it also finds brakes that are siblings of this
        // object.
        recoilScripts = (Transform.Parent ?? Transform).GetAllInChildren<Recoil_Brake_Unit>();
        bodyRigidbody = GetInParents<Body>();
        // The hull's forward is kept in the gun's own space at the start, then turned back to
        // world space for each shot. The kick therefore follows the gun as it traverses and
        // elevates.
        localForward = Transform.DirectionToLocal((bodyRigidbody?.Transform ?? Transform).Forward);
        BindInput();
        inputScript?.CannonFirePrepare(this);
    }

    protected override void EachFrame()
    {
        if (!Is_Loaded || !TakesOrders)
            return;

        inputScript?.CannonFireUpdate();
        deviceInput?.Get_Input();
    }
}
