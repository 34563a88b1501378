public enum UpdateType { None, AfterFrame, PerFrame, PerPhysicsStep }

/// <summary>A trial that acts in one chosen phase of the frame, to compare how each looks.</summary>
public abstract class PhasedTrial : Component
{
    [Authored] internal UpdateType _updateType;

    protected abstract void Act();

    protected override void EachPhysicsStep() => ActIn(UpdateType.PerPhysicsStep);

    protected override void EachFrame() => ActIn(UpdateType.PerFrame);

    protected override void AfterUpdates() => ActIn(UpdateType.AfterFrame);

    private void ActIn(UpdateType phase)
    {
        if (phase == _updateType)
            Act();
    }
}
