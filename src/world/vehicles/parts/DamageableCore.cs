using Game.InteractiveSystem;
using Kestrow;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;

/// <summary>The heart of a vehicle: when it dies, everything is wrecked at once.</summary>
public sealed class DamageableCore : MoveableDO
{
    private const float WreckingDamage = 10_000f;

    [Authored] internal DamageableObject[] _damageableObjects = [];
    [Authored] internal PhysicalDoor[] _physicalDoors = [];
    [Authored] internal PhysicalBumper[] _physicalBumpers = [];
    [Authored] internal VehicleDeformer? _deformer;
    [Authored] internal ParticleEmitter? _explosioParticles;
    [Authored] internal SoundSource? _explosionSource;

    /// <summary>What makes the vehicle's running sounds. A wreck switches it off.</summary>
    [Authored] internal Component? _vehicleController;

    /// <summary>What drives the vehicle about by itself. A wreck switches it off.</summary>
    [Authored] internal Component? _randomInput;

    public event Action? Destroyed;

    public override void DoDeath()
    {
        _vehicleController?.IsEnabled = false;
        Array.ForEach(_damageableObjects, part => part.IfAlive()?.SetDamage(WreckingDamage));
        foreach (PhysicalDoor door in _physicalDoors.Where(door => door.IsAlive()))
        {
            door.Detach(DetachType.Smash);
            door.Kill();
        }

        Array.ForEach(_physicalBumpers, bumper => bumper.IfAlive()?.Kill());
        _deformer?.IsEnabled = false;
        _randomInput?.IsEnabled = false;
        _explosioParticles?.Play();
        _explosionSource?.Play();
        Destroyed?.Invoke();
    }
}
