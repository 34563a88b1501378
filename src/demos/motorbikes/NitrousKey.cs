namespace Wendleby;

using Tarnwick.Engine.Input;

/// <summary>Burns nitrous while N is held, on a bike that has no game rider to ask for it.</summary>
public sealed class NitrousKey : Component
{
    private Input_Manager _inputs = null!;

    protected override void WhenCreated() => _inputs = Require<Input_Manager>();

    protected override void EachFrame() => _inputs.WishUseTurbo = _inputs.SelfInputEnabled && Keyboard.IsHeld(Key.N);
}
