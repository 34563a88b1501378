/// <summary>Adds up what one finger alone, and two together, do on a surface, until its reader clears the sums.</summary>
public sealed class CustomOnScreenTouchpad : Component
{
    public MultitouchHandler MultitouchHandler = null!;
    public Vector2 OnePositionDelta;
    public Vector2 TwoPositionDelta;
    public float TwoDistanceDelta;

    public void ClearOutput() => (OnePositionDelta, TwoPositionDelta, TwoDistanceDelta) = (Vector2.Zero, Vector2.Zero, 0f);

    protected override void WhenEnabled() => MultitouchHandler.FingerAdded += FingerAdded;

    protected override void WhenDisabled() => MultitouchHandler.FingerAdded -= FingerAdded;

    private void FingerAdded(int count, MultitouchHandler handler)
    {
        // The count already includes the new finger, so 1 means it is alone and 2 means it joined
        // the one at index 0. A third finger asks for nothing. A later press subscribes afresh,
        // because the handler drops a combination once one of its fingers lifts.
        if (count == 1)
            handler.CreateFingerCombination(0).Changed += OneCombinationChanged;
        else if (count == 2)
            handler.CreateFingerCombination(0, 1).Changed += TwoCombinationChanged;
    }

    private void OneCombinationChanged(MultitouchHandler.Gesture gesture, MultitouchHandler.FingerCombination combination)
    {
        // The first finger's own combination goes on reporting after a second finger lands; this
        // check keeps those moves out of the one-finger sum.
        if (MultitouchHandler.Fingers.Count == 1)
            OnePositionDelta += gesture.CenterDelta;
    }

    private void TwoCombinationChanged(MultitouchHandler.Gesture gesture, MultitouchHandler.FingerCombination combination)
    {
        if (MultitouchHandler.Fingers.Count != 2)
            return;

        // Both deltas are measured from the pair's previous gesture, so its first move adds zero.
        TwoPositionDelta += gesture.CenterDelta;
        TwoDistanceDelta += gesture.DistanceDelta;
    }
}
