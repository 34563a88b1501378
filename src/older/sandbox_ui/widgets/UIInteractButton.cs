/*
 * Binds one button to one openable at a time: Init sets the target and shows the button, a click
 * toggles the target, and Dispose lets go of it and hides the button.
 */
using Tarnwick.Engine.UI;

/// <summary>Opens or closes one door or lid. It shows only while it has one.</summary>
public sealed class UIInteractButton : Component, IInitiable<IOpenable>, IDisposable
{
    [Authored] internal Button _button = null!;

    private IOpenable? _openeable;

    public void Init(IOpenable initData)
    {
        // Init may be called again without Dispose. After Init(a) and Init(b) there is still one
        // click handler, and it acts on b.
        if (_openeable is null)
            _button.Clicked += ReactOnClick;
        _openeable = initData;
        SceneObject.SetActive(true);
    }

    public void Dispose()
    {
        _openeable = null;
        _button.Clicked -= ReactOnClick;
        SceneObject.SetActive(false);
    }

    private void ReactOnClick()
    {
        // The target can be destroyed while the button still holds it; the click then does
        // nothing.
        if (_openeable.IfAlive() is not { } door)
            return;

        if (door.IsOpen)
            door.Close();
        else
            door.Open();
    }
}
