/*
 * Connects receivers to the actions of one map. Routes are recorded first, because Add subscribes
 * a receiver only to those known at that moment; Remove and Set undo the subscriptions over the
 * same routes.
 */
using Tarnwick.Engine.Input;

/// <summary>The objects that listen to a whole map through its callback interface, <typeparamref name="TReceiver"/>.</summary>
internal sealed class MapReceivers<TReceiver>
    where TReceiver : class
{
    private readonly List<TReceiver> _receivers = [];
    private readonly List<(InputAction Action, Func<TReceiver, Action<ActionContext>> HandlerOf)> _routes = [];

    /// <summary>Says which operation of a receiver handles an action, and hands the action back.</summary>
    public InputAction Route(InputAction action, Func<TReceiver, Action<ActionContext>> handlerOf)
    {
        _routes.Add((action, handlerOf));
        return action;
    }

    public void Add(TReceiver? receiver)
    {
        // A second subscription would run each handler twice.
        if (receiver is null || _receivers.Contains(receiver))
            return;

        _receivers.Add(receiver);
        foreach ((InputAction action, Func<TReceiver, Action<ActionContext>> handlerOf) in _routes)
        {
            // One handler serves all three phases, so the receiver must tell them apart by the
            // context.
            Action<ActionContext> handler = handlerOf(receiver);
            action.Started += handler;
            action.Performed += handler;
            action.Canceled += handler;
        }
    }

    public void Remove(TReceiver receiver)
    {
        if (_receivers.Remove(receiver))
            Unregister(receiver);
    }

    /// <summary>
    /// Leaves this receiver as the only one, or none for null.
    /// </summary>
    public void Set(TReceiver? receiver)
    {
        _receivers.ForEach(Unregister);
        _receivers.Clear();
        Add(receiver);
    }

    /// <summary>
    /// Only detaches the handlers; Remove and Set look after the list.
    /// </summary>
    public void Unregister(TReceiver receiver)
    {
        foreach ((InputAction action, Func<TReceiver, Action<ActionContext>> handlerOf) in _routes)
        {
            // Unsubscribing works by delegate equality, so handlerOf must give the same method of
            // the same receiver each time.
            Action<ActionContext> handler = handlerOf(receiver);
            action.Started -= handler;
            action.Performed -= handler;
            action.Canceled -= handler;
        }
    }
}
