namespace Tarnwick.Engine;

using System.Diagnostics;
using System.Runtime.CompilerServices;

/// <summary>
/// A piece of behaviour on a scene object. Override the hooks you need: only those are called.
/// A hook that throws is logged, and the frame goes on.
/// </summary>
public abstract partial class Component : SceneElement
{
    private bool _isEnabled = true;
    private bool _isBeingDestroyed;
    private int _routineGeneration;

    protected Component() => Traits = ComponentTraits.Of(GetType());

    /// <summary>The component's own switch. Routines and contact hooks go on while it is off.</summary>
    public bool IsEnabled
    {
        get => _isEnabled;
        set
        {
            _isEnabled = value;
            CatchUp();
        }
    }

    /// <summary>Enabled and on an active object: true from just before its enabled hook until just before its disabled hook.</summary>
    public bool IsRunning { get; private set; }

    internal ComponentTraits Traits { get; }

    internal bool IsCreated { get; private set; }

    internal bool HasStarted { get; private set; }

    /// <summary>Changes whenever this component's routines must end.</summary>
    internal int RoutineGeneration => _routineGeneration + SceneObject.Deactivations;

    /// <summary>
    /// Runs a routine up to its first wait. Gives no handle when it has ended by then. The object must be active, and the routine
    /// dies when it is deactivated or the component destroyed.
    /// </summary>
    public Routine? StartRoutine(IEnumerator<Wait> steps) =>
        CanCarryOut(SceneObject.IsActiveInScene && !IsGone) ? Routine.Start(steps, this) : null;

    public void StopAllRoutines() => _routineGeneration++;

    /// <summary>Takes this component off its object at the end of the frame, or of the frame in which the delay runs out.</summary>
    public void DestroyComponent(float delay = 0f) => Scene.Doom(this, delay);

    public void DestroyComponentNow()
    {
        if (_isBeingDestroyed)
            return;

        AnnounceDestruction();
        IsGone = true;
        SceneObject.Detach(this);
    }

    /// <summary>Guards a call that only a running component can carry out. One that is dropped is an error of the caller's.</summary>
    private protected bool CanCarryOut(bool isRunning, [CallerMemberName] string call = "")
    {
        if (!isRunning)
            Log.Error($"{GetType().Name}.{call} was dropped, because \"{SceneObject.Path}\" is not running.\n{new StackTrace(1)}");
        return isRunning;
    }

    /// <summary>Once, after injection, when the object is first active; also for a disabled component.</summary>
    protected virtual void WhenCreated() { }

    protected virtual void WhenEnabled() { }

    /// <summary>Once, before the first step or frame, and after the created hooks of the whole tree.</summary>
    protected virtual void WhenStarted() { }

    protected virtual void EachPhysicsStep() { }

    protected virtual void EachFrame() { }

    /// <summary>Each frame, after the frame hooks, tweens and animation.</summary>
    protected virtual void AfterUpdates() { }

    /// <summary>Also runs when the component is destroyed or its scene unloaded.</summary>
    protected virtual void WhenDisabled() { }

    /// <summary>Only for a component whose created hook has run.</summary>
    protected virtual void WhenDestroyed() { }

    /// <summary>This object, or one above it, has a new parent.</summary>
    protected virtual void WhenReparented() { }

    /// <summary>A child was added, removed or moved among its siblings.</summary>
    protected virtual void WhenChildrenChanged() { }

    protected virtual void WhenLayerChanged() { }

    /// <summary>The window gained or lost the keyboard.</summary>
    protected virtual void WhenFocusChanged(bool hasFocus) { }

    /// <summary>The application was put away or brought back. Closing the window pauses first.</summary>
    protected virtual void WhenPauseChanged(bool isPaused) { }

    protected virtual void WhenQuitting() { }
}
