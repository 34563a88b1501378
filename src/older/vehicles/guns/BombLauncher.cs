using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>A bay that opens, lets go of two bombs at its carrier's speed, and closes again.</summary>
public sealed class BombLauncher : Game.Older.Chassis, IInteractive<IInteractable>, IVehicleGun
{
    /// <summary>Between opening, dropping, closing and being ready again.</summary>
    private const float PauseSeconds = 1f;

    [Authored] internal Body _rootRB = null!;
    [Authored] internal InteractableObject _rootInteractable = null!;
    [Authored] internal Transform _leftBombRoot = null!;
    [Authored] internal Transform _rightBombRoot = null!;
    [Authored] internal SceneObject _bombTemplate = null!;

    private Routine? _launching;

    /// <summary>A bomb hits nothing at the moment that it leaves.</summary>
    public event Action<Game.WeaponSystem.ShotData>? Shoted { add { } remove { } }

    public string Name => "BOMB LAUNCHER";
    public IInteractable Interactable { get; private set; } = null!;
    public ObserveSetup ObserveSetup { get; set; } = null!;
    public UIShotButtonViewType UIShotButtonViewType { get; set; }
    public FirearmParameters FirearmParameters { get; set; } = new();
    public Transform ShotPosition => Transform;

    public void Init(IInteractable initData) => Interactable = initData;

    public void Shot()
    {
        if (_launching is not { IsRunning: true })
            _launching = StartRoutine(LaunchBomb());
    }

    public void DropBomb()
    {
        DropAt(_leftBombRoot);
        DropAt(_rightBombRoot);
    }

    // A launch cannot be aimed, and runs to its end once it has begun.
    public void Shot(Vector3 position, Vector3 direction)
    {
    }

    public void StopShooting()
    {
    }

    public void Restore()
    {
    }

    public void StopInteract()
    {
    }

    public void Dispose()
    {
    }

    private IEnumerator<Wait> LaunchBomb()
    {
        Open();
        yield return Wait.Seconds(PauseSeconds);
        yield return Wait.PhysicsStep;
        DropBomb();
        yield return Wait.Seconds(PauseSeconds);
        Close();
        yield return Wait.Seconds(PauseSeconds);
    }

    private void DropAt(Transform root)
    {
        InteractableObject bomb = _bombTemplate.Instantiate(root.Position, root.Rotation).Require<InteractableObject>();
        bomb.SceneObject.SetActive(true);
        bomb.IgnoreOtherInteractable(_rootInteractable);
        (bomb.Rigidbody!.Velocity, bomb.Rigidbody.AngularVelocity) = (_rootRB.Velocity, _rootRB.AngularVelocity);
    }
}
