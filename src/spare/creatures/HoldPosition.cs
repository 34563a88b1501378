namespace CodeBase.Gameplay.Entities.Creatures;

using Tarnwick.Engine.Physics;

/// <summary>A spring that keeps its body at one transform's position and another's rotation. It is on no template.</summary>
public sealed class HoldPosition : Component
{
    [Authored] internal Transform? targetPoint;
    [Authored] internal Transform targetRotation = null!;
    [Authored] internal float holdForce = 10f;
    [Authored] internal float dampingFactor = 0.9f;

    private Body _body = null!;

    protected override void WhenStarted() => _body = Require<Body>();

    protected override void EachPhysicsStep()
    {
        if (targetPoint.IsAlive())
            _body.SpringTo(targetPoint.Position, holdForce, dampingFactor);
        else
            Log.Warning("Целевая точка не задана.");

        _body.EaseSpinTo(targetRotation.Rotation);
    }
}
