namespace Tarnwick.Scenarios.Reliability;

public sealed class MonkeyTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void RandomPlayInEverySceneBreaksNothing(int seed) =>
        Assert.InRange(Monkey.Play(seed, seconds: 120f).Controls, 20, int.MaxValue);

    [Theory]
    [InlineData("older-plane")]
    [InlineData("older-waves")]
    public void RandomPlayInTheOlderGameBreaksNothing(string scene) =>
        Assert.InRange(Monkey.PlayAt(scene, seed: 3, seconds: 60f).Controls, 3, int.MaxValue);
}
