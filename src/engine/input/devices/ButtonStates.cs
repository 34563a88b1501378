namespace Tarnwick.Engine.Input;

/// <summary>Which of a row of buttons are held, and which went down or up in this frame (a quick click does both).</summary>
internal sealed class ButtonStates(int count)
{
    private readonly bool[] _held = new bool[count];
    private readonly bool[] _wentDown = new bool[count];
    private readonly bool[] _wentUp = new bool[count];

    public bool AnyHeld => _held.AsSpan().Contains(true);

    public bool IsHeld(int button) => _held[button];

    public bool WentDown(int button) => _wentDown[button];

    public bool WentUp(int button) => _wentUp[button];

    /// <returns>Whether that was a change.</returns>
    public bool Set(int button, bool isDown)
    {
        if (_held[button] == isDown)
            return false;

        _held[button] = isDown;
        (isDown ? _wentDown : _wentUp)[button] = true;
        return true;
    }

    public void ClearEdges()
    {
        Array.Clear(_wentDown);
        Array.Clear(_wentUp);
    }

    public void Clear()
    {
        Array.Clear(_held);
        ClearEdges();
    }
}
