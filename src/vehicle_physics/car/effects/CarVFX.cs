/*
 * Emits a car's exhaust, boost and backfire puffs, and shows the smoke that fits its engine's
 * health. WhenCreated ties backfire, engine start and health changes to the car's events, while
 * EachFrame polls load and boost. On a vehicle that is no CarController it logs an error and
 * disables itself.
 */
namespace Kestrow;

using Tarnwick.Engine.Rendering;

/// <summary>The effects of a car: on top of any vehicle's, exhaust, flames, and the smoke of a hurt engine.</summary>
public sealed class CarVFX : VehicleVFX
{
    private const float MinLoadForExhaust = 0.1f;

    public List<ParticleEmitter> ExhaustParticles = [];
    public List<ParticleEmitter> BackFireParticles = [];
    public List<ParticleEmitter> BoostParticles = [];
    public ParticleEmitter? EngineHealth75Particles;
    public ParticleEmitter? EngineHealth50Particles;
    public ParticleEmitter? EngineHealth25Particles;

    private CarController _car = null!;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // Holds too when the base class found no vehicle and left Vehicle null.
        if (Vehicle is not CarController car)
        {
            GiveUp();
            return;
        }

        _car = car;
        // Called once directly, as the event reports only later changes.
        ShowEngineSmoke();
        car.EngineDamageableObject?.OnChangeHealthAction += _ => ShowEngineSmoke();
        car.BackFireAction += () => Puff(BackFireParticles);
        car.OnStartEngineAction += duration => StartRoutine(CoughAtStart(duration));
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        if (_car.EngineLoad >= MinLoadForExhaust)
            Puff(ExhaustParticles);

        if (_car.InBoost && _car.CurrentAcceleration > 0f)
            Puff(BoostParticles);
    }

    private static void Puff(List<ParticleEmitter> pipes) => pipes.ForEach(static pipe => pipe.Emit(1));

    private void ShowEngineSmoke()
    {
        float health = _car.EngineHealth;
        // At a health of 0.6 only this smoke shows; at 0.2 the other two show together.
        EngineHealth75Particles?.SetActive(health is > 0.5f and <= 0.75f);
        EngineHealth50Particles?.SetActive(health <= 0.5f);
        EngineHealth25Particles?.SetActive(health <= 0.25f);
    }

    private IEnumerator<Wait> CoughAtStart(float duration)
    {
        // A duration of 2 gives one second without puffs, then one second with a puff each frame.
        yield return Wait.Seconds(duration / 2f);
        for (float time = 0f; time < duration / 2f; time += Clock.DeltaTime)
        {
            Puff(ExhaustParticles);
            yield return Wait.NextFrame;
        }
    }
}
