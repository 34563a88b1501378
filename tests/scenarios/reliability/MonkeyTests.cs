/*
 * Lets the Monkey tour the scenes with two neighbouring seeds and play two older scenes with one,
 * and also fails when it clicked too few different controls to have tested much.
 */
namespace Tarnwick.Scenarios.Reliability;

public sealed class MonkeyTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void RandomPlayInEverySceneBreaksNothing(int round) =>
        Assert.InRange(Monkey.Play(Seed.Shared + round, seconds: 120f).Controls, 20, int.MaxValue);

    [Theory]
    [InlineData("older-plane")]
    [InlineData("older-waves")]
    public void RandomPlayInTheOlderGameBreaksNothing(string scene) =>
        Assert.InRange(Monkey.PlayAt(scene, Seed.Shared, seconds: 60f).Controls, 3, int.MaxValue);
}
