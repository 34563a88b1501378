/*
 * Stands six kinds of creature round one stage point with their graphs stopped, then follows them
 * through a taunt, a knock-down and the recovery. The scenario is a single timeline on one game,
 * so each picture and check depends on the seconds run just before it. The ragdolls are collected
 * once, after the taunt, and the later checks speak for that list, which leaves out the Shardling.
 */
namespace Tarnwick.Scenarios.Creatures;

using CodeBase.Gameplay.Entities.Creature.Base;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Ragdolls;
using static Tarnwick.Data.Creatures.CreaturesContent;

/// <summary>All creatures side by side, with their minds switched off.</summary>
public sealed class CreatureGalleryScenario
{
    private static readonly Vector3 Stage = new(0f, 0f, -30f);

    [Scenario("creatures-gallery")]
    public void AllStandFallAndGetUpAgain()
    {
        using var game = PlayedGame.StartIn();
        (ResourceEntity Kind, float X, float Z)[] cast =
            [(Gnasher, 0.6f, 2.6f), (Shardling, -2.8f, 0.2f), (Mossback, 3f, -0.3f), (Kitewing, -1.2f, -0.9f), (Nibbet, 0.2f, -1.9f),
                (Fusebug, 1.4f, -1.7f)];
        InteractableObject[] creatures = [.. cast.Select(member => Pose(member.Kind, Stage + new Vector3(member.X, 0f, member.Z)))];
        game.Run(1f);
        game.Watch(Stage + new Vector3(0f, 1.6f, -5.6f), Stage + Vector3.Up * 1.2f);
        game.Picture("standing");

        creatures.OfType<Creature>().ToList().ForEach(creature => creature.Taunt());
        game.Run(0.6f);
        game.Picture("roaring");

        // The fragile one would not survive it.
        RagdollRig[] ragdolls =
            [.. creatures.Where(creature => creature.ResourceID != Shardling.ID).Select(creature => creature.Require<RagdollRig>())];
        // The push grows with TotalMass, so a heavy ragdoll is not pushed more feebly for its
        // weight than a light one.
        foreach (RagdollRig ragdoll in ragdolls)
            ragdoll.KnockDown(Vector3.Forward * (2f * ragdoll.TotalMass));

        game.Run(1.3f);
        Assert.All(ragdolls, ragdoll => Assert.True(ragdoll.IsDown));
        game.Picture("fallen");

        game.Run(7f);
        game.Picture("risen");
        Assert.All(ragdolls, ragdoll => Assert.False(ragdoll.IsDown, ragdoll.SceneObject.Name));
        // Dividing by the rig's own HipHeight lets one range fit small and large creatures: with a
        // HipHeight of 2, the anchor must be between 1.7 and 2.2 high.
        Assert.All(ragdolls, ragdoll => Assert.InRange(ragdoll.Anchor.Body.Position.Y / ragdoll.HipHeight, 0.85f, 1.1f));

        InteractableObject Pose(ResourceEntity kind, Vector3 spot)
        {
            InteractableObject creature = game.Spawn(kind, spot, yaw: 205f);
            creature.Get<GraphOwner>()?.Stop();
            return creature;
        }
    }
}
