namespace Tarnwick.Scenarios.Reliability;

/// <summary>The short forms of <c>tools/soak files</c> and <c>tools/soak kills</c>.</summary>
public sealed class FileReliabilityTests
{
    public static TheoryData<int> OneSeedForEachRoute => [.. Enumerable.Range(0, FileRound.RouteCount)];

    [Theory]
    [MemberData(nameof(OneSeedForEachRoute))]
    public void SpoiltFilesAreLoadedOrRefusedWithAMessage(int seed) => new FileRound(seed).Play(mostFiles: 4);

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
