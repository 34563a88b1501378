/*
 * Exports and imports saves as packages, using real files below the game's data folder. No person
 * answers the file picker: tests click its buttons, or Pick reports a file from the downloads
 * folder as dropped. WritePackage makes good and bad packages, Save creates the saves they might
 * collide with, and Snapshot captures the whole saves folder so that a test can prove nothing
 * changed. Later tests cover recovery after a crash and the screenshots.
 */
namespace Tarnwick.Gameplay.Tests;

using System.IO.Compression;
using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

public sealed class SavePackageTests : IDisposable
{
    private const string Ending = FileManagementService.LOCATION_SAVES_FILE_EXTENTION;
    /// <summary>
    /// Its name, "Fort", differs from the file names used in the tests, so it shows whether an
    /// import goes by the record or by the file.
    /// </summary>
    private const string GoodSave = """{ "LocationResourceID": "plane", "SaveName": "Fort" }""";

    private readonly PlayedGame _game = PlayedGame.Start();
    private readonly FileManagementService _files;
    private readonly string _downloads;

    public SavePackageTests()
    {
        _files = _game.Service<FileManagementService>();
        // The picker's folder is static, so the constructor points it at this test's own downloads
        // before each test.
        _downloads = FilePicker.Folder = Directory.CreateDirectory(Path.Combine(_game.DataFolder, "Downloads")).FullName;
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AnExportedSaveComesBackAsAMapUnderThePackagesName()
    {
        _files.ExportLocationSaveFile(Save("Tower"));
        _game.Click("Save");
        _game.RunUntil(() => !FilePicker.IsBusy);
        // Looks only at the top level, where a package left over from the export would lie; the
        // save itself is in a folder further down.
        Assert.Empty(Directory.GetFiles(_files.LOCATIONS_SAVES_FOLDER_ROOT_PATH));
        // Renamed so that the package's name and the name of the save inside it can be told apart.
        File.Move(Path.Combine(_downloads, "Tower.zip"), Path.Combine(_downloads, "Gift.zip"));

        for (int time = 0; time < 2; time++)
        {
            LocationSaveFile map = Pick(_files.ImportMapEditorSaveFileByPicker(), "Gift.zip").Save!;
            // The map keeps "Tower" as its save name, while its folder takes the package's name.
            Assert.Equal(("Tower", "Gift"), (map.SaveName, map.Directory.Name));
        }

        // The second import of the same package must not add another map.
        Assert.Single(_files.GetAllMapEditorSaveFiles("plane"));
    }

    /// <summary>
    /// "Tower" is taken, so an import of that name gets a number, and a difference in case alone
    /// still counts as taken. "Tower (1)" and "Vehicles" are free and stay as they are.
    /// </summary>
    [Theory]
    [InlineData("Tower.zip", "Tower 2")]
    [InlineData("tower.zip", "tower 2")]
    [InlineData("Tower (1).zip", "Tower (1)")]
    [InlineData("Vehicles.zip", "Vehicles")]
    [InlineData("Tower.twsave.png", "Tower 2")]
    public void AnImportNeverReplacesAnotherSaveOrTakesItsName(string file, string listedAs)
    {
        const string Other = """{ "SaveDataType": 2, "LocationResourceID": "plane" }""";

        LocationSaveFile own = Save("Tower");
        string text = File.ReadAllText(own.SaveFile.FullName);
        // The case with a bracket also puts the save in a folder inside the zip, so both layouts
        // are covered.
        string folder = file.Contains('(') ? "Tower/" : "";
        WritePackage(Path.Combine(_downloads, file), file.EndsWith(Ending) ? null : folder + "Tower" + Ending, Other);
        // Importing the same file twice must give the same name twice and not go on to "Tower 3".
        for (int time = 0; time < 2; time++)
            Assert.Equal(listedAs, Pick(_files.ImportLocationSaveFileByPicker(), file).Save!.SaveName);

        // The player's own save plus one import, although the import ran twice.
        Assert.Equal(2, _files.GetLocationSaveFiles("plane").Count);
        Assert.Equal(text, File.ReadAllText(own.SaveFile.FullName));
    }

    [Fact]
    public void ABareSaveFileTakesItsFilesName()
    {
        AtomicFile.WriteText(Path.Combine(_downloads, "Castle" + Ending), GoodSave);
        Assert.Equal("Castle", Pick(_files.ImportLocationSaveFileByPicker(), "Castle" + Ending).Save!.GetLocationSaveData().SaveName);

        // Left waiting on purpose. The second import must fail because the picker is busy, and the
        // first must still be able to end by Cancel.
        Task<SaveImport<LocationSaveFile>> cancelled = _files.ImportLocationSaveFileByPicker();
        Assert.Equal(VehicleSaveImportStatus.Failed, _game.Finish(_files.ImportLocationSaveFileByPicker()).Status);
        _game.Click("Cancel");
        Assert.Equal(VehicleSaveImportStatus.Cancelled, _game.Finish(cancelled).Status);
    }

    /// <summary>
    /// The packages go wrong in turn: no zip at all, no save inside, broken JSON, entry paths that
    /// climb out or start at the root, and location IDs that are empty, climb out or are refused.
    /// </summary>
    [Fact]
    public void BadPackagesAreExplainedAndChangeNothing()
    {
        (string Zip, string? Entry, string Text)[] packages =
        [
            ("Tower.zip", null, "not a zip"),
            ("Tower.zip", "readme.txt", "no save in here"),
            ("Tower.zip", "Tower" + Ending, "{ broken"),
            ("Tower.zip", "../../../SAVES/plane/Tower/Tower" + Ending, GoodSave),
            ("Tower.zip", @"..\Tower" + Ending, GoodSave),
            ("Tower.zip", "/Tower" + Ending, GoodSave),
            ("plane.zip", "Tower" + Ending, """{ "LocationResourceID": "" }"""),
            ("Tower.zip", "Tower" + Ending, """{ "LocationResourceID": ".." }"""),
            ("Tower.zip", "Tower" + Ending, """{ "LocationResourceID": "VEHICLES" }"""),
        ];

        // A save that the bad packages could overwrite, so that any damage would show in the
        // snapshot.
        Save("Tower");
        Dictionary<string, string> before = Snapshot();
        foreach ((string zip, string? entry, string text) in packages)
        {
            WritePackage(Path.Combine(_downloads, zip), entry, text);
            SaveImport<LocationSaveFile> import = Pick(_files.ImportLocationSaveFileByPicker(), zip);
            Assert.True(import is { Status: VehicleSaveImportStatus.Failed, Problem.Length: > 0 }, $"{zip} with {entry}: {text}");
            // Compared after each package, so a change is caught at the package that caused it.
            Assert.Equal(before, Snapshot());
        }
    }

    [Fact]
    public void AFolderThatACrashCaughtBeingReplacedIsPutBack()
    {
        LocationSaveFile save = Save("Tower");
        _files.CreateVehicleSaveFile(new VehicleCraftSaveData("Import truck", [], []));
        Dictionary<string, string> before = Snapshot();

        // Never disposed, and without the new folder: what a crash between the two moves leaves.
        SavePackage.Write(_files.LOCATIONS_SAVES_FOLDER_ROOT_PATH, _ => { }).MoveTo(save.Directory.FullName).Delete();
        // Initialize has to find the moved folder and put it back, with every path and text as
        // before.
        _files.Initialize();

        Assert.Equal(before, Snapshot());
    }

    [Fact]
    public void ScreenshotsHaveTheSizeAskedForAndAFailedOneIsTriedOnce()
    {
        ScreenshotTaker taker = new SceneObject("Screenshots").Add(new ScreenshotTaker { resWidth = 32, resHeight = 18 });
        // A size given in the call takes the place of the component's 32 by 18.
        Assert.Equal(20, taker.TakeScreenshot(heigth: 10, width: 20).Width);

        taker.TakeScreenshot(_downloads, "first");
        taker.TakeScreenshot(_downloads, "second");
        _game.RunFrames();
        // Both requests come before a frame has run. The pattern matches a name ending in "second"
        // but not one ending in "first", so the later request's picture is the one found.
        string picture = Assert.Single(Directory.GetFiles(_downloads, "*d.png"));
        Assert.Equal(18, TextureEncodeUtil.LoadTextureFromPng(picture)!.Height);
        // The save file's name ends in .png but it holds text, so loading must give null and not
        // throw.
        Assert.Null(TextureEncodeUtil.LoadTextureFromPng(Save("Text").SaveFile.FullName));

        // A path below an existing file can never be created, so the write has to fail. Three
        // frames follow, and a single log line shows that it is not tried again in each.
        taker.TakeScreenshot(picture, "below a file");
        _game.RunFrames(3);
        Assert.Equal(1, _game.CountLines("Cannot write the screenshot"));
    }

    private static void WritePackage(string path, string? entry, string text)
    {
        // Without an entry name the text becomes the file itself, which serves both for a bare
        // save file and for a zip that is none.
        if (entry is null)
        {
            AtomicFile.WriteText(path, text);
            return;
        }

        // ZipArchiveMode.Create refuses an existing file, and the tests write to the same path
        // repeatedly. Deleting a missing file does nothing.
        File.Delete(path);
        using ZipArchive archive = ZipFile.Open(path, ZipArchiveMode.Create);
        // Declared after the archive and so disposed before it: the text has to be flushed into
        // the entry before the archive writes its directory and closes.
        using var writer = new StreamWriter(archive.CreateEntry(entry).Open());
        writer.Write(text);
    }

    private LocationSaveFile Save(string name) =>
        _files.CreateLocationSaveFile(new LocationSaveData { LocationResourceID = "plane", SaveName = name });

    /// <summary>
    /// The caller's import has already started when this runs, as arguments are evaluated first, so
    /// the picker is waiting when the file is dropped.
    /// </summary>
    private SaveImport<LocationSaveFile> Pick(Task<SaveImport<LocationSaveFile>> import, string file)
    {
        DroppedFiles.Report(Path.Combine(_downloads, file));
        return _game.Finish(import);
    }

    /// <summary>
    /// Folders are listed too, with an empty text, so an extra or missing empty folder also makes
    /// two snapshots differ.
    /// </summary>
    private Dictionary<string, string> Snapshot() => Directory
        .GetFileSystemEntries(_files.LOCATIONS_SAVES_FOLDER_ROOT_PATH, "*", SearchOption.AllDirectories)
        .ToDictionary(path => path, path => File.Exists(path) ? File.ReadAllText(path) : "");
}
