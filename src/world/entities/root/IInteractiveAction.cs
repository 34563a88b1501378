/// <summary>Whether an action is offered.</summary>
public enum ActionState { Allowed, Blocked, Hidden }

/// <summary>Something that an entity can be told to do, by a button with its name.</summary>
public interface IInteractiveAction : IInitialble, IDisposable
{
    ActionState CurrentState { get; }

    string ActionName { get; }

    void DoAction();
}
