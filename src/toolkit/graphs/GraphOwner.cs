namespace Tarnwick.Toolkit.Graphs;

/// <summary>Runs a behaviour graph for its object, one update a frame.</summary>
public sealed class GraphOwner : Component
{
    [Authored] private Graph? _graph;

    private GraphNode? _root;
    private bool _isUpdating;
    private bool _mustStop;

    /// <summary>Giving a running owner another graph starts that one.</summary>
    public Graph? Graph
    {
        get => _graph;
        set
        {
            bool wasPlaying = IsPlaying;
            Stop();
            (_graph, _root) = (value, null);
            if (wasPlaying)
                Play();
        }
    }

    public bool PlaysWhenEnabled { get; set; }

    public Blackboard Blackboard { get; } = new();

    public bool IsPlaying { get; private set; }

    /// <summary>
    /// Starts the graph from its beginning, unless it is playing. On a started owner its first update runs inside this call.
    /// </summary>
    public void Play()
    {
        if (IsPlaying || _graph is null)
            return;

        _root ??= _graph.BuildFor(this);
        IsPlaying = true;
        if (HasBegun)
            Update();
    }

    /// <summary>Interrupts whatever runs. Called from one of the graph's own tasks, it takes effect when that update is over.</summary>
    public void Stop()
    {
        IsPlaying = false;
        if (_isUpdating)
            _mustStop = true;
        else
            _root?.Interrupt();
    }

    private bool HasBegun { get => field && IsRunning; set; }

    protected override void WhenEnabled()
    {
        if (PlaysWhenEnabled)
            Play();
    }

    protected override void WhenStarted() => HasBegun = true;

    protected override void EachFrame() => Update();

    protected override void WhenDisabled() => Stop();

    private void Update()
    {
        if (!IsPlaying || _isUpdating || _root is not { } root)
            return;

        _isUpdating = true;
        try
        {
            if (root.Update(this) != Outcome.Running && _graph is { Repeats: false })
                IsPlaying = false;
        }
        finally
        {
            _isUpdating = false;
            if (_mustStop)
                root.Interrupt();
            _mustStop = false;
        }
    }
}
