/*
 * Nests the data folder four levels below a temporary root, so that a name which climbs out of it
 * leaves a trace that AssertNothingEscaped can find before Dispose deletes the tree.
 */
namespace Tarnwick.Scenarios.Reliability;

/// <summary>A data folder with empty folders around it, in which anything that the game writes outside it shows.</summary>
internal sealed class Yard : IDisposable
{
    private static readonly string Outside = Path.Combine(Path.GetTempPath(), "tarnwick-escaped");

    private readonly DirectoryInfo _root = Directory.CreateTempSubdirectory("tarnwick-yard-");

    public Yard() => DataFolder = _root.CreateSubdirectory("a/b/c/data").FullName;

    public static string[] EscapingNames { get; } =
        ["../escaped", "../../escaped", "../../../escaped", "x/../../../../../escaped", @"..\..\..\escaped", @"C:\escaped", Outside];

    public string DataFolder { get; }

    public void AssertNothingEscaped()
    {
        // Climbs from "data" to "a"; each parent, up to the root, may hold only the folder just
        // left.
        for (var folder = new DirectoryInfo(DataFolder); folder.FullName != _root.FullName; folder = folder.Parent!)
            Assert.Equal([folder.FullName], Directory.GetFileSystemEntries(folder.Parent!.FullName));
        Assert.False(Path.Exists(Outside));
    }

    public void Dispose() => _root.Delete(recursive: true);
}
