using Tarnwick.Engine.Physics;

/// <summary>Asks for more, or less, solver effort for one body. It is on no template.</summary>
public sealed class RigidbodyParametersOverrider : Component
{
    [Authored] internal Body? _targetRigidbody;
    [Authored] internal int _solverIterationsCount;

    protected override void WhenEnabled() => (_targetRigidbody ?? Require<Body>()).SolverIterations = _solverIterationsCount;
}
