namespace CodeBase.Gameplay.Crafts;

using CodeBase.Gameplay.Sandbox;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Tweens;

/// <summary>The body that the player flies while building a craft. It moves in real time.</summary>
[RunOrder(16000)]
public sealed class VehicleBuilding : Component, Core.Systems.InteractableSystem.IInteractable
{
    /// <summary>The name of the object that holds the craft being built.</summary>
    public const string DefaultVehicleCraftName = "CurrentVehicleCraft";

    [Authored] internal float _moveSpeed;
    [Authored] internal float _moveBoost = 10f;
    [Authored] internal float _boostDuration = 1f;

    private float _moveBoostValue = 1f;
    private Tween? _boostingTween;

    public Transform Root { get; set; } = null!;

    public Bounds Bounds { get; set; }

    public VirtualCamera Camera { get; set; } = null!;

    private float Stride => _moveSpeed * Clock.RealDeltaTime;

    /// <summary>A boost goes where the player looks, whatever the direction.</summary>
    public void MoveToDirection(Vector3 direction) =>
        Root.Position += (_boostingTween is { IsRunning: true } ? ViewRay.Current.Direction : direction) * _moveBoostValue * Stride;

    public void Lift(float amount) => Root.Position += Vector3.Up * amount * Stride;

    public void Boost()
    {
        _boostingTween?.Kill();
        _moveBoostValue = _moveBoost;
        _boostingTween = Tween.To(() => _moveBoostValue, value => _moveBoostValue = value, 1f, _boostDuration).InRealTime().Of(this);
    }

    public void Hide()
    {
    }

    public void Show()
    {
    }

    public void DestroySelf(float time = 0f) => SceneObject.Destroy();
}
