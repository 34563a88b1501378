namespace Tarnwick.Engine.Animation;

/// <summary>Where a layer is: its state, and the passes played through that state's motion, which go on counting past 1.</summary>
public readonly record struct StateView(MotionId Name, MotionId Tag, float Progress, bool IsFadingIn);
