/*
 * Compares the kind held with the wanted one for equality, so a wanted kind of None is met by
 * empty hands.
 */
namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Whether a person holds a thing of the given kind.</summary>
public sealed class HasGrabbedObjectOfType : GraphCondition
{
    public Variable<Humanoid> Humanoid = new();
    public Variable<HandledObject> HandledObject = new();

    public override string Description => $"Has grabbed object of type <{HandledObject}>";

    protected override bool Check() => Humanoid.Value.CurrentHandledObjectType == HandledObject.Value;
}
