namespace CodeBase.Gameplay.Crafts;

/// <summary>A fan that floats the craft above the ground, and pushes and turns it there.</summary>
public sealed class SimpleHover : PoweredModule
{
    [Authored] internal HoverGrid _hoverGrid = null!;
    [Authored] internal float _moveForce;

    /// <summary>The shipped hover has none, as it has nothing to tune.</summary>
    [Authored] internal Transform? _tuneViewRoot;

    private float _turn;
    private float _move;

    public override string Name => "HOVER";

    public void Move(float input) => _move = input;

    public void Turn(float input) => _turn = input;

    public void ShowVisualHint() => _tuneViewRoot?.SceneObject.SetActive(true);

    public void HideVisualHint() => _tuneViewRoot?.SceneObject.SetActive(false);

    public override void Activate()
    {
        _hoverGrid.IsEnabled = true;
        base.Activate();
    }

    public override void Deactivate()
    {
        _hoverGrid.IsEnabled = false;
        base.Deactivate();
    }

    protected override void EachPhysicsStep()
    {
        if (!IsActive)
            return;

        Rigidbody.AddLocalForce(Vector3.Forward * _move * _moveForce);
        Rigidbody.AddTorque(Vector3.Up * _turn * _moveForce);
    }
}
