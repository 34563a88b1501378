namespace Tarnwick.Scenarios.Reliability;

/// <summary>The short forms of <c>tools/soak files</c> and <c>tools/soak kills</c>.</summary>
public sealed class FileReliabilityTests
{
    public static TheoryData<int> OneSeedForEachRoute => [.. Enumerable.Range(0, FileRound.RouteCount)];

    [Theory]
    [MemberData(nameof(OneSeedForEachRoute))]
    public void SpoiltFilesAreLoadedOrRefusedWithAMessage(int seed) => new FileRound(seed).Play(mostFiles: 4);

    /// <summary>Costly files, in archives of a map, a craft and a stickman, and as faces.</summary>
    [Theory]
    [InlineData(16)]
    [InlineData(19)]
    [InlineData(22)]
    [InlineData(23)]
    public void BloatedFilesTakeLittleMemory(int seed) =>
        new FileRound(seed).Play(mostFiles: 6, file => Assert.InRange(file.WorstFrame.Bytes, 0, FrameCost.Limit.Bytes));

    /// <summary>The last of these files has a part that is welded on from 500 m away.</summary>
    [Fact]
    public void AFarFlungCraftPartDoesNotBlowUpTheJoints() => new FileRound(189).Play(mostFiles: 21);

    [Fact]
    public void AKillWhileSavingLeavesEverySaveOldOrNew()
    {
        using var killed = new KilledSaver(seed: 1);
        killed.AssertSavesAreWhole();
    }
}
