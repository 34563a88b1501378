/*
 * Stores driving inputs for the kit's controller and passes commands on to the car's parts.
 * RunEngine acts on the CarController beside it, while the commands for bumpers, doors and windows
 * search the children on each call, so no list of parts has to be kept up to date.
 */
namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities._Base;
using Game.InteractiveSystem;
using Kestrow;
using Tarnwick.Engine.Audio;
using Tarnwick.Toolkit.Cameras;

/// <summary>
/// A car. It only holds the controls that its driver writes; the kit's controller beside it reads them and does the driving.
/// </summary>
public sealed partial class Car : RightableVehicle, ICarControl
{
    public VirtualCamera TPPViewCamera = null!;
    public VirtualCamera FPPViewCamera = null!;
    public SoundSource? HonkAudioSource;
    public SoundClip? HonkAudioClip;

    /// <summary>
    /// This and the other controls are stored as given, without clamping, and hold their last value
    /// until someone writes a new one.
    /// </summary>
    public float Acceleration { get; set; }

    public float BrakeReverse { get; set; }

    public float Horizontal { get; set; }

    public float Pitch { get; set; }

    public bool HandBrake { get; set; }

    public bool Boost { get; set; }

    public override void RunEngine(bool isRunning)
    {
        CarController kit = Require<CarController>();
        // Asking for a state twice is harmless: a running engine is not started again. Stopping
        // goes by the revs instead of the switch, so an engine at 0 RPM is left alone.
        if (isRunning && !kit.EngineIsOn)
            kit.StartEngine();
        else if (!isRunning && kit.EngineRPM > 0f)
            kit.StopEngine();
    }

    /// <summary>
    /// A car without a horn source stays silent.
    /// </summary>
    public void Honk() => HonkAudioSource?.PlayOnce(HonkAudioClip);

    public void DetachAllBumpers() => GetAllInChildren<PhysicalBumper>().ForEach(bumper => bumper.DoDeath());

    public void OpenAllDoors() => GetAllInChildren<PhysicalDoor>().ForEach(door => door.Open());

    public void CloseAllDoors() => GetAllInChildren<PhysicalDoor>().ForEach(door => door.Close());

    public void DetachAllDoors() => GetAllInChildren<PhysicalDoor>().ForEach(door => door.DoDeath());

    /// <summary>
    /// Passes one round of damage to each pane, where DestroyAllWindows finishes them outright.
    /// </summary>
    public void TakeDamageToWindows() => GetAllInChildren<DamageableGlass>().ForEach(window => window.TakeDamageAction());

    public void DestroyAllWindows() => GetAllInChildren<DamageableGlass>().ForEach(window => window.DoDeath());

    public void RestoreAllWindows() => GetAllInChildren<DamageableGlass>().ForEach(window => window.RestoreAction());
}
