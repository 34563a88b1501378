/*
 * Turns contacts and triggers into one of four outcomes: a touch, a hit, damage or an explosion.
 * Contacts are graded by their own relative speed, triggers by the aircraft's relativeSpeed. Both
 * paths end in damage or explode, which set isDamaged, and that flag then bars any further damage
 * or explosion from here.
 */
namespace Corvane.AircraftPhysics;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;

// Touching, hitting and crashing into things.
public sealed partial class Aircraft
{
    private const float StillSpeed = 0.1f;
    private const float BumpMessageSeconds = 0.75f;
    private const float DamageMessageSeconds = 5f;

    /// <summary>While this is on, entering any trigger ruins the engine too.</summary>
    public bool allowDamage = true;
    /// <summary>
    /// The three limits must rise in this order, since WhenContactBegins tests them from the lowest
    /// up.
    /// </summary>
    public float touchVel = 2f;
    public float damageVel = 20f;
    public float explodeVel = 30f;

    /// <summary>What it can explode against.</summary>
    public LayerMask collidingLayerMask;
    public SceneObject? explosionPreFab;
    public SceneObject[] deactivateAfterExplosion = [];
    public SceneObject[] activateAfterExplosion = [];

    public SoundClip? touchSND;
    public SoundClip? hitSND;
    public SoundClip? damageSND;
    public string touchMSG = "Touch";
    public string hitMSG = "Hit!";
    public string damageMSG = "Propeller Damage!";

    public event Action? Exploded;

    /// <summary>A damaged aircraft has no thrust.</summary>
    public bool isDamaged { get; set; }

    public override bool getIsDamaged() => isDamaged;

    public bool IsCollisionOnAllowedLayer(Contact contact) => collidingLayerMask.Contains(contact.Collider.SceneObject.Layer);

    public void damage()
    {
        isDamaged = true;
        rigidBody.AddLocalTorque(rigidBody.Velocity * Maths.Sign(Chance.Range(-1, 1)), ForceKind.Impulse);
        AircraftSnd.Play(damageSND);
    }

    public void explode()
    {
        isDamaged = true;
        explosionPreFab?.Instantiate(Transform.Position, Quaternion.Identity);
        Array.ForEach(deactivateAfterExplosion, part => part.SetActive(false));
        Array.ForEach(activateAfterExplosion, part => part.SetActive(true));
        // The centre of gravity is reset and Exploded raised before the component switches itself
        // off.
        resetCG();
        Exploded?.Invoke();
        IsEnabled = false;
    }

    protected override void WhenContactBegins(Contact contact)
    {
        float speed = contact.RelativeVelocity.Length();
        if (speed < StillSpeed)
            return;

        // With the default limits and allowDamage on, 2 is a touch, 10 a hit, 25 does damage, and
        // 30 explodes if the layer allows it. With allowDamage off, 25 is still only a hit, as the
        // hit range then reaches up to explodeVel.
        if (speed <= touchVel)
            ReportBump(touchMSG, touchSND);
        else if (speed < (allowDamage ? damageVel : explodeVel))
            ReportBump(hitMSG, hitSND);
        else if (!isDamaged && speed < explodeVel)
            damage();
        else if (!isDamaged && IsCollisionOnAllowedLayer(contact))
            explode();
    }

    protected override void WhenTriggerEntered(Collider other)
    {
        if (!allowDamage || isDamaged || IsOwn(other))
            return;

        // No layer is asked for here, unlike in a contact, and below explodeVel even a slow entry
        // does damage.
        if (relativeSpeed.Length() >= explodeVel)
        {
            explode();
            return;
        }

        damage();
        HudMsg.Show(damageMSG, DamageMessageSeconds);
    }

    private void ReportBump(string message, SoundClip? sound)
    {
        // A damaged aircraft shows no more bump messages, but the sound still plays.
        if (message != "" && !isDamaged)
            HudMsg.Show(message, BumpMessageSeconds);

        AircraftSnd.Play(sound);
    }
}
