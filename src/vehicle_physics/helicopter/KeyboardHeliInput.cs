namespace HelicopterPhysics.Inputs;

/// <summary>Controls that whoever flies the helicopter writes, each from -1 to 1.</summary>
public sealed class KeyboardHeliInput : BaseHeliInput
{
    /// <summary>1 spools up, and -1 down.</summary>
    internal float _engine;
    internal float _turn;
    internal float _forward;
    internal float _tilt;
    internal float _lift;

    protected override void HandleThrottle() => ThrottleInput = _engine;

    protected override void HandlePedal() => PedalInput = _turn;

    protected override void HandleCollective() => CollectiveInput = _lift;

    protected override void HandleCyclic() => CyclicInput = new Vector2(_tilt, _forward);
}
