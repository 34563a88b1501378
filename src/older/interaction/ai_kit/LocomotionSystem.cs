namespace Game.AI;

using Tarnwick.Toolkit.Paths;

/// <summary>The settings of a character that an agent leads. The walking itself is up to its owner.</summary>
public sealed class LocomotionSystem
{
    [Authored] internal Transform _movingPoint = null!;
    [Authored] internal Transform _bodyRotatePoint = null!;
    [Authored] internal RouteAgent _navMeshAgent = null!;
    [Authored] internal float _movingTargetSmooth = 4f;
    [Authored] internal float _bodyRotationSmooth = 4f;
    [Authored] internal float _stoppingDistance = 0.1f;
    [Authored] internal MovingSpeed _movingSpeedState = MovingSpeed.Walk;
    [Authored] internal NavigationType _navigationType;
    [Authored] internal MovingType _movingType;
    [Authored] internal LocomotionState _curentLocomotionState;

    public Transform MovingTransform => _movingPoint;

    public Transform BodyRotateTransform => _bodyRotatePoint;

    public RouteAgent NavMeshAgent => _navMeshAgent;

    public LocomotionState CurentLocomotionState => _curentLocomotionState;

    /// <summary>From here on the agent only plans.</summary>
    public void Setup()
    {
        (_navMeshAgent.MovesObject, _navMeshAgent.TurnsObject) = (false, false);
        _navMeshAgent.ClearRoute();
    }
}

public enum LocomotionState { Standing, Moving }
