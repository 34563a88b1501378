namespace Tarnwick.Engine.Input;

/// <summary>
/// Raises the callbacks of actions. All the actions of one control change are worked out, and their handlers noted, before the first
/// handler runs: a controller that is bound by a key press must not be given that same press.
/// </summary>
internal static class ActionDispatcher
{
    private static readonly Queue<(HandlerList List, Action<ActionContext>[] Handlers, ActionContext Context)> Pending = new();
    private static readonly List<InputAction> Revisits = [];
    private static readonly HashSet<InputAction> Taps = [];
    private static bool _isRaising;

    /// <summary>Set while controls are let go on the player's behalf, which must not complete a tap.</summary>
    public static bool IsInterrupting { get; set; }

    public static void BeginFrame()
    {
        int count = Revisits.Count;
        for (int i = 0; i < count; i++)
            Revisits[i].Revisit();

        Revisits.RemoveRange(0, count);
        RaisePending();
    }

    /// <summary>Comes after the frame's events, so that a key that was let go during one long frame still counts as tapped.</summary>
    public static void ExpireTaps()
    {
        Taps.RemoveWhere(static action => action.ExpireTap());
        RaisePending();
    }

    public static void ControlChanged(InputControl control)
    {
        foreach (InputAction action in control.Listeners)
            action.Evaluate(control.Kind == ControlKind.Delta);

        RaisePending();
    }

    public static void RevisitNextFrame(InputAction action) => Revisits.Add(action);

    public static void TimeTap(InputAction action) => Taps.Add(action);

    public static void Post(HandlerList list, ActionContext context)
    {
        if (list.Snapshot.Length > 0)
            Pending.Enqueue((list, list.Snapshot, context));
    }

    public static void RaisePending()
    {
        if (_isRaising)
            return;

        _isRaising = true;
        while (Pending.TryDequeue(out (HandlerList List, Action<ActionContext>[] Handlers, ActionContext Context) next))
        {
            foreach (Action<ActionContext> handler in next.Handlers)
            {
                if (next.List.Contains(handler))
                    Invoke(handler, next.Context);
            }
        }

        _isRaising = false;
    }

    public static void Reset()
    {
        Pending.Clear();
        Revisits.Clear();
        Taps.Clear();
        _isRaising = IsInterrupting = false;
    }

    private static void Invoke(Action<ActionContext> handler, ActionContext context)
    {
        try
        {
            handler(context);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }
}
