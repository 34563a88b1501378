using System.Diagnostics.CodeAnalysis;
using Tarnwick.Engine.Physics;

/// <summary>Locks on the first acceptable target along a line. Moving from one target to another raises nothing.</summary>
public sealed class CastAimTargetLocker : Component
{
    private readonly AimTargetCast _cast;

    public CastAimTargetLocker() => _cast = new((body, frame) => !IgnoredRigidbodies.Contains(body) && TargetFilter.Match(frame));

    public event Action<AimTargetFrame>? Locked;

    public event Action? Released;

    /// <summary>What it looks along: its own object, unless another is given.</summary>
    [field: Authored]
    public new Transform Transform { get => field ?? base.Transform; set; }

    /// <summary>Whether it checks by itself, every physics step.</summary>
    public bool AutoCheckIsEnabled { get; set; }

    public LayerMask LayerMask { get; set; }

    public float Radius { get; set; }

    public float Distance { get; set; }

    public AimTargetFilter TargetFilter { get; set; } = new();

    public List<Body> IgnoredRigidbodies { get; set; } = [];

    public bool HasTargetFrame { get; private set; }

    public AimTargetFrame? TargetFrame { get; private set; }

    public void Check()
    {
        bool wasLocked = HasTargetFrame;
        HasTargetFrame = TryFindTargetFrame(out AimTargetFrame? frame) && frame.Target.IsFunctional();
        TargetFrame = frame;
        if (HasTargetFrame && !wasLocked)
            Locked?.Invoke(frame!);
        else if (wasLocked && !HasTargetFrame)
            Released?.Invoke();
    }

    public bool TryFindTargetFrame([NotNullWhen(true)] out AimTargetFrame? frame) =>
        (frame = _cast.Find(Transform, Radius, Distance, LayerMask)) is not null;

    protected override void EachPhysicsStep()
    {
        if (AutoCheckIsEnabled)
            Check();
    }
}
