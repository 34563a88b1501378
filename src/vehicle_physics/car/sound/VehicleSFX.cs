/*
 * Turns what a vehicle goes through into sound, by three paths that WhenStarted sets up for the
 * sources that are active. Loops for tyres and scrapes are refreshed in each frame through
 * UpdateAction, to which subclasses add their own. Knocks and scrapes arrive as events from the
 * vehicle, and spring thumps are looked for in each physics step. Loops get one source per ground
 * or clip, made from a pattern source when first needed, while one-shots are held back by minimum
 * intervals.
 */
namespace Kestrow;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Impacts;

/// <summary>The sounds of any vehicle: tyres, springs, knocks, scrapes and breaking glass. It sits on a child of the vehicle.</summary>
public class VehicleSFX : Component
{
    private const float FullVolumeSpeed = 30f;
    private const float MaxMagnitudeDivider = 40f;
    private const float SettlingTime = 0.5f;
    private const float MinTimeBetweenShards = 0.5f;
    private const float ThumpPerMetre = 10f;
    private const float QuietestThump = 0.4f;

    public float LowSuspensionForce = 0.2f;
    public SoundClip? LowSuspensionClip;
    public float MediumSuspensionForce = 0.4f;
    public SoundClip? MediumSuspensionClip;
    public float HighSuspensionForce = 0.6f;
    public SoundClip? HighSuspensionClip;
    public float MinTimeBetweenSuspensionSounds = 0.2f;

    /// <summary>The pattern for the sources of the ground loops.</summary>
    public SoundSource? WheelsEffectSourceRef;

    /// <summary>A ground that is not listed sounds like the first.</summary>
    public List<GroundSound> GroundSounds = [];

    public float MinTimeBetweenCollisions = 0.1f;

    /// <summary>The strength at which a knock is at its loudest, unless its event has an upper limit.</summary>
    public float DefaultMagnitudeDivider = 20f;

    public SoundClip? DefaultCollisionClip;
    public List<ColissionEvent> CollisionEvents = [];

    /// <summary>The pattern for the sources of the scraping loops.</summary>
    public SoundSource? FrictionEffectSourceRef;

    public float PlayFrictionTime = 0.5f;
    public SoundClip? DefaultFrictionClip;
    public List<ColissionEvent> FrictionEvents = [];

    public SoundClip? EasyShardsClip;
    public SoundClip? MediumShardsClip;
    public SoundClip? HardShardsClip;

    /// <summary>Plays everything that is not a loop.</summary>
    public SoundSource? OtherEffectsSource;

    private readonly Dictionary<SoundClip, FrictionSoundData> _frictionSounds = [];
    /// <summary>
    /// Kept by clip, so that a light thump does not hold back a heavy one that follows it.
    /// </summary>
    private readonly Dictionary<SoundClip, float> _lastThumpTimes = [];
    /// <summary>
    /// Remembers which entry serves each ground met so far; several grounds may share the first
    /// entry.
    /// </summary>
    private readonly Dictionary<GroundType, GroundSound> _wheelSounds = [];
    private readonly Dictionary<GlassShardsType, float> _lastShardsTimes = [];
    private float _lastCollisionTime = float.NegativeInfinity;
    private float _startTime;

    /// <summary>What is done in each frame.</summary>
    public event Action? UpdateAction;

    /// <summary>
    /// The parent is looked up once and kept, but a failed search is repeated at the next read.
    /// </summary>
    protected VehicleController? Vehicle => field ??= GetInParents<VehicleController>();

    private float SpeedFactor => Maths.Clamp01(Vehicle!.CurrentSpeed / FullVolumeSpeed);

    public void PlayGlassShards(GlassShardsType type, Vector3 position)
    {
        SoundClip? clip = type switch
        {
            GlassShardsType.Easy => EasyShardsClip,
            GlassShardsType.Medium => MediumShardsClip,
            GlassShardsType.Hard => HardShardsClip,
            _ => null,
        };
        // The clip is tested first because IsDue also records the time, and a missing clip should
        // not use up the interval.
        if (clip is not null && IsDue(_lastShardsTimes, type, Clock.RealTime, MinTimeBetweenShards))
            EffectPool.PlaySound(clip, position);
    }

    /// <summary>Lets the player hear from the vehicle.</summary>
    public void AddStudioListiner() => Vehicle?.SceneObject.GetOrAdd<SoundListener>().IsEnabled = true;

    public void RemoveStudioListiner() => Vehicle?.Get<SoundListener>()?.DestroyComponent();

    protected override void WhenStarted()
    {
        if (Vehicle is null)
        {
            Log.Error($"[{SceneObject.Name}] VehicleSFX without VehicleController in parent");
            IsEnabled = false;
            return;
        }

        _startTime = Clock.Time;
        if (OtherEffectsSource.IfActive() is not null)
            Vehicle.CollisionAction += PlayCollision;

        if (WheelsEffectSourceRef.IfActive() is { } tyres)
        {
            // GroundSound.Play eases the volume from its present value, so starting at 0 makes the
            // tyres fade in.
            tyres.Volume = 0f;
            tyres.Stop();
            // The pattern serves the ground whose rolling clip it already holds. If there is none
            // it stays silent, and each ground gets a twin.
            GroundSounds.Find(sound => tyres.Clip is not null && sound.IdleGroundClip == tyres.Clip)?.Source = tyres;
            UpdateAction += UpdateWheels;
        }

        if (FrictionEffectSourceRef.IfActive() is { } scrape)
        {
            scrape.Stop();
            // Registers the pattern under its own clip, so StartFriction uses it for that clip
            // instead of adding a twin.
            if (scrape.Clip is not null)
                _frictionSounds[scrape.Clip] = new FrictionSoundData(scrape);

            UpdateAction += UpdateFriction;
            Vehicle.CollisionStayAction += StartFriction;
        }
    }

    protected override void EachFrame() => UpdateAction.SafeInvoke();

    protected override void EachPhysicsStep()
    {
        // A vehicle drops onto its springs when it appears.
        if (Clock.Time - _startTime >= SettlingTime)
            PlaySuspension();
    }

    // Nothing would fade the loops any more.
    protected override void WhenDisabled()
    {
        foreach (SoundSource source in GetAllInChildren<SoundSource>())
        {
            // One-shots are left to ring out, as they end by themselves.
            if (source.Loops)
                source.Stop();
        }
    }

    /// <summary>
    /// Not a pure test: a true answer also records the time, so call it last, when the sound is
    /// sure to be played. A key not seen before is due at once.
    /// </summary>
    private static bool IsDue<TKey>(Dictionary<TKey, float> lastTimes, TKey key, float now, float interval) where TKey : notnull
    {
        if (lastTimes.TryGetValue(key, out float last) && now - last < interval)
            return false;

        lastTimes[key] = now;
        return true;
    }

    private static ColissionEvent? FindEvent(List<ColissionEvent> events, Contact contact, float strength)
    {
        // The first match wins, so the order of the list decides where ranges overlap. With no
        // match, callers use their default clip.
        foreach (ColissionEvent candidate in events)
        {
            if (candidate.Matches(contact.Collider.SceneObject.Layer, strength))
                return candidate;
        }

        return null;
    }

    private void UpdateWheels()
    {
        // AddGroundSound falls back on the first entry, so the list must not be empty beyond this
        // point.
        if (GroundSounds.Count == 0)
            return;

        foreach (Wheel wheel in Vehicle!.Wheels)
        {
            if (!wheel.IsDead && wheel.CurrentGroundConfig is { } ground)
                (_wheelSounds.GetValueOrDefault(ground.GroundType) ?? AddGroundSound(ground.GroundType)).Count(wheel);
        }

        // Runs over all entries and not just those counted, so that the loop of a ground the
        // wheels have left fades out. Play also clears the counts for the next frame.
        foreach (GroundSound sound in GroundSounds)
            sound.Play(SpeedFactor);
    }

    private GroundSound AddGroundSound(GroundType type)
    {
        GroundSound sound = GroundSounds.Find(candidate => candidate.GroundType == type) ?? GroundSounds[0];
        // Sources are made only for grounds that a wheel has touched; until then Play returns
        // without doing anything.
        sound.Source ??= WheelsEffectSourceRef!.AddTwin();
        return _wheelSounds[type] = sound;
    }

    private void StartFriction(VehicleController vehicle, Contact contact)
    {
        // The vehicle's event can arrive while this component is off, when UpdateFriction would
        // not be there to fade a loop started here.
        if (!IsRunning || !vehicle.IsScraping(contact))
            return;

        // An event without a clip also falls back on the default, and with no default either the
        // scrape is silent.
        if ((FindEvent(FrictionEvents, contact, contact.RelativeVelocity.Length())?.AudioClip ?? DefaultFrictionClip) is not { } clip)
            return;

        if (!_frictionSounds.TryGetValue(clip, out FrictionSoundData? scrape))
            _frictionSounds[clip] = scrape = new FrictionSoundData(FrictionEffectSourceRef!.AddTwin(clip));

        scrape.Source.KeepPlaying(true);
        // Renewed at each contact, so UpdateFriction starts the fade only when the contacts cease.
        scrape.LastFrictionTime = Clock.Time;
    }

    private void UpdateFriction()
    {
        foreach (FrictionSoundData scrape in _frictionSounds.Values)
        {
            if (!scrape.Source.IsPlaying)
                continue;

            // Falls from 1 to 0 over PlayFrictionTime. With 0.5, a scrape last renewed 0.2 seconds
            // ago has 1 - 0.2 / 0.5 = 0.6 left, and the loop stops once this is below 0.
            float left = 1f - (Clock.Time - scrape.LastFrictionTime) / PlayFrictionTime;
            scrape.Source.Pitch = Maths.Lerp(0.4f, 1.2f, SpeedFactor);
            scrape.Source.Volume = SpeedFactor * Maths.Clamp01(left);
            scrape.Source.KeepPlaying(left >= 0f);
        }
    }

    private void PlayCollision(VehicleController vehicle, Contact contact)
    {
        // Knocks on an unseen vehicle return before the time is recorded, so they do not delay the
        // next one that is heard.
        if (!vehicle.VehicleIsVisible || Clock.Time - _lastCollisionTime < MinTimeBetweenCollisions)
            return;

        _lastCollisionTime = Clock.Time;
        // Against another body, the strength is the difference between the two bodies' velocities;
        // against anything else, it is the contact's own relative velocity.
        float strength = (contact.Body is { } other ? vehicle.RB.Velocity - other.Velocity : contact.RelativeVelocity).Length();
        ColissionEvent? match = FindEvent(CollisionEvents, contact, strength);
        // An event's finite upper limit sets the loudest point, but no higher than 40. A strength
        // of 30 gives 0.75 for a limit of 60, as the divider is then 40; with no limit, the
        // default of 20 gives half volume at 10.
        float divider = match is { MaxMagnitudeCollision: < float.PositiveInfinity and var most } ? most : DefaultMagnitudeDivider;
        OtherEffectsSource!.PlayOnce(match?.AudioClip ?? DefaultCollisionClip,
            Maths.InverseLerp(0f, MathF.Min(divider, MaxMagnitudeDivider), strength));
    }

    private void PlaySuspension()
    {
        Wheel? hardest = null;
        foreach (Wheel wheel in Vehicle!.Wheels)
        {
            // Only a difference above 0 counts, so with the springs at rest or every wheel dead
            // there is no hardest wheel and the strength is 0.
            if (!wheel.IsDead && wheel.SuspensionPosDiff > (hardest?.SuspensionPosDiff ?? 0f))
                hardest = wheel;
        }

        // A difference of 0.25 on a suspension distance of 0.2 gives 0.25 * 0.2 * 10 = 0.5, which
        // by default picks the medium clip and plays it at 0.5 + 0.4 = 0.9.
        float strength = hardest is null ? 0f : hardest.SuspensionPosDiff * hardest.WheelCollider.SuspensionDistance * ThumpPerMetre;
        // Tried from the heaviest down, so a strong thump whose clip is missing uses the next
        // lighter one.
        SoundClip? clip = (strength >= HighSuspensionForce ? HighSuspensionClip : null)
                          ?? (strength >= MediumSuspensionForce ? MediumSuspensionClip : null)
                          ?? (strength >= LowSuspensionForce ? LowSuspensionClip : null);
        if (clip is not null && IsDue(_lastThumpTimes, clip, Clock.Time, MinTimeBetweenSuspensionSounds))
            OtherEffectsSource?.PlayOnce(clip, Maths.Clamp01(strength + QuietestThump));
    }
}
