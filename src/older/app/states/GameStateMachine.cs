/*
 * Keeps one state active at a time. Both Enter methods go through ChangeState, which looks up the
 * next state, exits the active one and makes the next one active; only then is that state entered.
 */
namespace CodeBase.Infrastructure.States;

/// <summary>A state machine that finds its states by their classes. Start-up runs on a behaviour graph instead.</summary>
public sealed class GameStateMachine(params IExitableState[] states)
{
    /// <summary>
    /// Keyed by the concrete class, so two states of one class throw here, and a lookup by
    /// interface or base class fails.
    /// </summary>
    private readonly Dictionary<Type, IExitableState> _states = states.ToDictionary(state => state.GetType());
    private IExitableState? _activeState;

    public void Enter<TState>() where TState : class, IState => ChangeState<TState>().Enter();

    public void Enter<TState, TPayload>(TPayload payload) where TState : class, IPayloadedState<TPayload> =>
        ChangeState<TState>().Enter(payload);

    private TState ChangeState<TState>() where TState : class, IExitableState
    {
        // Looked up before the exit, so an unregistered state throws while the active one is still
        // in force.
        TState next = GetState<TState>();
        _activeState?.Exit();
        _activeState = next;
        return next;
    }

    private TState GetState<TState>() where TState : class, IExitableState => (TState)_states[typeof(TState)];
}
