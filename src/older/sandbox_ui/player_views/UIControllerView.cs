using Game.InteractiveSystem;

/// <summary>
/// The controls of one kind of entity in the older HUD. It decides which of them show; the input itself goes to the controller.
/// Whatever it subscribes through the methods here ends when it is disposed, which may happen any number of times.
/// </summary>
public abstract class UIControllerView : Component, IDisposable
{
    [Authored] internal UIModesPanel _modesPanel = null!;
    [Authored] internal SceneObject _root = null!;

    private readonly Subscriptions _subscriptions = new();

    public bool Initialized { get; private set; }

    protected IPlayer Player { get; private set; } = null!;

    public void Construct(IPlayer player) => Player = player;

    /// <summary>Says whether this is a view for the entity, and if so keeps what it needs of it.</summary>
    public abstract bool TryTake(IInteractable entity);

    public void Init()
    {
        if (Initialized)
            return;

        Initialized = true;
        ShowRoot();
        WhenApplied();
    }

    public void Dispose()
    {
        _subscriptions.End();
        Initialized = false;
        HideRoot();
        _modesPanel.Hide();
    }

    public void ShowRoot() => _root.SetActive(true);

    public void HideRoot() => _root.SetActive(false);

    /// <summary>Sets the controls from the state of the entity, and subscribes to what can change them.</summary>
    protected abstract void WhenApplied();

    protected void UndoWhenDisposed(Action unsubscribe) => _subscriptions.Add(unsubscribe);

    protected void OnClick(UIButton button, Action action) => _subscriptions.OnClick(button, action);
}

/// <summary>The view for entities that have a certain capability.</summary>
public abstract class UIControllerView<TCapability> : UIControllerView where TCapability : class
{
    protected TCapability Controlled { get; private set; } = null!;

    public sealed override bool TryTake(IInteractable entity)
    {
        if (!entity.TryGetInteractive(out TCapability? capability))
            return false;

        Controlled = capability;
        return true;
    }
}
