using Game.DismembermentSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Holds once the body has lost its pelvis or a part of a leg. It is in no graph.</summary>
public sealed class LowerBodyLimbDetached : GraphCondition<IDismembermentSystem>
{
    private bool _received;

    protected override bool Check() => _received;

    protected override void WhenEnabled()
    {
        _received = false;
        Agent.LimbDetached += OnLimbDetached;
        Log.Info("AddListener");
    }

    protected override void WhenDisabled()
    {
        Agent.LimbDetached -= OnLimbDetached;
        Log.Info("RemoveListener");
    }

    private void OnLimbDetached(HumanBodyPart part) => _received |= part.BodyPartType is BodyPart.Pelvis or >= BodyPart.RightUpperLeg;
}
