namespace Tarnwick.Engine.Input;

/// <summary>On the root of a modal window: the cursor is free, the game gets no keys, and only shortcuts inside the window work.</summary>
public sealed class WithholdsKeys : InputClaim
{
    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        FollowVisibility();
    }

    protected override void AfterUpdates() => FollowVisibility();

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        KeyGate.Release(this);
    }

    private void FollowVisibility()
    {
        if (IsShown)
            KeyGate.Withhold(this);
        else
            KeyGate.Release(this);
    }
}
