/*
 * Loads scenes and assets by address, and checks injection, the lifetime of services and the
 * preferences file. Addresses are registered with factories, and Finish drives the engine until a
 * load's task is done. In the scene, ServiceInstaller binds the Service that each User receives
 * through Construct. The preferences tests restart the engine on one folder or rewrite the file
 * between calls.
 */
namespace Tarnwick.Engine.Tests;

using Tarnwick.Engine.Injection;

public sealed class SceneLoadingTests
{
    [Fact]
    public void ASceneArrivesLaterInjectedAndReplacesTheOldOneWithItsServices()
    {
        using var engine = TestEngine.Start();
        Assets.ByAddress.Register("room", () => new SceneAsset(() =>
        {
            // The users come before the installer and one is inactive, yet both must receive the
            // same service.
            new SceneObject("user").Add<User>().SceneObject.AddChild("hidden").Add<User>().SceneObject.SetActive(false);
            new SceneObject("installer").Add<ServiceInstaller>();
        }));
        var lasting = new SceneObject("lasting") { OutlivesScenes = true };
        (Clock.Scale, Clock.Step) = (0.001f, 0.00002f);

        Task loading = SceneDirector.LoadAsync("room");
        Assert.False(loading.IsCompleted);
        engine.Finish(loading);
        List<User> users = Scene.FindAll<User>(includeInactive: true);
        Service service = SceneDirector.SceneContainer.Resolve<Service>();
        Assert.Equal([service, service], users.Select(user => user.Service));
        // Construct has to run before WhenCreated, so that a component can use its services from
        // its first hook.
        Assert.True(users[0].WasInjectedWhenCreated);
        // The load resets the slowed clock to scale 1 and a step of 0.02.
        Assert.Equal((1f, 0.02f), (Clock.Scale, MathF.Round(Clock.Step, 5)));

        engine.Finish(SceneDirector.LoadAsync("room"));
        // Loading the same address again destroys the old objects and disposes their service,
        // while an object marked OutlivesScenes stays.
        Assert.Equal((false, true, true), (users[0].IsAlive(), service.IsDisposed, lasting.IsAlive()));
        Assert.Throws<KeyNotFoundException>(() => engine.Finish(SceneDirector.LoadAsync("nowhere")));
        // A load that fails must leave the current scene in place.
        Assert.NotNull(Scene.Find<User>());
    }

    [Fact]
    public void OnlyTheFirstLoadOfAnAssetTakesAFrameAndThatOfATemplateNever()
    {
        using var engine = TestEngine.Start();
        Assets.ByAddress.Register("template", () => new SceneObject("template"));
        Assets.ByAddress.Register("text", () => "text");
        // A template is ready at once, without a frame having run.
        Assert.True(Assets.ByAddress.LoadAsync<SceneObject>("template").IsCompletedSuccessfully);

        Task<string> first = Assets.ByAddress.LoadAsync<string>("text");
        Assert.False(first.IsCompleted);
        engine.Finish(first);
        // The second load is answered from the first one's result and needs no frame.
        Assert.True(Assets.ByAddress.LoadAsync<string>("text").IsCompletedSuccessfully);
    }

    [Fact]
    public void ACopyThatCannotBeInjectedLeavesNothingBehind()
    {
        using var engine = TestEngine.Start();
        SceneObject template = Template.Build(() => new SceneObject("user").Add<User>().SceneObject);

        // The empty container has no Service for the User, so the half-made copy has to be removed
        // before the exception gets out.
        Assert.Contains("is not bound", Assert.Throws<InvalidOperationException>(() => new Container().Instantiate(template)).Message);
        Assert.Empty(Scene.Roots);
    }

    [Fact]
    public void PreferencesSurviveARestartAndACorruptFileMeansDefaults()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory();
        // No flush is called here, so ending the engine has to save the value.
        using (TestEngine.Start(folder.FullName))
            Preferences.SetFloat("volume", 0.3f);
        // Asking for an int where a float is stored gives the default, 7.
        using (TestEngine.Start(folder.FullName))
            Assert.Equal((0.3f, 7), (Preferences.GetFloat("volume"), Preferences.GetInt("volume", 7)));

        // The text breaks off in the middle of the JSON. Starting must still work, with one log
        // line and no values.
        File.WriteAllText(Path.Combine(folder.FullName, Preferences.FileName), "{\"volume\": [");
        using (var engine = TestEngine.Start(folder.FullName))
            Assert.Equal((false, 1), (Preferences.Has("volume"), engine.CountLines("defaults apply")));
        folder.Delete(recursive: true);
    }

    [Fact]
    public void AFlushKeepsWhatAnotherCopyOfTheGameWroteMeanwhile()
    {
        using var engine = TestEngine.Start();
        string path = Path.Combine(engine.DataFolder, Preferences.FileName);
        Preferences.SetInt("dropped", 1);
        Preferences.SetInt("theirs", 1);
        Preferences.Flush();
        // Stands for another process writing after the first flush, with a different value for
        // "theirs" and a new key.
        File.WriteAllText(path, """{"dropped":{"Int":1},"theirs":{"Int":2},"ours":{"Int":3}}""");

        Preferences.SetInt("ours", 4);
        Preferences.Remove("dropped");
        // The flush applies just the keys changed since the last one: "ours" becomes 4 and
        // "dropped" goes, while the untouched "theirs" keeps the file's 2, not the 1 held in
        // memory.
        Preferences.Flush();
        // Reading the file again makes the assertion test what is on disk.
        Preferences.Load(path);

        Assert.Equal((false, 2, 4), (Preferences.Has("dropped"), Preferences.GetInt("theirs"), Preferences.GetInt("ours")));
    }

    private sealed class Service : IDisposable
    {
        public bool IsDisposed { get; private set; }

        public void Dispose() => IsDisposed = true;
    }

    private sealed class ServiceInstaller : Installer
    {
        protected override void InstallBindings() => Container.Bind<Service>();
    }

    private sealed class User : Component
    {
        public Service? Service { get; private set; }

        public bool WasInjectedWhenCreated { get; private set; }

        protected override void WhenCreated() => WasInjectedWhenCreated = Service is not null;

        /// <summary>
        /// Called by the injection although it is private. IComparable is not bound, so it must
        /// arrive as its default, null; anything else would leave Service unset and fail the tests.
        /// </summary>
        private void Construct(Service service, IComparable? optional = null) => Service = optional is null ? service : null;
    }
}
