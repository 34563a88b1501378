namespace Tarnwick.Engine.Animation;

/// <summary>A named motion and the ways out of it. A state without a motion lets the layers below show.</summary>
public sealed class MotionState(MotionId name, Motion? motion = null)
{
    public MotionId Name { get; } = name;

    public Motion? Motion { get; } = motion;

    public MotionId Tag { get; init; }

    public float Speed { get; init; } = 1f;

    /// <summary>A parameter that multiplies the speed, if any.</summary>
    public MotionId SpeedParameter { get; init; }

    /// <summary>Tried in order; the first that is open is taken.</summary>
    public StateExit[] Exits { get; init; } = [];

    /// <summary>Each animator calls these once, to have behaviours of its own.</summary>
    public Func<StateBehaviour>[] Behaviours { get; init; } = [];
}
