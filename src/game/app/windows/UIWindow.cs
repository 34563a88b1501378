/// <summary>A screen of the game, shown and hidden as a whole. It sits on the root of its template.</summary>
public abstract class UIWindow : Component
{
    [Authored] internal UIButton? _closeWindowButton;

    public event Action<UIWindow>? WindowOpen;

    public event Action<UIWindow>? WindowClosed;

    public bool IsOpen { get; private set; }

    /// <summary>Set by a registry other than the scene's window service, so that the window closes through the one that holds it.</summary>
    internal Action<UIWindow>? Closer { get; set; }

    /// <summary>Does nothing to an open window. A failure travels in the task.</summary>
    /// <param name="parameters">Each window says what it reads from them.</param>
    public virtual Task Open(params object?[] parameters)
    {
        if (IsOpen)
            return Task.CompletedTask;

        try
        {
            SceneObject.SetActive(true);
            IsOpen = true;
            _closeWindowButton?.ButtonClicked += CloseWindowButtonClicked;
            WindowOpen?.Invoke(this);
            return Task.CompletedTask;
        }
        catch (Exception exception)
        {
            return Task.FromException(exception);
        }
    }

    /// <summary>Hides the window. Destroying it is up to the window service.</summary>
    public virtual void Close()
    {
        IsOpen = false;
        _closeWindowButton?.ButtonClicked -= CloseWindowButtonClicked;
        SceneObject.SetActive(false);
        WindowClosed?.Invoke(this);
    }

    protected abstract void CloseWindowButtonClicked(UIButton uiButton);
}
