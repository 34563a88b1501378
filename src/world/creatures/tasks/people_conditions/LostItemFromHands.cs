namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Whether the last change in a person's hands, since this began to be asked, left them empty.</summary>
public sealed class LostItemFromHands : GraphCondition
{
    public Variable<Humanoid> Humanoid = new();

    private bool _isLost;

    protected override bool Check() => _isLost;

    protected override void WhenEnabled()
    {
        _isLost = false;
        Humanoid.Value.GrabbedStateChanged += LookAtHands;
    }

    protected override void WhenDisabled() => Humanoid.Value.GrabbedStateChanged -= LookAtHands;

    private void LookAtHands() => _isLost = Humanoid.Value.CurrentHandledObjectType == HandledObject.None;
}
