/*
 * Builds on VehicleSFX by adding a car's own updates to its UpdateAction, which the base class
 * raises in each frame. WhenStarted checks that the vehicle is a car, then hooks up only those
 * loops whose source is active and whose part is fitted; one-shot sounds hang on the car's events
 * and go through OtherEffectsSource. The engine is a list of sources, one for each clip given,
 * which UpdateEngine mixes by revs while the engine runs and RunDown lets die away once it is off.
 */
namespace Kestrow;

using Tarnwick.Engine.Audio;

/// <summary>The sounds of a car: on top of any vehicle's, its engine, turbo, boost, backfire and the wind.</summary>
public sealed class CarSFX : VehicleSFX
{
    private const float LayerFadeIn = 0.2f;
    private const float LayerFadeOut = 0.3f;
    private const float BlowOffThreshold = 0.2f;

    public SoundSource? EngineSourceRef;
    public SoundClip? StartEngineClip;
    public SoundClip? StopEngineClip;

    /// <summary>The layers that fade into each other as the revs rise. With none, the source plays its own clip.</summary>
    public SoundClip? LowEngineClip;

    public SoundClip? MediumEngineClip;
    public SoundClip? HighEngineClip;
    public float MinEnginePitch = 0.5f;
    public float MaxEnginePitch = 1.5f;

    public SoundSource? TurboSource;
    public SoundClip? TurboBlowOffClip;
    public float MaxBlowOffVolume = 0.5f;
    public float MinTimeBetweenBlowOffSounds = 1f;
    public float MaxTurboVolume = 0.5f;
    public float MinTurboPith = 0.5f;
    public float MaxTurboPith = 1.5f;

    public SoundSource? BoostSource;
    public List<SoundClip> BackFireClips = [];

    public SoundSource? SpeedWindSource;
    public float WindSoundStartSpeed = 20f;
    public float WindSoundMaxSpeed = 100f;
    public float WindSoundStartPitch = 0.4f;
    public float WindSoundMaxPitch = 1.5f;

    private readonly List<SoundSource> _engineSources = [];
    private CarController _car = null!;

    /// <summary>The share of the rev range up to which each layer is at its loudest.</summary>
    private float[] _engineSourcesRanges = [1f];

    /// <summary>
    /// Lets the first blow-off sound however early it comes.
    /// </summary>
    private float _lastBlowOffTime = float.NegativeInfinity;

    public IReadOnlyList<SoundSource> EngineSources => _engineSources;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (Vehicle is not CarController car)
        {
            Log.Error($"[{SceneObject.Name}] CarSFX without CarController in parent");
            IsEnabled = false;
            return;
        }

        _car = car;
        Drive(BoostSource, car.Engine.EnableBoost, () => BoostSource!.KeepPlaying(car.InBoost));
        Drive(TurboSource, car.Engine.EnableTurbo, UpdateTurbo);
        Drive(SpeedWindSource, isFitted: true, UpdateWind);
        car.BackFireAction += () => OtherEffectsSource?.PlayOnce(BackFireClips.Count > 0 ? Chance.Pick(BackFireClips) : null);
        car.OnStartEngineAction += _ => OtherEffectsSource?.PlayOnce(StartEngineClip);
        car.OnStopEngineAction += () => OtherEffectsSource?.PlayOnce(StopEngineClip);
        if (EngineSourceRef.IfActive() is not { } engine)
            return;

        // The layers must exist before UpdateEngine is hooked up, because RunDown reads the first
        // one without checking.
        MakeEngineLayers(engine);
        UpdateAction += UpdateEngine;
    }

    /// <summary>
    /// An update is hooked up only if its source is active, which is why the updates use their
    /// source without a null check. A source whose part is not fitted is stopped.
    /// </summary>
    private void Drive(SoundSource? source, bool isFitted, Action update)
    {
        if (isFitted && source.IfActive() is not null)
            UpdateAction += update;
        else
            source?.Stop();
    }

    private void MakeEngineLayers(SoundSource pattern)
    {
        foreach (SoundClip clip in new[] { LowEngineClip, MediumEngineClip, HighEngineClip }.OfType<SoundClip>())
        {
            // The first clip takes over the pattern itself and later ones get twins, so the list
            // runs from low to high with missing clips left out.
            SoundSource layer = _engineSources.Count == 0 ? pattern : pattern.AddTwin();
            layer.Stop();
            layer.Clip = clip;
            _engineSources.Add(layer);
        }

        if (_engineSources.Count == 0)
            _engineSources.Add(pattern);

        // There must be one limit for each source, in rising order, as LayerVolume uses the same
        // index for both.
        _engineSourcesRanges = _engineSources.Count switch
        {
            3 => [0.3f, 0.6f, 1f],
            2 => [0.3f, 1f],
            _ => [1f],
        };
        // RunDown moves the pitch gradually from its present value, so a parked car would
        // otherwise be heard winding down as the scene starts.
        if (!_car.EngineIsOn)
            _engineSources.ForEach(layer => layer.Pitch = 0f);
    }

    private void UpdateEngine()
    {
        if (!_car.EngineIsOn)
        {
            RunDown();
            return;
        }

        float revs = Maths.InverseLerp(_car.MinRPM, _car.MaxRPM, _car.EngineRPM);
        for (int index = 0; index < _engineSources.Count; index++)
        {
            SoundSource layer = _engineSources[index];
            layer.Pitch = Maths.Lerp(MinEnginePitch, MaxEnginePitch, revs);
            // A single layer keeps the volume set on its source.
            if (_engineSources.Count > 1)
                layer.Volume = LayerVolume(index, revs);

            layer.KeepPlaying(layer.Volume > 0f);
        }
    }

    /// <summary>
    /// Below the previous layer's limit a layer fades in, and above its own it fades out. With
    /// three layers at 0.2 of the range, low is at 1, medium at 1 - (0.3 - 0.2) / 0.2 = 0.5 and
    /// high at 0; at 0.4, low has dropped to about 0.67 and medium is at 1.
    /// </summary>
    private float LayerVolume(int index, float revs) => index > 0 && revs < _engineSourcesRanges[index - 1]
        ? 1f - Maths.Clamp01((_engineSourcesRanges[index - 1] - revs) / LayerFadeIn)
        : 1f - Maths.Clamp01((revs - _engineSourcesRanges[index]) / LayerFadeOut);

    private void RunDown()
    {
        float pitch = MinEnginePitch * Maths.Clamp01(_car.EngineRPM / _car.MinRPM);
        SoundSource lowest = _engineSources[0];
        // The pitch changes by at most 1 a second, so a fall from 0.5 to silence takes at least
        // half a second, even if the revs drop at once.
        lowest.Pitch = Maths.MoveTowards(lowest.Pitch, pitch, Clock.DeltaTime);
        lowest.KeepPlaying(lowest.Pitch > 0f);
        for (int index = 1; index < _engineSources.Count; index++)
        {
            _engineSources[index].Pitch = pitch;
            _engineSources[index].KeepPlaying(false);
        }
    }

    private void UpdateTurbo()
    {
        float pressure = Maths.Clamp01(_car.CurrentTurbo);
        TurboSource!.Volume = MaxTurboVolume * pressure;
        TurboSource.Pitch = Maths.Lerp(MinTurboPith, MaxTurboPith, pressure);

        // Lifting off the throttle or changing gear lets the pressure out. It is heard only if
        // enough had built up, and the time limit keeps it from repeating in each frame while the
        // condition holds.
        bool isReleased = _car.CurrentAcceleration < BlowOffThreshold || _car.InChangeGear;
        if (pressure > BlowOffThreshold && isReleased && Clock.RealTime - _lastBlowOffTime > MinTimeBetweenBlowOffSounds)
        {
            OtherEffectsSource?.PlayOnce(TurboBlowOffClip, MaxBlowOffVolume * pressure);
            _lastBlowOffTime = Clock.RealTime;
        }
    }

    private void UpdateWind()
    {
        // Other vehicles get a share of 0, which stops their loop. For the player, the defaults at
        // a speed of 60 give (60 - 20) / 80 = 0.5, so half volume and a pitch of 0.95.
        float share = _car.IsPlayerVehicle ? Maths.InverseLerp(WindSoundStartSpeed, WindSoundMaxSpeed, _car.CurrentSpeed) : 0f;
        SpeedWindSource!.Volume = share;
        SpeedWindSource.Pitch = Maths.Lerp(WindSoundStartPitch, WindSoundMaxPitch, share);
        SpeedWindSource.KeepPlaying(share > 0f);
    }
}
