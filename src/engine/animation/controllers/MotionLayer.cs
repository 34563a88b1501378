/*
 * Holds the states of one layer by name and refuses, while being built, any exit whose target is
 * not among them. RunningLayer counts on this when it looks up an exit's target without a null
 * check.
 */
namespace Tarnwick.Engine.Animation;

/// <summary>One state machine of a controller. It starts in its first state.</summary>
public sealed class MotionLayer
{
    private readonly Dictionary<MotionId, MotionState> _byName = [];

    public MotionLayer(params MotionState[] states)
    {
        ArgumentOutOfRangeException.ThrowIfZero(states.Length);
        States = states;
        // Add throws on a repeated name. Names compare by hash alone, so two that hash alike count
        // as repeated.
        foreach (MotionState state in states)
            _byName.Add(state.Name, state);

        // Runs only after all names are in, since an exit may lead to a state listed later.
        foreach (StateExit exit in states.SelectMany(state => state.Exits))
            CheckTarget(exit);
    }

    public IReadOnlyList<MotionState> States { get; }

    public BoneMask? Mask { get; init; }

    public float Weight { get; init; } = 1f;

    /// <summary>Exits that every state has, tried before its own.</summary>
    public StateExit[] SharedExits
    {
        get;
        init
        {
            Array.ForEach(value, CheckTarget);
            field = value;
        }
    } = [];

    public MotionState? Find(MotionId name) => _byName.GetValueOrDefault(name);

    private void CheckTarget(StateExit exit)
    {
        if (!_byName.ContainsKey(exit.Target))
            throw new ArgumentException($"An exit leads to \"{exit.Target}\", which is not a state of this layer.");
    }
}
