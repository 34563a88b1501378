namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

/// <summary>A muzzle. What a shell does, and for how long, is up to the shell's own template.</summary>
public sealed class Bullet_Generator_Unit : Component
{
    public SceneObject? AP_Bullet_Prefab;
    public SceneObject? HE_Bullet_Prefab;
    public SceneObject? MuzzleFire_Object;
    public float Initial_Velocity = 500f;
    public float Initial_Velocity_HE = 500f;
    public int Initial_Bullet_Type = Bullet_Control_Unit.ArmourPiercing;

    /// <summary>How far ahead of the muzzle a shell appears.</summary>
    public float Offset = 0.5f;

    public float Attack_Multiplier = 1f;

    /// <summary>0 fires with every shot; 1 and 2 take turns.</summary>
    public int Barrel_Type;

    private bool firesHighExplosive;

    /// <summary>Raised for each shell, as it leaves the muzzle.</summary>
    public event Action<SceneObject>? Fired;

    /// <summary>The AI has found the line from here to its target clear.</summary>
    public bool Can_Aim { get; set; }

    public float Current_Bullet_Velocity => firesHighExplosive ? Initial_Velocity_HE : Initial_Velocity;

    public void Switch_Bullet_Type() => firesHighExplosive = !firesHighExplosive;

    public void Fire_Linkage(int direction)
    {
        if (Barrel_Type == 0 || Barrel_Type == direction)
            StartRoutine(Generate_Bullet());
    }

    public Vector3 MakeGenerationPosition() => Transform.Position + Transform.Forward * Offset;

    public Transform GetGenerationTransform() => Transform;

    protected override void WhenStarted() => firesHighExplosive = Initial_Bullet_Type == Bullet_Control_Unit.HighExplosive;

    private IEnumerator<Wait> Generate_Bullet()
    {
        MuzzleFire_Object?.Instantiate(Transform.Position, Transform.Rotation, Transform);
        if ((firesHighExplosive ? HE_Bullet_Prefab : AP_Bullet_Prefab) is not { } template)
        {
            string missing = firesHighExplosive ? nameof(HE_Bullet_Prefab) : nameof(AP_Bullet_Prefab);
            Log.Error($"'{missing}' is not assigned in the 'Bullet_Generator'.");
            yield break;
        }

        SceneObject shell = template.Instantiate(MakeGenerationPosition(), Transform.Rotation);
        (shell.Tag, shell.Layer) = (Wrecks.Tag, LayerUtility.TankBulletLayer);
        shell.Get<Bullet_Control_Unit>()?.Attack_Multiplier *= Attack_Multiplier;
        Fired?.Invoke(shell);

        yield return Wait.PhysicsStep;

        // With the muzzle against a wall, the shell has burst by now.
        if (shell.IsAlive() && shell.Get<Body>() is { } body)
            body.Velocity = shell.Transform.Forward * Current_Bullet_Velocity;
    }
}
