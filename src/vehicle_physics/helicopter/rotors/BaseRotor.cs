/*
 * Holds the turning, blade pitching and breaking off that main and tail rotor share; each subclass
 * supplies its shaft and its blade angles. HeliRotorController passes the speed to UpdateRotor
 * until Detach, called from outside or by a broken joint, ends the turning for good.
 */
namespace HelicopterPhysics.Mechanics.Rotors;

using HelicopterPhysics.Inputs;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;

/// <summary>A rotor: a body of its own that a joint holds and turns, until something breaks it off.</summary>
public abstract class BaseRotor : Component, IHeliRotor, IDetachable, IJointBreakListener
{
    public Transform? LeftRotor;
    public Transform? RightRotor;
    public float MaxPitch = 35f;
    public AxisJoint? Joint;
    public SoundSource? Source;
    public SoundClip? RotorDestroyClip;

    public event Action<IDetachable, DetachType>? DetachSignal;

    public bool Detached { get; private set; }

    /// <summary>The rest pose of its joint.</summary>
    public Quaternion LocalRotation { get; private set; }

    protected abstract Vector3 Shaft { get; }

    public void UpdateRotor(float dps, InputController input)
    {
        if (Detached)
            return;

        // The target starts from the rotor's present pose, not from the last target, so a held-up
        // rotor builds up no backlog. At 100 degrees a second and a step of 0.02 seconds it lies 2
        // degrees ahead.
        Joint?.SetTargetRotationLocal(Transform.LocalRotation * Quaternion.Around(Shaft, Clock.Step * dps), LocalRotation);
        if (LeftRotor is not null && RightRotor is not null)
            (LeftRotor.LocalRotation, RightRotor.LocalRotation) = PitchBlades(input.CurrentInput);
    }

    public void Detach(DetachType detachType)
    {
        if (Detached)
            return;

        Joint.IfAlive()?.DestroyComponent();
        Joint = null;
        Transform.SetParent(null);
        Source?.PlayOnce(RotorDestroyClip);
        // Set before the signal, so a listener that calls Detach again returns at once.
        Detached = true;
        DetachSignal?.Invoke(this, detachType);
    }

    /// <summary>A rotor does not come loose bit by bit.</summary>
    public void ReduceAttach(int reduceValue, DetachType detachType) { }

    void IJointBreakListener.WhenJointBroke(Joint joint) => Detach(DetachType.Tear);

    protected override void WhenEnabled() => LocalRotation = Transform.LocalRotation;

    protected abstract (Quaternion Left, Quaternion Right) PitchBlades(BaseHeliInput input);
}
