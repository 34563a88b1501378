/*
 * Checks the order of component hooks, and how destruction, exceptions, routines, waits and
 * messages behave. Recorders note each hook in the static Calls list, which TakeCalls joins and
 * empties, so an assertion sees what happened since the last take. The constructor clears the
 * list, because it outlives a single test, and makes a frame as long as a physics step, so that
 * the expected order holds one step per frame.
 */
namespace Tarnwick.Engine.Tests;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

public sealed class LifecycleTests : IDisposable
{
    private static readonly List<string> Calls = [];

    private readonly TestEngine _engine = TestEngine.Start();

    public LifecycleTests()
    {
        Calls.Clear();
        _engine.FrameLength = Clock.Step;
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void ATreeIsCreatedWholeThenEnabledThenStartedAndRunsInOrder()
    {
        SceneObject template = Template.Build(() =>
        {
            var root = new SceneObject("a");
            root.Add<Recorder>();
            root.AddChild("b").Add<Recorder>();
            root.AddChild("early").Add<EarlyRecorder>();
            return root;
        });
        // Building a template runs no hooks, and its components cannot be found in the scene.
        Assert.Empty(Calls);
        Assert.Null(Scene.Find<Recorder>(includeInactive: true));

        template.Instantiate().Name = "a";
        // Run order -1 puts "early" first although it is the last child. The others are all
        // created before one of them is enabled. The hooks ran inside Instantiate, so they still
        // saw the name "a(Clone)".
        Assert.Equal("early created, early enabled, a(Clone) created, b created, a(Clone) enabled, b enabled", TakeCalls());

        _engine.RunFrames();
        // Each phase finishes for all three objects before the next begins, with the same order
        // inside every phase.
        Assert.Equal(
            "early started, a started, b started, early step, a step, b step, early frame, a frame, b frame, early after, a after, b after",
            TakeCalls());
    }

    [Fact]
    public void DestroyWaitsForTheFramesEndAndThenReadsAsAbsentBehindAnInterface()
    {
        var thing = new SceneObject("a");
        // Seen through an interface the variable stays a non-null reference after destruction, so
        // IsAlive has to give the answer.
        IComparable recorder = thing.AddChild("b").Add<Recorder>();
        thing.Destroy();
        // A second Destroy in the same frame must not run the closing hooks twice.
        thing.Destroy();
        Assert.True(recorder.IsAlive());

        _engine.RunFrames();
        Assert.EndsWith("b after, b disabled, b destroyed", TakeCalls());
        Assert.False(recorder.IsAlive());
        Assert.Empty(Scene.Roots);
    }

    [Fact]
    public void AHookThatThrowsIsLoggedAndTheOthersRun()
    {
        _engine.ExpectError("broken on purpose");
        new SceneObject("bad").Add<Thrower>();
        // The good object comes after the bad one, so its frame hook shows that the exception did
        // not stop the round.
        new SceneObject("good").Add<Recorder>();
        _engine.RunFrames();
        Assert.Contains("good frame", TakeCalls());
    }

    [Fact]
    public void ARoutineOutlivesDisablingButNotDeactivating()
    {
        Recorder owner = new SceneObject("a").Add<Recorder>();
        int laps = 0;
        Routine? routine = owner.StartRoutine(Count());
        // StartRoutine runs the body up to its first wait at once, before a frame has passed.
        Assert.Equal(1, laps);

        owner.IsEnabled = false;
        // Three waits of 0.1 seconds add three laps although the component is disabled.
        _engine.Run(0.3f);
        Assert.Equal(4, laps);

        // Deactivating ends the routine for good; activating the object again does not resume it.
        owner.SceneObject.SetActive(false);
        owner.SceneObject.SetActive(true);
        _engine.Run(0.3f);
        Assert.Equal((4, false), (laps, routine!.IsRunning));
        // A routine that finishes without waiting leaves nothing to hand back, so the result is
        // null.
        Assert.Null(owner.StartRoutine(Enumerable.Empty<Wait>().GetEnumerator()));

        IEnumerator<Wait> Count()
        {
            for (laps = 1; ; laps++)
                yield return Wait.Seconds(0.1f);
        }
    }

    [Fact]
    public void WhatOnlyARunningObjectCanDoWorksFromAnyEnabledHookAndIsAnErrorWhileItIsOff()
    {
        var thing = new SceneObject("thing");
        thing.SetActive(false);
        Starter starter = thing.Add<Starter>();
        SoundSource sound = thing.Add(new SoundSource { Clip = new SoundClip("Silence", 1f, () => new float[Mixer.SampleRate]) });
        ParticleEmitter emitter = thing.Add(new ParticleEmitter { PlaysWhenEnabled = false });
        thing.Add<Body>();

        _engine.ExpectError("was dropped");
        starter.Start();
        // One line for each call in Starter.Start: the routine, the sound, the emitter and the
        // force.
        Assert.Equal(4, _engine.CountLines("was dropped"));

        // Activation calls Starter.Start again through WhenEnabled. Starter was added before the
        // components it uses, yet nothing more may be dropped.
        thing.SetActive(true);
        Assert.True(sound.IsPlaying && emitter.IsEmitting);
        Assert.Equal(4, _engine.CountLines("was dropped"));
    }

    [Fact]
    public void APauseStretchesGameWaitsOnlyAndKeepsTheRateOfSteps()
    {
        _engine.FrameLength = 1f / 60f;
        _engine.RunFrames();
        (Clock.Scale, Clock.Step) = (0.001f, 0.00002f);
        Task scaled = Await(Wait.Seconds(0.5f)), real = Await(Wait.RealSeconds(0.5f));

        // One real second is 0.001 game seconds, which at 0.00002 a step still makes 50 steps. The
        // scaled wait would need 500 real seconds.
        _engine.Run(1f);
        Assert.Equal((false, true), (scaled.IsCompleted, real.IsCompleted));
        Assert.InRange(Clock.StepCount, 50, 51);

        static async Task Await(Wait wait) => await wait;
    }

    [Fact]
    public void AFailureThatNobodyAwaitsIsLogged()
    {
        _engine.ExpectError("late failure");
        // Fail waits a frame before it throws, so its task is still running when Unawaited takes
        // it over.
        Fail().Unawaited();
        _engine.RunFrames(2);

        static async Task Fail()
        {
            await Wait.NextFrame;
            throw new InvalidOperationException("late failure");
        }
    }

    [Fact]
    public void MessagesReachPrivateHandlersOfActiveObjects()
    {
        var root = new SceneObject("a");
        root.AddChild("b").Add<Recorder>();
        root.AddChild("hidden").Add<Recorder>().SceneObject.SetActive(false);
        // Drops the notes from creating and enabling, so that what remains comes from the message.
        TakeCalls();
        // Note is private and is found by its name. The inactive child must not receive it.
        root.SendDown("Note", "hello");
        Assert.Equal("b hello", TakeCalls());
    }

    private static string TakeCalls()
    {
        string calls = string.Join(", ", Calls);
        Calls.Clear();
        return calls;
    }

    private class Recorder : Component, IComparable
    {
        public int CompareTo(object? other) => 0;

        protected override void WhenCreated() => Note("created");

        protected override void WhenEnabled() => Note("enabled");

        protected override void WhenStarted() => Note("started");

        protected override void EachPhysicsStep() => Note("step");

        protected override void EachFrame() => Note("frame");

        protected override void AfterUpdates() => Note("after");

        protected override void WhenDisabled() => Note("disabled");

        protected override void WhenDestroyed() => Note("destroyed");

        private void Note(string what) => Calls.Add($"{SceneObject.Name} {what}");
    }

    /// <summary>
    /// Inherits all of Recorder's notes and differs just in running before components of the
    /// default order.
    /// </summary>
    [RunOrder(-1)]
    private sealed class EarlyRecorder : Recorder;

    private sealed class Thrower : Component
    {
        protected override void EachFrame() => throw new InvalidOperationException("broken on purpose");
    }

    private sealed class Starter : Component
    {
        public void Start()
        {
            StartRoutine(Enumerable.Empty<Wait>().GetEnumerator());
            Require<SoundSource>().Play();
            Require<ParticleEmitter>().Play();
            Require<Body>().AddForce(Vector3.Up);
        }

        protected override void WhenEnabled() => Start();
    }
}
