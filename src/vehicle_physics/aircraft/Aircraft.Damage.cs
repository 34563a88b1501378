/*
 * Sorts impacts by speed into touches, hits, damage and explosions. Contacts, triggers and sprung
 * wheels each have their own way in; the mild cases end in ReportBump, the others in damage or
 * explode. Both of those set isDamaged, which stops the engine and keeps later impacts from
 * damaging or exploding the aircraft again.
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
    public float touchVel = 2f;
    public float damageVel = 20f;
    public float explodeVel = 30f;

    /// <summary>What it can explode against.</summary>
    public LayerMask collidingLayerMask;
    public SceneObject? explosionPreFab;
    public SceneObject[] deactivateAfterExplosion = [];
    public SceneObject[] activateAfterExplosion = [];

    /// <summary>Sprung wheels make no contacts, so their touchdown is looked for. It never does damage.</summary>
    public WheelCollider[] wheels = [];

    public SoundClip? touchSND;
    public SoundClip? hitSND;
    public SoundClip? damageSND;
    public string touchMSG = "Touch";
    public string hitMSG = "Hit!";
    public string damageMSG = "Propeller Damage!";

    /// <summary>
    /// Starts as true, so that an aircraft that begins parked does not report a touchdown.
    /// </summary>
    private bool _wasOnWheels = true;
    private Vector3 _lastVelocity;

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

    /// <summary>
    /// Exploded is raised after the parts are swapped and before the component is disabled, so its
    /// handlers find the wreck in place.
    /// </summary>
    public void explode()
    {
        isDamaged = true;
        explosionPreFab?.Instantiate(Transform.Position, Quaternion.Identity);
        Array.ForEach(deactivateAfterExplosion, part => part.SetActive(false));
        Array.ForEach(activateAfterExplosion, part => part.SetActive(true));
        resetCG();
        Exploded?.Invoke();
        IsEnabled = false;
    }

    protected override void WhenContactBegins(Contact contact)
    {
        float speed = contact.RelativeVelocity.Length();
        // Without allowDamage, anything slower than explodeVel is a mere bump: with the defaults,
        // a contact at 25 does damage when it is on and reports a hit when it is off.
        if (speed <= touchVel || speed < (allowDamage ? damageVel : explodeVel))
            ReportBump(speed);
        else if (!isDamaged && speed < explodeVel)
            damage();
        else if (!isDamaged && IsCollisionOnAllowedLayer(contact))
            explode();
    }

    protected override void WhenTriggerEntered(Collider other)
    {
        if (!allowDamage || isDamaged || IsOwn(other))
            return;

        // A trigger gives no contact to measure, so the airspeed decides. Neither a layer nor a
        // least speed is asked for here.
        if (relativeSpeed.Length() >= explodeVel)
        {
            explode();
            return;
        }

        damage();
        HudMsg.Show(damageMSG, DamageMessageSeconds);
    }

    private void checkTouchdown()
    {
        WheelCollider? landed = Array.Find(wheels, static wheel => wheel.IsGrounded);
        // Uses the velocity from the call before, as the springs may already have slowed the
        // aircraft. Only the part into the ground counts: sinking at 3 on level ground reports 3,
        // whatever the forward speed.
        if (!_wasOnWheels && landed is not null && landed.TryGetGround(out WheelHit ground))
            ReportBump(-Vector3.Dot(_lastVelocity, ground.Normal));

        (_wasOnWheels, _lastVelocity) = (landed is not null, rigidBody.Velocity);
    }

    private void ReportBump(float speed)
    {
        if (speed < StillSpeed)
            return;

        (string message, SoundClip? sound) = speed <= touchVel ? (touchMSG, touchSND) : (hitMSG, hitSND);
        // A damaged aircraft still makes the sound but shows no message.
        if (message != "" && !isDamaged)
            HudMsg.Show(message, BumpMessageSeconds);

        AircraftSnd.Play(sound);
    }
}
