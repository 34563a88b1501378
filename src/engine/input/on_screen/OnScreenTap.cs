namespace Tarnwick.Engine.Input;

/// <summary>Presses a button control and lets go at once. Wired to a click, it gives a tap however long the click was held.</summary>
public sealed class OnScreenTap : OnScreenControl
{
    public override string ControlPath { get; set; } = "";

    public void Tap()
    {
        Write(1f);
        Write(0f);
    }
}
