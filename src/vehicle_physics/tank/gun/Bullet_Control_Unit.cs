/*
 * Carries a shell from its creation to its first contact and turns that contact into damage. Until
 * then EachFrame keeps the model pointed along the velocity; the contact then goes to the
 * armour-piercing or the high-explosive process according to Type. Both clear isLiving first,
 * which ends the steering and makes later contacts count for nothing. Damage is handed to the
 * Damage_Control_00_Base_Unit on the struck object, if it has one.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>A shell in flight. One kind pierces armour, by its speed and angle; the other bursts.</summary>
public sealed class Bullet_Control_Unit : Component
{
    public const int ArmourPiercing = 0;
    public const int HighExplosive = 1;

    private const float HeadOn = 90f;
    private const float SecondsAMetreOfBlast = 0.01f;

    public int Type = ArmourPiercing;

    /// <summary>What is pointed along the flight. Give the model: turning the body itself would make it stutter on screen.</summary>
    public Transform? This_Transform;

    public SceneObject? Impact_Object;
    public SceneObject? Ricochet_Object;
    public SceneObject? Explosion_Object;
    public float Explosion_Force;
    public float Explosion_Radius;
    public float Attack_Point;

    /// <summary>The speed at which a head-on hit does exactly <see cref="Attack_Point"/>.</summary>
    public float Initial_Velocity;

    public float Life_Time;
    public float Attack_Multiplier = 1f;
    public bool Debug_Flag;

    private Body This_Rigidbody = null!;
    private bool isLiving = true;

    public void AP_Hit_Process(SceneObject? hitObject, float speed, Vector3 normal)
    {
        isLiving = false;
        // With nothing alive to hit, the shell is left to expire with its Life_Time.
        if (!hitObject.IsAlive())
            return;

        if (hitObject.Get<Damage_Control_00_Base_Unit>() is not { } receiver)
        {
            Impact_Object?.Instantiate(Transform.Position, Quaternion.Identity);
            return;
        }

        // The surface normal faces the shell, so a head-on hit measures 180 degrees and gives 90
        // here, while a graze measures 90 and gives 0.
        float obliquity = MathF.Abs(HeadOn - Maths.Angle(normal, This_Transform!.Forward));
        // Damage grows with the square of speed and the root of the angle share. Half of
        // Initial_Velocity head-on does a quarter of Attack_Point; full speed at 45 degrees does
        // about 0.71 of it.
        float damage = Attack_Multiplier * Attack_Point * MathF.Pow(speed / Initial_Velocity, 2f) * MathF.Sqrt(obliquity / HeadOn);
        if (Debug_Flag)
        {
            float multiplier = (receiver as Damage_Control_09_Armor_Collider_Unit)?.Damage_Multiplier ?? 1f;
            Log.Info($"AP Damage {damage * multiplier} on {hitObject.Name} ({HeadOn - obliquity} degrees)");
        }

        // The receiver's answer decides the shell's fate: true removes it, false leaves it to
        // bounce on, spent, until Life_Time runs out.
        if (receiver.Get_Damage(damage, Type))
            SceneObject.Destroy();
        else
            Ricochet_Object?.Instantiate(Transform.Position, Quaternion.Identity, hitObject.Transform);
    }

    public void HE_Hit_Process()
    {
        // Must come before the body is destroyed below, because EachFrame reads the body's
        // velocity while this is true.
        isLiving = false;
        Explosion_Object?.Instantiate(Transform.Position, Quaternion.Identity);
        GetInChildren<MeshVisual>()?.DestroyComponent();
        Get<Collider>()?.DestroyComponent();
        This_Rigidbody.DestroyComponent();
        foreach (Collider collider in Overlap.Sphere(Transform.Position, Explosion_Radius, LayerUtility.TankLayerMask, Triggers.Ignore))
            Add_Explosion_Force(collider);

        // The emptied object outlives the burst briefly, in proportion to its size: a radius of 5
        // gives 0.05 seconds.
        SceneObject.Destroy(Explosion_Radius * SecondsAMetreOfBlast);
    }

    protected override void WhenCreated()
    {
        This_Transform ??= Transform;
        This_Rigidbody = Require<Body>();
        This_Rigidbody.IsContinuous = true;
        // Sets the longest life at creation, so a shell that hits nothing still goes away.
        SceneObject.Destroy(Life_Time);
    }

    protected override void EachFrame()
    {
        if (isLiving && This_Rigidbody.Velocity.HasDirection)
            This_Transform!.Rotation = Quaternion.Looking(This_Rigidbody.Velocity);
    }

    protected override void WhenContactBegins(Contact contact)
    {
        if (isLiving && Type == ArmourPiercing)
            AP_Hit_Process(contact.Collider.SceneObject, contact.RelativeVelocity.Length(), contact.Normal);
        else if (isLiving && Type == HighExplosive)
            HE_Hit_Process();
    }

    private void Add_Explosion_Force(Collider collider)
    {
        // A ray towards the collider's own position must meet that collider first; anything else
        // on the tank layers in between shields it from both force and damage.
        Vector3 direction = (collider.Transform.Position - Transform.Position).Normalized;
        bool isHit = Cast.Ray(Transform.Position, direction, out RayHit hit, Explosion_Radius, LayerUtility.TankLayerMask, Triggers.Ignore);
        if (!isHit || hit.Collider != collider)
            return;

        // Falls off with the square of the remaining distance: 1 at the centre, 0.25 at half the
        // radius, 0 at its edge.
        float share = MathF.Pow(1f - hit.Distance / Explosion_Radius, 2f);
        collider.Body?.AddForce(direction * (share * Explosion_Force));
        if (collider.Get<Damage_Control_00_Base_Unit>() is not { } receiver)
            return;

        float damage = share * Attack_Point * Attack_Multiplier;
        receiver.Get_Damage(damage, Type);
        if (Debug_Flag)
            Log.Info($"HE Damage {damage} on {collider.SceneObject.Name}");
    }
}
