using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>What the blows that scatter everything around them need to know of puppet characters.</summary>
internal static class PuppetBlows
{
    /// <summary>A body scaled up this far stands firm.</summary>
    public const float GiantScale = 2f;

    /// <summary>A puppet character is thrown as a whole, by its hips, whichever of its bodies was reached.</summary>
    public static Body BodyToThrow(Body struck) =>
        struck.Get<Muscle>() is not { IsSevered: true } && struck.GetInParents<IPuppetCharacter>() is { } character
            ? character.Puppet.Hips.Body
            : struck;

    /// <summary>Answers whether the body is the muscle of a puppet that has now been felled.</summary>
    public static bool TryFell(Body body)
    {
        if (body.Get<Muscle>() is not { IsSevered: false } muscle || muscle.Transform.WorldScale.X >= GiantScale)
            return false;

        muscle.Puppet.Balance?.Unpin();
        muscle.GetInParents<IPuppetCharacter>()?.LoseBalanceByRagdoll();
        return true;
    }
}
