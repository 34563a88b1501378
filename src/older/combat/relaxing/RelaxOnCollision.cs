using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Knocks over the puppet character that it touches, unless that is a giant.</summary>
public sealed class RelaxOnCollision : BodyCollisionReaction
{
    private const float GiantScale = 3f;

    protected override void React(Body other)
    {
        if (other.GetAllInParents<InteractableObject>() is [.., var outermost]
            && outermost.GetInteractive<ICharacter>()?.RagdollCharacterController is { Transform.WorldScale.X: < GiantScale } character)
        {
            character.LoseBalanceByRagdoll();
        }
    }
}
