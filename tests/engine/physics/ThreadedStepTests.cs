/*
 * Runs chains and fast shells on an engine started with Seed.None. Chain builds a hanging row of
 * hinged balls and returns the hinges from the top down. Outcomes are checked against limits and
 * not exact values.
 */
namespace Tarnwick.Engine.Tests.Physics;

using Tarnwick.Engine.Physics;

/// <summary>The game as it is played has no seed, and shares each step among threads, which no other test does.</summary>
public sealed class ThreadedStepTests() : PhysicsFixture(Seed.None)
{
    [Theory]
    [InlineData(24, 5)]
    [InlineData(2, 60)]
    public void ChainsSwingWithoutOpeningAndOnlyAnOverloadedJointBreaks(int chainCount, int linkCount)
    {
        var chains = Enumerable.Range(0, chainCount).Select(index => Chain(Vector3.Forward * (index * 5f), linkCount)).ToList();
        // This hinge carries the two lowest links, about 2 * 9.81 N, but may bear only half of
        // that. When it breaks, both links fall and the hinge between them stays whole.
        Hinge weak = chains[1][linkCount - 2];
        weak.BreakForce = Gravity;
        chains.ForEach(chain => chain[^1].Body!.Velocity = Vector3.Right * 3f);
        Engine.Run(2f);

        var joints = chains.SelectMany(chain => chain).ToList();
        Assert.Same(weak, Assert.Single(joints, joint => !joint.IsAlive()));
        Assert.All(joints.Where(joint => joint.IsAlive()), joint => Assert.InRange(joint.Gap, 0f, 0.01f));
        // The top hinge carries the whole chain. Half of the weight is allowed either way because
        // the chain is swinging.
        Assert.Equal(linkCount * Gravity, chains[0][0].Force.Y, linkCount * Gravity / 2f);
    }

    [Fact]
    public void NoneOfManyShellsPassesThroughAWall()
    {
        PhysicsWorld.Gravity = Vector3.Zero;
        Block(Vector3.Right * 25f, new Vector3(0.1f, 10f, 400f));
        var shells = Enumerable.Range(0, 100).Select(index => Ball(Vector3.Forward * index, radius: 0.1f)).ToList();
        shells.ForEach(shell => shell.Velocity = Vector3.Right * 500f);
        Engine.Run(0.3f);

        Assert.All(shells, shell => Assert.InRange(shell.Position.X, 20f, 25f));
    }

    /// <summary>
    /// Links are 1 m apart and each anchor is halfway to the link above. The first link has none
    /// above it, so it hangs from a fixed point. The forward axis lets the chain swing along X, the
    /// direction in which the test pushes it.
    /// </summary>
    private static List<Hinge> Chain(Vector3 top, int linkCount)
    {
        List<Hinge> hinges = [];
        for (int index = 0; index < linkCount; index++)
        {
            Body link = Ball(top + Vector3.Down * index, radius: 0.3f);
            Body? above = hinges.LastOrDefault()?.Body;
            hinges.Add(link.SceneObject.Add(new Hinge { ConnectedBody = above, Anchor = Vector3.Up / 2f, Axis = Vector3.Forward }));
        }

        return hinges;
    }
}
