/*
 * Moves a component through its life: created, enabled, started, disabled, destroyed. CatchUp
 * compares what should run with IsRunning and calls a hook only on a difference, so repeated calls
 * are harmless. Each step sets its flag before its hook, so a hook that re-enters finds the new
 * state, and one that throws is not run again for that step. Lifecycle hooks go through Call,
 * which logs exceptions instead of passing them on.
 */
namespace Tarnwick.Engine;

using System.Reflection;

public abstract partial class Component
{
    /// <summary>Where this component stands in the lists of the three repeating hooks.</summary>
    internal HookList.Places HookPlaces;

    internal void CreateIfDue()
    {
        if (IsCreated || _isBeingDestroyed || SceneObject is not { IsActiveInScene: true })
            return;

        IsCreated = true;
        Call(Hook.Created);
    }

    /// <summary>Runs the hooks that bring the component in line with its own switch and its object's.</summary>
    internal void CatchUp()
    {
        CreateIfDue();
        // Worked out after creation, because the created hook may itself flip the switch and so
        // run a nested CatchUp.
        bool shouldRun = IsCreated && _isEnabled && !_isBeingDestroyed && SceneObject.IsActiveInScene;
        if (shouldRun == IsRunning)
            return;

        IsRunning = shouldRun;
        // The schedule changes before the hook runs. If an enabled hook switches its component
        // off, the nested CatchUp removes it again; adding it afterwards would leave a stopped
        // component scheduled.
        if (shouldRun)
            HookSchedule.Add(this);
        else
            HookSchedule.Remove(this);
        Call(shouldRun ? Hook.Enabled : Hook.Disabled);
    }

    internal void StartIfDue()
    {
        if (HasStarted || !IsRunning)
            return;

        HasStarted = true;
        Call(Hook.Started);
    }

    internal void AnnounceDestruction()
    {
        if (_isBeingDestroyed)
            return;

        // Set first, so that CatchUp can only stop the component, not create or enable it. A
        // running one thus gets its disabled hook before its destroyed hook.
        _isBeingDestroyed = true;
        CatchUp();
        Notify(Hook.Destroyed);
    }

    /// <summary>Calls a hook on a component that has been created.</summary>
    internal void Notify(Hook hook)
    {
        if (IsCreated && !IsGone)
            Call(hook);
    }

    internal void Receive(string message, object? argument)
    {
        if (IsGone || Traits.FindHandler(message, argument) is not { } handler)
            return;

        try
        {
            // Without DoNotWrapExceptions, reflection would wrap the handler's exception and the
            // log would show the wrapper. A handler without parameters drops the argument.
            handler.Invoke(this, BindingFlags.DoNotWrapExceptions, null, handler.GetParameters().Length == 0 ? null : [argument], null);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{this} failed on the message \"{message}\"");
        }
    }

    internal void Call(Hook hook)
    {
        try
        {
            switch (hook)
            {
                case Hook.PhysicsStep: EachPhysicsStep(); break;
                case Hook.Frame: EachFrame(); break;
                case Hook.AfterUpdates: AfterUpdates(); break;
                case Hook.Created: WhenCreated(); break;
                case Hook.Enabled: WhenEnabled(); break;
                case Hook.Started: WhenStarted(); break;
                case Hook.Disabled: WhenDisabled(); break;
                case Hook.Destroyed: WhenDestroyed(); break;
                case Hook.Reparented: WhenReparented(); break;
                case Hook.ChildrenChanged: WhenChildrenChanged(); break;
                case Hook.LayerChanged: WhenLayerChanged(); break;
                case Hook.FocusChanged: WhenFocusChanged(Host.HasFocus); break;
                case Hook.PauseChanged: WhenPauseChanged(Host.IsPaused); break;
                case Hook.Quitting: WhenQuitting(); break;
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{this} failed in its {hook} hook");
        }
    }
}
