/// <summary>When a part of a camera rig does its work.</summary>
public enum UpdateMode
{
    PerFrame,
    PerPhysicsStep,
    AfterFrame,

    /// <summary>After each frame in which physics was stepped.</summary>
    AfterPhysicsFrame,
}
