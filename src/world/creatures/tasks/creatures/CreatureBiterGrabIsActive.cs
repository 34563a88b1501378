using Tarnwick.Toolkit.Graphs;

/// <summary>Holds while the jaws hold a victim.</summary>
public sealed class CreatureBiterGrabIsActive : GraphCondition
{
    internal Variable<CreatureBiter> _biter = new();

    protected override bool Check() => _biter.Value.GrabIsActive;
}
