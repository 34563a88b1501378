namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

/// <summary>On the gun: fires its barrels, kicks the hull back and reloads.</summary>
public sealed class Cannon_Fire_Unit : ControlledUnit
{
    public float Reload_Time = 2f;
    public float Recoil_Force = 5000f;

    private List<Recoil_Brake_Unit> recoilScripts = [];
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

    public IEnumerator<Wait> Reload()
    {
        (Is_Loaded, Loading_Count) = (false, 0f);
        while (Loading_Count < Reload_Time)
        {
            Loading_Count += Clock.DeltaTime;
            yield return Wait.NextFrame;
        }

        (Is_Loaded, Loading_Count) = (true, Reload_Time);
        direction = direction == 1 ? 2 : 1;
    }

    public void Turret_Destroyed_Linkage() => DestroyComponent();

    protected override void WhenStarted()
    {
        Bullet_Generator_Scripts = GetAllInChildren<Bullet_Generator_Unit>();
        recoilScripts = (Transform.Parent ?? Transform).GetAllInChildren<Recoil_Brake_Unit>();
        bodyRigidbody = GetInParents<Body>();
        localForward = Transform.DirectionToLocal((bodyRigidbody?.Transform ?? Transform).Forward);
        BindInput();
        inputScript?.CannonFirePrepare(this);
    }

    protected override void EachFrame()
    {
        if (Is_Loaded && TakesOrders)
            inputScript?.CannonFireUpdate();
    }
}
