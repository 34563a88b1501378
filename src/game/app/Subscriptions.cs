/// <summary>What something listens to for a while: each subscription leaves its undoing here, and they all end together.</summary>
internal sealed class Subscriptions
{
    private Action? _undo;

    public void Add(Action undo) => _undo += undo;

    /// <summary>A button that the template lacks is passed over.</summary>
    public void OnClick(UIButton? button, Action action)
    {
        void Clicked(UIButton _) => action();

        button?.ButtonClicked += Clicked;
        Add(() => button?.ButtonClicked -= Clicked);
    }

    /// <summary>May be called at any time, also by one of the undoings.</summary>
    public void End()
    {
        Action? undo = _undo;
        _undo = null;
        undo?.Invoke();
    }
}
