namespace CodeBase.Gameplay.Crafts;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Systems.Player;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Tweens;

/// <summary>The body that the player flies while building a craft. It moves in real time.</summary>
[RunOrder(16000)]
public sealed class VehicleBuilding : Component, IPlayerHome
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
        Fly((_boostingTween is { IsRunning: true } ? ViewRay.Current.Direction : direction) * _moveBoostValue);

    public void Lift(float amount) => Fly(Vector3.Up * amount);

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

    private void Fly(Vector3 way) => LocationGround.FlyOver(Root, way * Stride);
}
