namespace Kestrow;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <summary>The controls of the driver on foot: keys, mouse and pad, or two on-screen sticks while they are held.</summary>
public sealed class CharacterInput : Component
{
    /// <summary>The root of the on-screen controls.</summary>
    public SceneObject? PfrentForUI;

    public MobileStickUI? MoveStick;
    public MobileStickUI? ViewStick;
    public Button? EntrerInCarBtn;

    public event Action? OnEntrerInCar;

    public CharacterInputActions InputActions { get; private set; } = null!;

    public Vector2 MoveInput { get; private set; }

    public Vector2 ViewInput { get; private set; }

    // A free cursor may be on its way to a button. It turns the view only by dragging.
    private bool IsMouseElsewhere => !Cursor.IsCaptured && (!Mouse.IsHeld(MouseButton.Left) || UiPointer.IsOverUi)
        && InputActions.Input.View.ActiveBinding?.Path.StartsWith("<Mouse>", StringComparison.Ordinal) == true;

    protected override void WhenCreated() => InputActions = new CharacterInputActions();

    protected override void WhenEnabled() => InputActions.Enable();

    protected override void WhenDisabled() => InputActions.Disable();

    protected override void WhenStarted()
    {
        EntrerInCarBtn?.Clicked += () => OnEntrerInCar.SafeInvoke();
        InputActions.Input.EnterExit.Started += _ => OnEntrerInCar.SafeInvoke();
        PfrentForUI?.SetActive(GameSettings.IsMobilePlatform);
    }

    protected override void EachFrame()
    {
        MoveInput = MoveStick is { IsPressed: true } ? MoveStick.InputValue : InputActions.Input.Move.Vector;
        ViewInput = ViewStick is { IsPressed: true } ? ViewStick.InputValue
            : IsMouseElsewhere ? Vector2.Zero : InputActions.Input.View.Vector;
    }
}
