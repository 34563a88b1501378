/*
 * Turns held keys into a world-space move and a separate lift value each frame, for the helicopter
 * that is looked up on the authored object whenever this component is enabled.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.Input;

/// <summary>Flies an older helicopter from the keyboard, for trying it out with no player.</summary>
public sealed class HelicopterInput : Component
{
    [Authored] internal InteractableObject _interactableObject = null!;

    private Game.Older.Helicopter? _helicopter;

    protected override void WhenEnabled() => _helicopter = _interactableObject.GetInteractive<Game.Older.Helicopter>();

    protected override void EachFrame()
    {
        float lift = Either(Key.Space, Key.LeftShift);
        _helicopter?.Move(new Vector3(Either(Key.D, Key.A), lift, Either(Key.W, Key.S)), local: false);
        _helicopter?.Lift(lift);
    }

    /// <summary>
    /// The positive key wins when both are held, so D with A gives 1, not 0.
    /// </summary>
    private static float Either(Key positive, Key negative) => Keyboard.IsHeld(positive) ? 1f : Keyboard.IsHeld(negative) ? -1f : 0f;
}
