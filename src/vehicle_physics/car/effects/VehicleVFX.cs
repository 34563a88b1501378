/*
 * Draws what a vehicle's wheels and collisions leave behind. EachFrame goes through the wheels,
 * throws up particles according to ground, slip and speed, and starts, moves or ends each skid
 * mark through UpdateTrail. Marks are pooled: GetTrail takes a free one or copies TrailRef, and
 * SetTrailAsFree gives it back once it has faded. Collisions arrive through the vehicle's events
 * and pick their particles by layer and strength. Freed marks move to a holder outside the
 * vehicle, so they stay where they were drawn.
 */
namespace Kestrow;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>
/// What any vehicle leaves behind: dust and smoke from its tyres, skid marks and sparks. It sits on a child of the vehicle.
/// </summary>
public class VehicleVFX : Component
{
    private const float OffsetHitHeightForTrail = 0.05f;
    private const float FullEffectSpeed = 30f;
    private const float MinParticleSize = 1f;

    /// <summary>Seconds for which a mark outlasts the slip. Anti-lock brakes let go several times a second, which would dash it.</summary>
    private const float MarkLingers = 0.25f;

    /// <summary>
    /// Shared by the effects of all vehicles; WhenCreated makes it when there is none alive.
    /// </summary>
    private static Transform? _effectsHolder;

    public float MinTimeBetweenCollisions = 0.1f;
    public ParticleEmitter? DefaultCollisionParticles;
    public List<CollissionParticles> CollisionParticlesList = [];

    /// <summary>The pattern for skid marks.</summary>
    public TrailVisual TrailRef = null!;

    private readonly Dictionary<Wheel, TrailVisual> _activeTrails = [];
    /// <summary>
    /// The time at which each wheel's mark is to end. A wheel that has not slipped yet reads as 0
    /// and gets no mark.
    /// </summary>
    private readonly Dictionary<Wheel, float> _markingUntil = [];
    private readonly Queue<TrailVisual> _freeTrails = [];
    private Transform? _parentForEffects;
    /// <summary>
    /// Lets the first collision through, even at time 0.
    /// </summary>
    private float _lastCollisionTime = float.NegativeInfinity;

    /// <summary>
    /// A static field outlasts the scene object it points to, so it is cleared on a reset.
    /// </summary>
    static VehicleVFX() => Runtime.OnReset(() => _effectsHolder = null);

    /// <summary>The marks being drawn now.</summary>
    public IReadOnlyDictionary<Wheel, TrailVisual> ActiveTrails => _activeTrails;

    protected VehicleController Vehicle { get; private set; } = null!;

    public void UpdateTrail(Wheel wheel, bool emit)
    {
        if (!emit)
        {
            if (_activeTrails.Remove(wheel, out TrailVisual? ended))
                SetTrailAsFree(ended);

            return;
        }

        // A point just above the foot of the tyre: with a radius of 0.35 it lies 0.3 below the
        // wheel's centre, leaving 0.05 to the ground.
        Vector3 point = wheel.WheelView.Position + wheel.Transform.Up * (OffsetHitHeightForTrail - wheel.Radius);
        if (_activeTrails.TryGetValue(wheel, out TrailVisual? trail))
            trail.Transform.Position = point;
        else
            (_activeTrails[wheel] = GetTrail(point)).Transform.SetParent(wheel.Transform);
    }

    public TrailVisual GetTrail(Vector3 position)
    {
        TrailVisual trail = _freeTrails.TryDequeue(out TrailVisual? free) ? free : TrailRef.Instantiate(_parentForEffects);
        trail.Transform.Position = position;
        trail.SetActive(true);
        // Cleared after the move and before emission starts, or a used mark could draw a line from
        // its old place to the new one.
        trail.Clear();
        trail.IsEmitting = true;
        return trail;
    }

    /// <summary>Leaves a mark where it is to fade, after which it is used again.</summary>
    public void SetTrailAsFree(TrailVisual trail)
    {
        trail.IsEmitting = false;
        // Taken off the wheel, so that it no longer moves with the vehicle while it fades.
        trail.Transform.SetParent(_parentForEffects);
        trail.StartRoutine(Recycle(trail));
    }

    public void ResetAllTrails()
    {
        foreach (TrailVisual trail in _activeTrails.Values)
            SetTrailAsFree(trail);

        _activeTrails.Clear();
        // Forgets recent slip, which would otherwise start a fresh mark right after the reset.
        _markingUntil.Clear();
    }

    public void CollisionStay(VehicleController vehicle, Contact collision)
    {
        if (vehicle.IsScraping(collision))
            PlayCollisionParticles(vehicle, collision);
    }

    public void PlayCollisionParticles(VehicleController vehicle, Contact collision)
    {
        if (!vehicle.VehicleIsVisible || Clock.Time - _lastCollisionTime < MinTimeBetweenCollisions)
            return;

        // Set before the particles are looked up, so a contact that matches none also starts the
        // interval. Beginning and lasting contacts share it.
        _lastCollisionTime = Clock.Time;
        // Only the speed along the normal counts: sliding past a wall at 20 while closing in at 2
        // gives a strength of 2.
        float strength = MathF.Abs(Vector3.Dot(collision.RelativeVelocity, collision.Normal));
        if (GetParticlesForCollision(collision.Collider.SceneObject.Layer, strength) is not { } particles)
            return;

        foreach (ContactPoint point in collision)
        {
            particles.Transform.Position = point.Point;
            particles.Play();
        }
    }

    /// <summary>
    /// The first match in the list wins, so order matters where ranges overlap. With ranges of 0 to
    /// 5 and 5 to 10, a strength of 5 takes the second; with no match the default is used.
    /// </summary>
    public ParticleEmitter? GetParticlesForCollision(int layer, float strength) => CollisionParticlesList
        .Find(entry =>
            entry.CollisionLayer.Contains(layer) && strength >= entry.MinMagnitudeCollision && strength < entry.MaxMagnitudeCollision)
        ?.Particles ?? DefaultCollisionParticles;

    protected override void WhenCreated()
    {
        // Keeps the pattern itself from drawing; GetTrail switches on each copy.
        TrailRef.SetActive(false);
        if (GetInParents<VehicleController>() is not { } vehicle)
        {
            GiveUp();
            return;
        }

        Vehicle = vehicle;
        vehicle.BeforeResetVehicleAction += ResetAllTrails;
        vehicle.CollisionAction += PlayCollisionParticles;
        vehicle.CollisionStayAction += CollisionStay;
        _effectsHolder = _effectsHolder.IfAlive() ?? new SceneObject("Effects Holder").Transform;
        _parentForEffects = new SceneObject($"Effects for {vehicle.SceneObject.Name}", _effectsHolder).Transform;
    }

    protected override void WhenDestroyed() => _parentForEffects.IfAlive()?.SceneObject.Destroy();

    protected override void EachFrame()
    {
        // One draw per frame is shared by the wheels.
        float random = Chance.Value;
        foreach (Wheel wheel in Vehicle.Wheels)
        {
            bool isSlipping = wheel.HasForwardSlip || wheel.HasSideSlip;
            if (wheel.IsGrounded && Vehicle.VehicleIsVisible && wheel.CurrentGroundConfig is { } ground)
                ThrowUp(isSlipping ? ground.SlipParticles : ground.IdleParticles, wheel, random * Vigour(wheel, ground));

            if (isSlipping)
                _markingUntil[wheel] = Clock.Time + MarkLingers;

            // Leaving the ground ends the mark at once, even with time left on it.
            UpdateTrail(wheel, Clock.Time < _markingUntil.GetValueOrDefault(wheel) && wheel.IsGrounded && !wheel.StopEmitFX);
        }
    }

    protected void GiveUp()
    {
        Log.Error($"[{SceneObject.Name}] VehicleVFX without VehicleController in parent");
        IsEnabled = false;
    }

    private float Vigour(Wheel wheel, GroundConfig ground)
    {
        // The speed of the tread, so that a wheel spinning under a standing vehicle still throws
        // things up. A radius of 0.3 at 600 RPM gives about 19, or 0.63 of the full effect.
        float treadSpeed = wheel.Radius * MathF.Tau * wheel.RPM / 60f;
        float bySpeed = ground.SpeedDependent ? Maths.Clamp01(MathF.Max(Vehicle.CurrentSpeed, treadSpeed) / FullEffectSpeed) : 1f;
        return bySpeed * (ground.TemperatureDependent ? wheel.WheelTemperature : 1f);
    }

    private void ThrowUp(ParticleEmitter? particles, Wheel wheel, float vigour)
    {
        // One that would be gone before the next frame only flickers.
        if (!particles.IsAlive() || vigour * particles.Lifetime.Max <= Clock.RealDeltaTime)
            return;

        WheelHit hit = wheel.GetHit;
        // Size has a lower limit while lifetime shrinks with vigour, so weak puffs are brief
        // rather than tiny.
        particles.Emit(
            wheel.Transform.Position with { Y = wheel.HitPoint.Y },
            hit.Sideways * hit.SidewaysSlip - hit.Forward * hit.ForwardSlip + Vehicle.RB.Velocity,
            size: MathF.Max(vigour * particles.Size.Max, MinParticleSize),
            lifetime: vigour * particles.Lifetime.Max);
    }

    private IEnumerator<Wait> Recycle(TrailVisual trail)
    {
        // Waits until the last stretch drawn has faded, as reuse clears the whole mark.
        yield return Wait.Seconds(trail.Lifetime);
        _freeTrails.Enqueue(trail);
        trail.SetActive(false);
    }
}
