/*
 * Drives the FilePicker through its window and through dropped files, and checks both what it
 * answers and what it leaves on disk. The picker's folder is static state, so the constructor
 * points it at a new folder inside the engine's data folder before each test. Answers are
 * collected in a list, which shows a missing answer as well as a doubled one.
 */
namespace Tarnwick.Toolkit.Tests.UI;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

public sealed class FilePickerTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();
    private readonly List<string> _answers = [];
    private readonly string _folder;

    public FilePickerTests() => FilePicker.Folder = _folder = Directory.CreateDirectory(Path.Combine(_engine.DataFolder, "files")).FullName;

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void EveryWayOfGivingUpAnswersOnceWithAnEmptyPath()
    {
        Action[] ways =
        [
            () => _engine.Click("Cancel"),
            () => _engine.Press(Key.Escape),
            () => UiSearch.Find("Cancel")!.Transform.Root.SceneObject.Destroy(),
        ];

        foreach (Action giveUp in ways)
        {
            FilePicker.Pick("Import", [], _answers.Add);
            Assert.True(FilePicker.IsBusy);
            giveUp();
            _engine.RunFrames(2);
            Assert.False(FilePicker.IsBusy);
        }

        Assert.Equal(["", "", ""], _answers);
    }

    /// <summary>
    /// The kinds are compared without regard to case, since .zip has to accept map.ZIP. Neither the
    /// wrong file nor the missing folder may close the picker, or the last drop would find nobody
    /// waiting.
    /// </summary>
    [Fact]
    public void ADroppedFileIsTakenOnlyIfItIsOfTheRightKind()
    {
        (string wrong, string right) = (Write("notes.txt", ""), Write("map.ZIP", ""));
        FilePicker.Pick("Import", [".zip"], _answers.Add);

        DroppedFiles.Report(wrong);
        _engine.RunFrames();
        DroppedFiles.Report(Path.Combine(_folder, "missing"));
        // Waits for the message instead of counting frames.
        _engine.WaitFor("That folder cannot be opened.");
        // Dropped together, the unsuitable file is passed over and the suitable one taken.
        DroppedFiles.Report(wrong, right);
        _engine.RunFrames();

        Assert.Equal([right], _answers);
    }

    [Fact]
    public void AnExportStaysInItsFolderAndAsksBeforeReplacing()
    {
        (string source, string existing) = (Write("source.zip", "new"), Write("old.zip", "old"));
        FilePicker.Export(source, done => _answers.Add($"{done}"));

        SaveAs("../escaped");
        // From the picker's folder, ../escaped would land in the data folder one level up, so that
        // is where to look.
        Assert.False(File.Exists(Path.Combine(_engine.DataFolder, "escaped.zip")));

        // The picker adds the extension, so this name meets the existing old.zip and brings up the
        // question.
        SaveAs("old");
        _engine.Click("Keep it");
        Assert.Equal("old", File.ReadAllText(existing));

        // Keep it only closes the question. The name is still in the field, so Save asks again
        // without typing.
        _engine.Click("Save");
        _engine.Click("Replace");
        Assert.Equal("new", File.ReadAllText(existing));
        Assert.Equal(["True"], _answers);
    }

    /// <summary>
    /// The source does not exist, so the copy must fail. The window stays open with the message,
    /// and the answer comes only with Cancel, as False.
    /// </summary>
    [Fact]
    public void AnExportThatFailsSaysSoAndIsNotReportedAsDone()
    {
        FilePicker.Export(Path.Combine(_folder, "gone.zip"), done => _answers.Add($"{done}"));

        _engine.Click("Save");
        Assert.Contains(UiSearch.VisibleTexts(), text => text.StartsWith("The file could not be written", StringComparison.Ordinal));

        _engine.Click("Cancel");
        Assert.Equal(["False"], _answers);
    }

    private void SaveAs(string name)
    {
        _engine.TypeInto("File name", name);
        _engine.Click("Save");
    }

    private string Write(string name, string text)
    {
        string path = Path.Combine(_folder, name);
        File.WriteAllText(path, text);
        return path;
    }
}
