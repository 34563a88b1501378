/*
 * Runs small behaviour graphs and compares the order in which their tasks start and stop. Play
 * puts a graph on a new owner and runs one frame, so its first tasks have already started when it
 * returns. Each Noting task writes "+name" and "-name" to the shared _calls list, which the tests
 * then read.
 */
namespace Tarnwick.Toolkit.Tests;

using Tarnwick.Toolkit.Graphs;
using static Tarnwick.Toolkit.Graphs.Nodes;

public sealed class GraphTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();
    private readonly List<string> _calls = [];

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void StatesThatEndInsideTheirStartPassInOneUpdateAndAnEventEndsTheLast()
    {
        var slow = new Noting(_calls, "slow");
        GraphOwner owner = Play(_ =>
        {
            var states = new StateGraph();
            // The quick state ends during its own start, so the move to the slow one must happen
            // within the single frame that Play runs.
            states.Add("first", new Noting(_calls, "quick") { EndsAtOnce = true }).Then(states.Add("second", slow));
            return states;
        });
        Assert.Equal(["+quick", "-quick", "+slow"], _calls);

        slow.Finish();
        Assert.Equal("-slow", _calls[^1]);
        _engine.RunFrames(2);
        // Four entries and a stopped owner: with Repeats off, the graph doesn't begin again.
        Assert.Equal((false, 4), (owner.IsPlaying, _calls.Count));
    }

    [Fact]
    public void AnUrgentBranchInterruptsALesserOneAndStoppingEndsEveryTask()
    {
        GraphOwner owner = Play(self =>
        {
            Variable<bool> afraid = self.Blackboard.Variable<bool>("afraid");
            // With the flag unset, grazing runs. Once it is set, the earlier branch takes over,
            // and grazing is stopped before the other two start.
            return ByPriority(
                While(Is(() => afraid.Value), Together(new Noting(_calls, "run"), new Noting(_calls, "cry"))),
                new Noting(_calls, "graze"));
        });
        owner.Blackboard.Variable<bool>("afraid").Value = true;
        _engine.RunFrames(2);
        owner.Stop();
        Assert.Equal(["+graze", "-graze", "+run", "+cry", "-run", "-cry"], _calls);
    }

    [Fact]
    public void ATaskThatStopsItsOwnGraphKeepsTheNextFromStarting()
    {
        // Stop is called from inside the sequence, which must then not go on to its next step.
        Play(self => InOrder(Pause(0.1f), Do(self.Stop), new Noting(_calls, "late")));
        _engine.Run(0.5f);
        Assert.Empty(_calls);
    }

    private GraphOwner Play(Func<GraphOwner, GraphNode> build)
    {
        GraphOwner owner = new SceneObject("owner")
            .Add(new GraphOwner { Graph = new Graph(build) { Repeats = false }, PlaysWhenEnabled = true });
        _engine.RunFrames();
        return owner;
    }

    private sealed class Noting(List<string> calls, string name) : GraphAction
    {
        public bool EndsAtOnce { get; init; }

        public void Finish() => End();

        protected override void WhenStarted()
        {
            // Noted before End, which leads to WhenStopped within the same call; otherwise "-"
            // would precede "+".
            calls.Add($"+{name}");
            if (EndsAtOnce)
                End();
        }

        protected override void WhenStopped() => calls.Add($"-{name}");
    }
}
