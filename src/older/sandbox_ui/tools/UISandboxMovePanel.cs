/*
 * Connects the move tool to its buttons, touchpads and three turning keys. Clicks act at once and
 * then redraw the buttons, while turning is continuous: drags only store a rate, and EachFrame
 * adds the keys to it and passes the sum to the tool. The tool's events keep the buttons in step
 * when its target changes. What WhenShown attaches is undone when the page is hidden.
 */
using Tarnwick.Engine.Input;

/// <summary>The page of the move tool. A button is lit while it can act.</summary>
public sealed class UISandboxMovePanel : UISandboxToolPage<MoveTool>
{
    public const Key TurnXKey = Key.K;
    public const Key TurnYKey = Key.I;
    public const Key TurnZKey = Key.O;

    private const float KeyTurnRate = 0.35f;

    [Authored] internal UIHighlightedButton _holdButton = null!;
    [Authored] internal UIHighlightedButton _dropButton = null!;
    [Authored] internal UIHighlightedButton _freezeButton = null!;
    [Authored] internal UIHighlightedButton _unfreezeButton = null!;
    [Authored] internal UIHighlightedButton _rotateXButton = null!;
    [Authored] internal UIHighlightedButton _rotateYButton = null!;
    [Authored] internal UIHighlightedButton _rotateZButton = null!;
    [Authored] internal OnScreenTouchpad _rotateXTouchpad = null!;
    [Authored] internal OnScreenTouchpad _rotateYTouchpad = null!;
    [Authored] internal OnScreenTouchpad _rotateZTouchpad = null!;

    /// <summary>
    /// The latest drag on each axis. A value stays in force until its touchpad reports another.
    /// </summary>
    private Vector3 _dragRate;

    protected override void WhenShown()
    {
        OnToolButton(_holdButton, () => Tool.Hold());
        OnToolButton(_dropButton, Tool.Drop);
        OnToolButton(_freezeButton, Tool.Freeze);
        OnToolButton(_unfreezeButton, Tool.Unfreeze);
        // Each touchpad turns its own axis, but the sideways part of the drag sets the rate for
        // all three.
        OnDrag(_rotateXTouchpad, delta => _dragRate.X = delta.X);
        OnDrag(_rotateYTouchpad, delta => _dragRate.Y = delta.X);
        OnDrag(_rotateZTouchpad, delta => _dragRate.Z = delta.X);

        Tool.HasObjectToCatchStateChanged += HasObjectToCatchStateChanged;
        Tool.ObjectToFreezeStateChanged += ObjectToFreezeStateChanged;
        UndoWhenHidden(() =>
        {
            Tool.HasObjectToCatchStateChanged -= HasObjectToCatchStateChanged;
            Tool.ObjectToFreezeStateChanged -= ObjectToFreezeStateChanged;
            // Without this, a drag cut short by hiding the page would go on turning at the next
            // opening.
            _dragRate = Vector3.Zero;
        });
        // Sets the starting look, with the freeze button in place of the unfreeze button. The
        // highlights still come from the tool's real state.
        HasObjectToCatchStateChanged(hasObject: false);
    }

    protected override void EachFrame()
    {
        // Drag and key add up: a drag rate of 0.2 with the key held gives 0.2 + 0.35 = 0.55 for
        // this frame.
        Tool.RotateX(_dragRate.X + RateOf(TurnXKey));
        Tool.RotateY(_dragRate.Y + RateOf(TurnYKey));
        Tool.RotateZ(_dragRate.Z + RateOf(TurnZKey));
    }

    private static float RateOf(Key key) => Keyboard.IsHeld(key) ? KeyTurnRate : 0f;

    /// <summary>
    /// Combined delegates run in order, so the tool has acted before the buttons are redrawn from
    /// its state.
    /// </summary>
    private void OnToolButton(UIButton button, Action action) => OnClick(button, action + ShowWhatCanAct);

    /// <summary>
    /// The same delegate is kept for the undo, which could not remove it otherwise.
    /// </summary>
    private void OnDrag(OnScreenTouchpad touchpad, Action<Vector2> dragged)
    {
        touchpad.TouchDeltaChanged += dragged;
        UndoWhenHidden(() => touchpad.TouchDeltaChanged -= dragged);
    }

    private void HasObjectToCatchStateChanged(bool hasObject)
    {
        ShowWhatCanAct();
        // With no target there is nothing to unfreeze, so the freeze button returns.
        if (!hasObject)
            ObjectToFreezeStateChanged(isFreezed: false);
    }

    private void ObjectToFreezeStateChanged(bool isFreezed)
    {
        _freezeButton.SetActive(!isFreezed);
        _unfreezeButton.SetActive(isFreezed);
    }

    private void ShowWhatCanAct()
    {
        bool isHolding = Tool.HoldingObject is not null;
        _holdButton.SetActive(!isHolding);
        _dropButton.SetActive(isHolding);
        _holdButton.SetHighlighted(Tool.LastCatchedInteractive is not null);
        // Stays dark both without a target and for one that cannot be frozen.
        _freezeButton.SetHighlighted(Tool.LastCatchedInteractive is { CanBeFreezed: true });
        _rotateXButton.SetHighlighted(isHolding);
        _rotateYButton.SetHighlighted(isHolding);
        _rotateZButton.SetHighlighted(isHolding);
    }
}
