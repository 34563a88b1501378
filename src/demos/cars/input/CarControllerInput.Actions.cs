/*
 * Connects the named actions of the player's input set to the setters and commands of this class.
 * BindActions first releases the old set, then ChooseActions picks the new one and its devices,
 * and AddAction subscribes each handler. Each subscription adds its own undo step to
 * OnRemoveActions, which ReleaseActions runs and clears. Calls must keep that order, because
 * releasing also empties the paired devices and resets the control values.
 */
namespace Kestrow;

using Tarnwick.Engine.Input;

/// <content>Choosing the player's action set and devices, and listening to the actions.</content>
public sealed partial class CarControllerInput
{
    private const string GamepadDevice = "<Gamepad>";

    /// <summary>The devices of this player of a split screen. While it is empty, all count.</summary>
    private readonly List<string> _pairedDevices = [];

    static CarControllerInput() => Runtime.OnReset(static () => GamepadP1no = GamepadP2no = 0);

    private delegate void InputActionDelegate(ActionContext context);

    private event Action? OnRemoveActions;

    /// <summary>
    /// Held leaves out Performed on purpose: its handlers test only for Started, so a Performed
    /// would read as letting go of the handbrake or boost.
    /// </summary>
    [Flags]
    private enum Phases { Started = 1, Performed = 2, Canceled = 4, Held = Started | Canceled, All = Held | Performed }

    /// <summary>The pad chosen in the menu, counted from 1; 0 is none.</summary>
    public static int GamepadP1no { get; set; }

    public static int GamepadP2no { get; set; }

    public KitActions? PlayerInputActions { get; private set; }

    /// <summary>
    /// Before any actions are bound this does nothing.
    /// </summary>
    public void OnSetPause(bool paused)
    {
        if (paused)
            PlayerInputActions?.Disable();
        else
            PlayerInputActions?.Enable();
    }

    /// <param name="device">As it is written in a control path.</param>
    public void PairWithDevice(string? device)
    {
        if (device is null)
            return;

        // The first pairing narrows the input from all devices to those listed. It lasts until
        // ReleaseActions empties the list.
        _pairedDevices.Add(device);
        PlayerInputActions?.devices = _pairedDevices;
    }

    private void BindActions()
    {
        ReleaseActions();
        ChooseActions();
        PlayerInputActions!.Enable();

        AddAction("Acceleration", context => SetAcceleration(context.Value), Phases.All);
        AddAction("BrakeReverse", context => SetBrakeReverse(context.Value), Phases.All);
        AddAction("Steer", context => SetSteer(context.Value), Phases.All);
        AddAction("Pitch", context => SetPitch(context.Value), Phases.All);
        AddCommand("NextGear", NextGear);
        AddCommand("PrevGear", PrevGear);
        AddCommand("Lights", SwitchLights);
        AddCommand("Lightbar", SwitchLightbar);
        AddCommand("LeftTurnSignal", SwitchLeftTurnSignal);
        AddCommand("RightTurnSignal", SwitchRightTurnSignal);
        AddCommand("Alarm", SwitchAlarm);
        AddCommand("ResetCar", ResetCar);
        AddCommand("RestoreCar", RestoreCar);
        AddCommand("ChangeView", ChangeView);
        AddAction("ViewDelta", ReadViewDelta, Phases.All);
        AddAction("HandBrake", context => SetHandBrake(context.Phase == ActionPhase.Started), Phases.Held);
        AddAction("Boost", context => SetBoost(context.Phase == ActionPhase.Started), Phases.Held);
        AddCommand("ConnectTrailer", ConnectTrailer);
        AddCommand("EnterExit", TryExitFromCar);
    }

    private void ChooseActions()
    {
        bool isSplit = GameController is { SplitScreen: true };
        // Outside a split screen the player counts as the first and no devices are paired, so all
        // of them work.
        IsFirstPlayer = !isSplit || Vehicle == GameController!.PlayerCar1;
        PlayerInputActions = IsFirstPlayer ? new P1Input() : new P2Input();
        if (!isSplit)
            return;

        // The number must lie within the pads now connected: with one connected, a choice of 2
        // pairs none, and so does 0.
        int pad = IsFirstPlayer ? GamepadP1no : GamepadP2no;
        PairWithDevice("<Keyboard>");
        // Only the first player gets the mouse. The null for the second is ignored by
        // PairWithDevice.
        PairWithDevice(IsFirstPlayer ? "<Mouse>" : null);
        PairWithDevice(pad >= 1 && pad <= InputHelper.GetGamepadNames().Length ? GamepadDevice : null);
    }

    private void ReleaseActions()
    {
        PlayerInputActions?.Disable();
        OnRemoveActions.SafeInvoke();
        (OnRemoveActions, PlayerInputActions) = (null, null);
        _pairedDevices.Clear();

        // Leaving the car is itself an action, so the cancellations of whatever was held come too late to be heard.
        (Acceleration, BrakeReverse, TargetHorizontal, Pitch, HandBrake, Boost, ViewDelta) = (0f, 0f, 0f, 0f, false, false, default);
    }

    private void AddCommand(string name, Action command) => AddAction(name, _ => command(), Phases.Started);

    private void AddAction(string name, InputActionDelegate callback, Phases phases)
    {
        // An action that the chosen set lacks is skipped, so the two players' sets need not match.
        if (PlayerInputActions!.FindAction(name) is not { } action)
            return;

        // One delegate serves all phases and is captured below, so that the same one can be taken
        // off again.
        Action<ActionContext> handler = callback.Invoke;
        if (phases.HasFlag(Phases.Started))
            action.Started += handler;
        if (phases.HasFlag(Phases.Performed))
            action.Performed += handler;
        if (phases.HasFlag(Phases.Canceled))
            action.Canceled += handler;

        // Removing a handler that was never added has no effect, so the undo step need not know
        // the phases.
        OnRemoveActions += () =>
        {
            action.Started -= handler;
            action.Performed -= handler;
            action.Canceled -= handler;
        };
    }
}
