/// <summary>The base of the actions that an entity offers by name. No action asks its own state before it acts.</summary>
public abstract class NamedAction : IInteractiveAction
{
    public ActionState CurrentState { get; set; }

    public abstract string ActionName { get; }

    public abstract void DoAction();

    public virtual void Init()
    {
    }

    public virtual void Dispose()
    {
    }
}
