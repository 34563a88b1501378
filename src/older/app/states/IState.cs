/*
 * Splits leaving a state from entering it, so that GameStateMachine can exit the active state
 * without knowing its payload type.
 */
namespace CodeBase.Infrastructure.States;

public interface IExitableState
{
    void Exit();
}

public interface IState : IExitableState
{
    void Enter();
}

public interface IPayloadedState<in TPayload> : IExitableState
{
    void Enter(TPayload payload);
}
