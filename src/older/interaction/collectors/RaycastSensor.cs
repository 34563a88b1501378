namespace Game.InteractiveSystem;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Finds the capability component that the main camera looks at, within reach of the sensor.</summary>
public sealed class RaycastSensor : Component
{
    [Authored] internal float _checkPeriod = 0.1f;
    [Authored] internal float _checkDistance = 4f;
    [Authored] internal LayerMask _checkMask = LayerMask.All;

    private Routine? _checking;

    public event Action<IInteractive<IInteractable>?>? FoundedInteractiveChanged;

    public IInteractive<IInteractable>? LastCatchedInteractive { get; private set; }

    protected override void WhenEnabled()
    {
        StopChecking();
        _checking = StartRoutine(KeepChecking());
    }

    protected override void WhenDisabled() => StopChecking();

    private void StopChecking()
    {
        _checking?.Stop();
        Report(null);
    }

    private IEnumerator<Wait> KeepChecking()
    {
        while (true)
        {
            IInteractive<IInteractable>? found = FindUnderView();
            if (found != LastCatchedInteractive)
                Report(found);
            yield return Wait.RealSeconds(_checkPeriod);
        }
    }

    private IInteractive<IInteractable>? FindUnderView()
    {
        if (Camera.Main is not { Transform: var view })
            return null;

        // The ray starts level with the sensor, so that a camera far behind it neither shortens the reach nor finds what lies between.
        Vector3 origin = Transform.PointToWorld(Transform.PointToLocal(view.Position) with { Z = 0f });
        return Cast.Ray(origin, view.Forward, out RayHit hit, _checkDistance, _checkMask, Triggers.Ignore)
            ? hit.Collider.GetInParents<IInteractive<IInteractable>>()
            : null;
    }

    private void Report(IInteractive<IInteractable>? interactive)
    {
        LastCatchedInteractive = interactive;
        FoundedInteractiveChanged?.Invoke(interactive);
    }
}
