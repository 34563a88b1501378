namespace Tarnwick.Scenarios.Reliability;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.UI;

/// <summary>One way by which a player brings a file into the running game.</summary>
internal abstract class FileRoute : IDisposable
{
    // The game reports these refusals at error level; any other error is a fault.
    private static readonly string[] Refusals = ["Unknown primitive type: ", "Failed to load custom character save from"];

    private readonly Yard _yard = new();
    private FrameMeter _meter = null!;

    /// <summary>How many files one round feeds: fewer where each costs a scene change.</summary>
    public virtual int FilesPerRound => 50;

    /// <summary>Since the file in hand was written.</summary>
    public FrameCost WorstFrame => _meter.Worst;

    protected PlayedGame Game { get; private set; } = null!;

    protected Mutator Mutator { get; private set; } = null!;

    protected FileManagementService Files => Game.Service<FileManagementService>();

    /// <summary>Of the file in hand, within its round.</summary>
    protected int Number { get; private set; }

    public string TakeNotes() => Mutator?.TakeNotes() ?? "";

    public void Begin(int seed, bool bloats)
    {
        Restart();
        Mutator = new Mutator(new Random(seed), [.. Game.Service<StaticDataService>().AllIds.Order()]) { Bloats = bloats };
        Prepare();
    }

    /// <returns>Whether the game took the file. If it did not, it has said so.</returns>
    public bool FeedNext()
    {
        Number++;
        bool wasTaken = Feed();
        _meter.Lap();
        AssertWorldIsFinite();
        _yard.AssertNothingEscaped();
        return wasTaken;
    }

    public void Dispose()
    {
        using (_yard)
            Game?.Dispose();
    }

    protected void Put(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, bytes);
        _meter.Reset();
    }

    protected abstract void Prepare();

    protected abstract bool Feed();

    protected void Restart(Action? whileClosed = null)
    {
        Game?.Dispose();
        whileClosed?.Invoke();
        Game = PlayedGame.Launch(dataFolder: _yard.DataFolder, prepare: PlayedGame.MarkIntroductionsDone);
        Game.ToleratesError = error => Refusals.Any(error.StartsWith);
        Assets.ByPath.Unregister(Data.Sandbox.Furnishings.PathOf("Plane"));
        Game.WaitFor("PLAY", seconds: 30f);
        _meter = new SceneObject(nameof(FrameMeter)) { OutlivesScenes = true }.Add<FrameMeter>();
    }

    protected void Enter(SceneTag tag) => Game.Enter(Game.Service<StaticDataService>().GetSceneByTag(tag)!);

    /// <summary>Loading the bare location is no file's cost.</summary>
    protected void EnterPlane()
    {
        FrameCost before = _meter.Worst;
        Game.Enter(SoundFiles.Plane(Game));
        Game.WaitForPlayer();
        Game.WaitUntilPlayable();
        _meter.Reset(before);
    }

    /// <summary>Answers the open file picker.</summary>
    protected void Pick(string name, byte[] bytes)
    {
        FilePickerWindow picker = Scene.Find<FilePickerWindow>()!;
        string path = Path.Combine(Game.DataFolder, "Downloads", name);
        Put(path, bytes);
        picker.GoTo(path);
        Game.RunFrames(3);
        File.Delete(path);
    }

    /// <summary>Reads and closes whatever the game has to say, and answers whether there was anything.</summary>
    protected bool WasTold()
    {
        Game.RunFrames(2);
        List<UIMessageWindow> messages = Scene.FindAll<UIMessageWindow>();
        foreach (UIMessageWindow message in messages)
        {
            Assert.InRange(message._text.Text.Length, 10, 400);
            Game.Click("OK");
            Game.RunFrames(2);
        }

        return messages.Count > 0;
    }

    /// <summary>Lets the physics work on what was loaded.</summary>
    protected void Simulate()
    {
        Game.RunFrames(10);
        AssertWorldIsFinite();
    }

    private static void AssertWorldIsFinite()
    {
        foreach (Body body in Scene.FindAll<Body>())
        {
            if (!(body.Position + body.Velocity + body.AngularVelocity).AllFinite)
                Assert.Fail($"The body of {body.SceneObject.Name} is not finite.");
        }

        foreach (MeshVisual visual in Scene.FindAll<MeshVisual>())
        {
            if (!(visual.Transform.Position + visual.Transform.Forward + (visual.Mesh?.Bounds.Size ?? default)).AllFinite)
                Assert.Fail($"The model of {visual.SceneObject.Name} is not finite.");
        }

        Assert.True(Camera.Main?.Transform.Forward.AllFinite != false, "The view is not finite.");
    }
}
