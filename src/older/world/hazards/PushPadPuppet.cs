using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>A walking puppet, as a <see cref="PushPad"/> finds it through one of its muscles.</summary>
public readonly record struct PushPadPuppet(Muscle OriginMuscleRelay, CharacterMotor PuppetMotor)
{
    public Puppet Master => OriginMuscleRelay.Puppet;

    public MotorAnimation CharacterAnimation => PuppetMotor.Animation;

    /// <summary>A limb that has come off no longer stands for its puppet.</summary>
    public static bool TryFrom(Body? body, out PushPadPuppet puppet)
    {
        puppet = default;
        if (body.IfAlive()?.Get<Muscle>() is not { IsSevered: false } muscle
            || muscle.Puppet.TargetRoot.IfAlive()?.GetInParents<CharacterMotor>() is not { } motor)
            return false;

        puppet = new PushPadPuppet(muscle, motor);
        return true;
    }

    public void Unpin() => Master.Hips.KnockLoose();

    public void SetSpeedMultiplier(float multiplier) => CharacterAnimation.ForwardMultiplier = multiplier;
}
