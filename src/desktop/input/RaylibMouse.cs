namespace Tarnwick.Desktop.Input;

using Raylib_cs;
using Tarnwick.Engine.Input;
using MouseButton = Tarnwick.Engine.Input.MouseButton;

/// <summary>Reports the mouse, and captures or frees the real cursor as the engine asks.</summary>
internal sealed class RaylibMouse : IDisposable
{
    /// <summary>Capturing moves the cursor, which shows up as one large movement within this many frames.</summary>
    private const int FramesToSettle = 2;

    private readonly ButtonTap? _tap = ButtonTap.TryInstall();
    private bool _isCaptured;
    private int _settlingFrames;
    private Vector2 _freePosition;

    public void Poll()
    {
        if (_tap is not null)
            PassTappedButtons(_tap);

        PassMovement();
        if (_tap is null)
            PassPolledButtons();

        FollowCapture();
    }

    public void Dispose() => _tap?.Dispose();

    private static Vector2 ToScreen(Vector2 inWindow)
    {
        var size = Vector2.Max(new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()), Vector2.One);
        return new Vector2(inWindow.X, size.Y - inWindow.Y) * Host.ScreenSize / size;
    }

    private static void PassPolledButtons()
    {
        for (MouseButton button = MouseButton.Left; button <= MouseButton.Middle; button++)
        {
            if (Raylib.IsMouseButtonPressed((Raylib_cs.MouseButton)button))
                InputQueue.MouseButton(button, true);
            else if (Raylib.IsMouseButtonReleased((Raylib_cs.MouseButton)button))
                InputQueue.MouseButton(button, false);
        }

        InputQueue.Wheel(Raylib.GetMouseWheelMoveV());
    }

    private void PassTappedButtons(ButtonTap tap)
    {
        while (tap.TryTake(out ButtonEdge edge))
        {
            if (!_isCaptured && edge.Position is { } position)
                InputQueue.MouseMoved(ToScreen(position));

            if (edge.Button is { } button)
                InputQueue.MouseButton(button, edge.IsDown);
            else if (edge.IsDown)
                InputQueue.Wheel(edge.Notches);
        }
    }

    private void PassMovement()
    {
        if (!_isCaptured)
        {
            // The window does not notice a movement that ends just where it last put the cursor: there, only the buttons tell the place.
            Vector2 position = Raylib.GetMousePosition();
            if (position != _freePosition)
                InputQueue.MouseMoved(ToScreen(position));

            _freePosition = position;
        }
        else if (_settlingFrames > 0)
        {
            _settlingFrames--;
        }
        else
        {
            InputQueue.MouseMovedBy(Raylib.GetMouseDelta() * new Vector2(1f, -1f));
        }
    }

    private void FollowCapture()
    {
        if (_isCaptured == Cursor.IsCaptured)
            return;

        (_isCaptured, _settlingFrames) = (Cursor.IsCaptured, FramesToSettle);
        if (_isCaptured)
        {
            Raylib.DisableCursor();
            return;
        }

        // EnableCursor would go by way of the middle, and the window would report that until the mouse moves.
        Raylib.ShowCursor();
        Raylib.SetMousePosition((int)_freePosition.X, (int)_freePosition.Y);
    }
}
