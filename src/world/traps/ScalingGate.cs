using CodeBase.Gameplay.Entities.Building;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Audio;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Sensors;

public enum ScalingGateMode { Shrink, Grow }

/// <summary>Makes whoever walks through it one size bigger or smaller. Its sensor must report one object for each person.</summary>
public sealed class ScalingGate : BuildingPart
{
    public Sensor Sensor = null!;
    public ScalingGateMode Mode;
    public SoundClip? Sound;

    /// <summary>The size stays at either end of the scale.</summary>
    public static HumanoidSize MakeNextSize(HumanoidSize size, ScalingGateMode mode)
    {
        HumanoidSize next = mode == ScalingGateMode.Grow ? size + 1 : size - 1;
        return next is >= HumanoidSize.Gnome and <= HumanoidSize.Giant ? next : size;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Sensor.Detected += Resize;
    }

    protected override void WhenDisabled() => Sensor.Detected -= Resize;

    private void Resize(Detection detection, Sensor sensor)
    {
        if (detection.Object.GetInParents<Humanoid>() is not { } humanoid || MakeNextSize(humanoid.Size, Mode) == humanoid.Size)
            return;

        humanoid.SetSize(MakeNextSize(humanoid.Size, Mode));
        EffectPool.PlaySound(Sound, Transform.Position);
    }
}
