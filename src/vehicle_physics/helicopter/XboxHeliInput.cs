namespace HelicopterPhysics.Inputs;

using Tarnwick.Engine.Input;

/// <summary>
/// Controls read straight from a pad: the cyclic on the left stick, collective and pedals on the right one. No helicopter chooses it.
/// </summary>
public sealed class XboxHeliInput : BaseHeliInput
{
    protected override void HandleThrottle() => ThrottleInput = Pad.Read(PadButton.RightTrigger) - Pad.Read(PadButton.LeftTrigger);

    protected override void HandlePedal() => PedalInput = Pad.Read(PadStick.RightStick).X;

    protected override void HandleCollective() => CollectiveInput = Pad.Read(PadStick.RightStick).Y;

    protected override void HandleCyclic() => CyclicInput = Pad.Read(PadStick.LeftStick);
}
