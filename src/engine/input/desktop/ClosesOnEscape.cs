namespace Tarnwick.Engine.Input;

using Tarnwick.Engine.UI;

/// <summary>Lets Esc close a window when it is the top one, by pressing its close button or else by a callback.</summary>
public sealed class ClosesOnEscape : InputClaim
{
    public Button? CloseButton { get; set; }

    public Callback Closing { get; set; } = new();

    internal void Close()
    {
        CloseButton.IfAlive()?.Click();
        Closing.Invoke();
    }
}
