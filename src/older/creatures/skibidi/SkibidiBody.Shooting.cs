using Game.WeaponSystem;
using Tarnwick.Engine.Rendering;

public abstract partial class SkibidiBody
{
    private const float ShotPeriod = 0.1f;

    private Routine? _shooting;

    /// <summary>Raised by every write, also of the same value.</summary>
    public event Action<bool>? CombatModeChanged;

    /// <summary>Never raised: listen to the weapons.</summary>
    public event Action<IShooter, Game.WeaponSystem.IShootable>? Shoted { add { } remove { } }

    /// <summary>In combat it faces what it looks at, and otherwise where it goes.</summary>
    public bool CombatMode
    {
        get;
        set
        {
            field = value;
            CombatModeChanged?.Invoke(value);
        }
    }

    public abstract Game.WeaponSystem.IShootable? CurentShootable { get; }

    bool IShooter.ShotFromPlayer
    {
        get => OtherMindController is not null;
        set => throw new NotSupportedException("A creature shoots for whoever has taken its mind.");
    }

    private Vector3 LookPoint => (LookAtIK.Target.IfAlive() ?? Target).Position;

    public void ResetTarget() => LookAtIK.Target = Target;

    /// <summary>Fires until it is told to stop.</summary>
    public void Shot()
    {
        if (!IsHealthEnded && _shooting is not { IsRunning: true })
            _shooting = StartRoutine(KeepFiring());
    }

    public void StopShooting()
    {
        _shooting?.Stop();
        CeaseFire();
    }

    void IShooter.Shot(Vector3 target)
    {
        // It shoots at what it looks at.
    }

    protected abstract void FireOnce();

    protected abstract void CeaseFire();

    /// <summary>A player shoots along the line of sight, and a creature left to itself at what it looks at.</summary>
    protected (Vector3 Start, Vector3 Direction) LineOfFire(Transform muzzle) => OtherMindController is not null && Camera.Main is { } view
        ? (view.Transform.Position, view.Transform.Forward)
        : (muzzle.Position, (LookPoint - muzzle.Position).Normalized);

    private IEnumerator<Wait> KeepFiring()
    {
        while (true)
        {
            yield return Wait.Seconds(ShotPeriod);
            FireOnce();
        }
    }
}
