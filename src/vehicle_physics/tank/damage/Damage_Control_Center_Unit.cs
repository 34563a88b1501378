/*
 * Takes hits on the hull, the turrets and the tracks, and carries out the destruction of a part
 * whose hit points run out. Receive_Damage picks the handler for the part, the handler lets Wears
 * subtract the damage, and a true result leads on to the matching destroy method. Losing the hull
 * or the main turret ends in MainBody_Destroyed, which also destroys the turrets that are left. A
 * lost track may instead refill in a coroutine, with isRepairing as its guard. WhenStarted records
 * the starting hit points, and a repair fills a track back up to them.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Paths;

/// <summary>
/// On the hull: keeps the hit points of hull, turrets and tracks, and tells the whole tank when one of them is destroyed.
/// </summary>
public sealed class Damage_Control_Center_Unit : Component
{
    public const int Hull = 0;
    public const int Turret = 1;
    public const int PhysicalTrack = 2;
    public const int VisualTrack = 3;

    /// <summary>
    /// These also index isRepairing, so they must stay within its two entries.
    /// </summary>
    public const int LeftTrack = 0;
    public const int RightTrack = 1;

    private const int MainTurret = 0;
    private const float SlowestBlowOff = 5f;
    private const float FastestBlowOff = 15f;
    private const float BlowOffLever = 2f;

    public float MainBody_HP = 1000f;
    public float Left_Track_HP = 1000f;
    public float Right_Track_HP = 1000f;
    public float MainBody_Damage_Threshold = 100f;
    public float Track_Damage_Threshold = 50f;
    public bool Repairable_Track = true;

    /// <summary>Seconds that the tank must stand still.</summary>
    public float Track_Repairing_Time = 20f;

    public float Track_Repairing_Velocity_Limit = 0.5f;
    public SceneObject? Destroyed_Effect;
    public Vector3 Destroyed_Effect_Offset;

    /// <summary>The first is the main turret, which every tank must have, and cannot outlive.</summary>
    public TurretDamageControlProp[] Turret_Props = [];

    /// <summary>For each track. Its hit points refill during the repair, but it cannot be broken a second time.</summary>
    private readonly bool[] isRepairing = new bool[2];

    private AI_Unit? aiScript;

    /// <summary>Raised for each turret as it is destroyed.</summary>
    public event Action<TankExplodedEventArgs>? Exploded;

    public bool isDead { get; private set; }

    public float Initial_Body_HP { get; private set; }

    public float Initial_Turret_HP { get; private set; }

    public float Initial_Left_Track_HP { get; private set; }

    public float Initial_Right_Track_HP { get; private set; }

    /// <summary>Says whether the hit destroyed the part.</summary>
    public bool Receive_Damage(float damage, int type, int index)
    {
        // Any hit wakes the AI, even one that is too weak to take hit points.
        if (aiScript.IsAlive())
            aiScript.StartRoutine(aiScript.Wake_Up_Timer());

        return type switch
        {
            Hull => MainBody_Damaged(damage),
            Turret => Turret_Damaged(damage, index),
            PhysicalTrack or VisualTrack when index is LeftTrack or RightTrack => Track_Damaged(damage, index == LeftTrack),
            _ => false,
        };
    }

    public void Get_AI_Unit(AI_Unit ai) => aiScript = ai;

    public void Selected(bool isSelected)
    {
        if (isSelected)
            UI_HP_Bars_Self_Unit.Instance?.Get_Damage_Script(this);
    }

    protected override void WhenStarted()
    {
        (Initial_Body_HP, Initial_Turret_HP) = (MainBody_HP, Turret_Props[MainTurret].hitPoints);
        (Initial_Left_Track_HP, Initial_Right_Track_HP) = (Left_Track_HP, Right_Track_HP);
    }

    /// <summary>
    /// A hit below the threshold takes nothing, while one that reaches it takes its full damage:
    /// with a threshold of 100, a hit of 99 leaves 1000 hit points as they are and a hit of 100
    /// leaves 900. The floor at zero is what makes the exact comparison with 0 work after a hit
    /// that is larger than the rest.
    /// </summary>
    private static bool Wears(ref float hitPoints, float damage, float threshold)
    {
        if (damage >= threshold)
            hitPoints = MathF.Max(hitPoints - damage, 0f);

        return damage >= threshold && hitPoints == 0f;
    }

    private static void BlowOff(Transform turret, float mass)
    {
        turret.SetParent(null);

        // It is a root now, and untagged it would pass for a living tank, which blocks spawning and stops the AI.
        (turret.SceneObject.Tag, turret.SceneObject.Layer) = (Wrecks.Tag, LayerUtility.PhysicalObjectLayer);
        // The impulse grows with the mass, so a turret of any mass gains an upward speed between 5
        // and 15. Its point of attack lies up to 2 to the side on x and z, which makes the turret
        // tumble.
        var offset = new Vector3(Chance.Range(-BlowOffLever, BlowOffLever), 0f, Chance.Range(-BlowOffLever, BlowOffLever));
        turret.SceneObject.Add(new Body { Mass = mass, Interpolates = true })
            .AddForceAt(turret.Up * (mass * Chance.Range(SlowestBlowOff, FastestBlowOff)), turret.Position + offset, ForceKind.Impulse);
    }

    private bool MainBody_Damaged(float damage)
    {
        if (!Wears(ref MainBody_HP, damage, MainBody_Damage_Threshold))
            return false;

        MainBody_Destroyed();
        return true;
    }

    private bool Turret_Damaged(float damage, int index)
    {
        TurretDamageControlProp turret = Turret_Props[index];
        // A destroyed turret has no transform any more, so further hits on it do not count as
        // destroying it again.
        if (!turret.turretBaseTransform.IsAlive() || !Wears(ref turret.hitPoints, damage, turret.damageThreshold))
            return false;

        // The main turret takes the hull with it, and MainBody_Destroyed then runs
        // Turret_Destroyed for this turret along with the others.
        if (index == MainTurret)
            MainBody_Destroyed();
        else
            Turret_Destroyed(turret);

        return true;
    }

    private bool Track_Damaged(float damage, bool isLeft)
    {
        // Zero hit points mean that the track is already broken. During a repair they climb again,
        // for example to 500 of 1000 at half time, and then only the flag keeps the track from
        // being broken twice.
        if (TrackHitPoints(isLeft) <= 0f || isRepairing[isLeft ? LeftTrack : RightTrack])
            return false;

        if (!Wears(ref TrackHitPoints(isLeft), damage, Track_Damage_Threshold))
            return false;

        Track_Destroyed(isLeft);
        return true;
    }

    private void MainBody_Destroyed()
    {
        // Strong hits on a wreck still come this far, because Wears returns true again at zero hit
        // points. The flag makes the destruction run once.
        if (isDead)
            return;

        (MainBody_HP, isDead) = (0f, true);
        Transform.Root.SceneObject.Tag = Wrecks.Tag;
        // The turrets go before the hull's own message is sent. One that is blown off is no longer
        // below the hull by then, so Turret_Destroyed sends each turret its message first.
        Array.ForEach(Turret_Props, Turret_Destroyed);
        Destroyed_Effect?.Instantiate(Transform.Pose * Destroyed_Effect_Offset, Transform.Rotation, Transform);
        SceneObject.SendDown(nameof(Drive_Control_Unit.MainBody_Destroyed_Linkage));

        // It is above the hull, where the message does not go.
        Transform.Parent?.GetInParents<Respawn_Controller_Unit>()?.MainBody_Destroyed_Linkage();
        SceneObject.GetOrAdd<RouteObstacle>();
        // The parking brake in Drive_Control_Unit may have frozen the hull, and that component
        // removes itself on the message above. The freeze is lifted here, one physics step later,
        // or the wreck could stay fixed in place.
        StartRoutine(Disable_MainBody_Constraints());
    }

    private IEnumerator<Wait> Disable_MainBody_Constraints()
    {
        yield return Wait.PhysicsStep;
        Body body = Require<Body>();
        body.FrozenPosition = body.FrozenRotation = Axes.None;
    }

    private void Turret_Destroyed(TurretDamageControlProp prop)
    {
        // The transform doubles as the mark of a living turret. It is cleared below, so a turret
        // that was lost earlier is passed over when the hull dies, and Exploded is raised once for
        // each.
        if (prop.turretBaseTransform.IfAlive() is not { } turret)
            return;

        var args = new TankExplodedEventArgs();
        (prop.hitPoints, prop.turretBaseTransform) = (0f, null);
        prop.destroyedEffect?.Instantiate(turret.Position, turret.Rotation, turret);
        turret.SceneObject.SendDown(nameof(Turret_Horizontal_Unit.Turret_Destroyed_Linkage));
        if (prop.blowOff)
        {
            BlowOff(turret, prop.mass);
            args.ExternGameObjects.Add(turret.SceneObject);
        }

        // Listeners get an empty list when the turret stays on the tank.
        Exploded?.Invoke(args);
    }

    private void Track_Destroyed(bool isLeft)
    {
        SceneObject.SendDown(nameof(TrackSideUnit.Track_Destroyed_Linkage), isLeft);
        // Without one of these two track components below the hull, a broken track stays broken
        // even if Repairable_Track is set.
        if (Repairable_Track && (GetInChildren<Static_Track_Parent_Unit>() is not null || GetInChildren<Track_Scroll_Unit>() is not null))
            StartRoutine(Track_Repairing_Timer(isLeft));
    }

    private IEnumerator<Wait> Track_Repairing_Timer(bool isLeft)
    {
        Body body = Require<Body>();
        float full = isLeft ? Initial_Left_Track_HP : Initial_Right_Track_HP;
        isRepairing[isLeft ? LeftTrack : RightTrack] = true;
        for (float count = 0f; count < Track_Repairing_Time;)
        {
            yield return Wait.NextFrame;
            // Moving faster than the limit throws the whole count away, and the hit points with
            // it: a track that was half repaired drops back to zero and starts again.
            count = body.Velocity.Length() > Track_Repairing_Velocity_Limit ? 0f : count + Clock.DeltaTime;
            TrackHitPoints(isLeft) = full * Maths.Clamp01(count / Track_Repairing_Time);
        }

        // On a wreck the message must not go out, since it would enable the locked wheels again.
        // The flag then stays set, so later hits cannot break the track a second time.
        if (!isDead)
            Track_Repaired(isLeft);
    }

    private void Track_Repaired(bool isLeft)
    {
        isRepairing[isLeft ? LeftTrack : RightTrack] = false;
        SceneObject.SendDown(nameof(TrackSideUnit.Track_Repaired_Linkage), isLeft);
    }

    /// <summary>
    /// Returns a reference to the field itself, so that Wears and the repair change the track's hit
    /// points in place.
    /// </summary>
    private ref float TrackHitPoints(bool isLeft) => ref isLeft ? ref Left_Track_HP : ref Right_Track_HP;
}
