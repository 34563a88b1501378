namespace CodeBase.Gameplay.GameplayControllers;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Cameras;

/// <summary>
/// The body of the free camera. It flies in real time, so also while the game is paused, and through everything but the ground.
/// </summary>
public sealed class SandboxInteractable : Component, IInteractable
{
    [Authored] internal float _moveSpeed;
    [Authored] internal float _moveBoost = 10f;

    public Transform Root { get; set; } = null!;

    public Bounds Bounds { get; set; }

    public VirtualCamera Camera { get; set; } = null!;

    /// <summary>Ignores steering, as while a panel covers the view.</summary>
    public bool IsHeldStill { get; set; }

    private float Stride => IsHeldStill ? 0f : _moveSpeed * Clock.RealDeltaTime;

    /// <summary>A boost goes where the camera looks, whatever the direction.</summary>
    public void MoveToDirection(Vector3 direction, bool boost) =>
        Fly(boost ? Tarnwick.Engine.Rendering.Camera.Main!.Transform.Forward * _moveBoost : direction);

    public void Lift(float amount) => Fly(Vector3.Up * amount);

    public void Hide()
    {
    }

    public void Show()
    {
    }

    public void DestroySelf(float time = 0f) => SceneObject.Destroy();

    private void Fly(Vector3 way) => LocationGround.FlyOver(Root, way * Stride);
}
