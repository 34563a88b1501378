namespace Tarnwick.Engine;

/// <summary>The moments of a frame at which an engine system can work, in order.</summary>
public enum FramePhase
{
    /// <summary>Device events are read and action callbacks run.</summary>
    Input,

    /// <summary>Once for each physics step, before the components' step hooks.</summary>
    BeforeStep,

    /// <summary>Once for each physics step, after the step hooks: simulate, then deliver contacts.</summary>
    Simulate,

    /// <summary>After the frame's physics steps, before the components' frame hooks.</summary>
    AfterSteps,

    /// <summary>After the frame hooks and the timed waits.</summary>
    Tweens,

    /// <summary>Clips, their events and IK; before the after-updates hooks.</summary>
    Animation,

    /// <summary>After the after-updates hooks: tweens of what the animation has just posed.</summary>
    LateTweens,

    /// <summary>When all that a camera may follow has moved.</summary>
    Camera,

    /// <summary>Whatever needs final poses: particles, trails, UI layout, sound.</summary>
    Presentation,

    Draw,

    /// <summary>After the end-of-frame waits and the deferred destroys.</summary>
    End,
}
