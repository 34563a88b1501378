namespace Tarnwick.Testing;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <summary>Works keyboard and mouse as a player does: through the same queue that the real window feeds.</summary>
public partial class TestEngine
{
    /// <summary>How far a camera turns per pixel at the default sensitivity.</summary>
    private const float DegreesPerPixel = DesktopMouse.LookPerPixel * 2.5f;

    private const int FramesPerStroke = 6;

    public void KeyDown(Key key)
    {
        InputQueue.Key(key, true);
        RunFrames();
    }

    public void KeyUp(Key key)
    {
        InputQueue.Key(key, false);
        RunFrames();
    }

    /// <summary>Presses the keys in order and lets them go again, as for <c>Press(Key.LeftCtrl, Key.V)</c>.</summary>
    public void Press(params Key[] keys) => Hold(keys, seconds: 0f);

    public void Hold(Key key, float seconds) => Hold([key], seconds);

    public void Hold(Key[] keys, float seconds)
    {
        Array.ForEach(keys, KeyDown);
        Run(seconds);
        for (int i = keys.Length - 1; i >= 0; i--)
            KeyUp(keys[i]);
    }

    /// <summary>Types text. Letters and digits also press their keys, so a field that lets keys through to the game is found out.</summary>
    public void Type(string text)
    {
        foreach (char character in text)
        {
            Key key = KeyFor(character);
            InputQueue.Key(key, true);
            InputQueue.Text(character.ToString());
            InputQueue.Key(key, false);
        }

        RunFrames();
    }

    public void MoveMouse(Vector2 screenPoint)
    {
        InputQueue.MouseMoved(screenPoint);
        RunFrames();

        // Nobody clicks one thing and then another in the same place as quickly as a test could.
        while (UiPointer.IsMeantForLastClicked(screenPoint))
            RunFrames();
    }

    /// <summary>Presses a mouse button wherever the mouse is. With the cursor captured, the left one punches or fires.</summary>
    public void Press(MouseButton button) => Hold(button, seconds: 0f);

    public void Hold(MouseButton button, float seconds)
    {
        InputQueue.MouseButton(button, true);
        RunFrames();
        Run(seconds);
        InputQueue.MouseButton(button, false);
        RunFrames();
    }

    /// <summary>Moves the captured mouse as far as turns the view by these degrees: yaw to the right, pitch down.</summary>
    public void Look(float yaw = 0f, float pitch = 0f)
    {
        RunUntil(() => Cursor.IsCaptured, seconds: 1f, "the cursor is captured, as looking needs");
        for (int frame = 0; frame < FramesPerStroke; frame++)
        {
            InputQueue.MouseMovedBy(new Vector2(yaw, -pitch) / (DegreesPerPixel * FramesPerStroke));
            RunFrames();
        }

        RunFrames();
    }

    /// <param name="notches">Positive is away from the player, which scrolls a list up.</param>
    public void Wheel(float notches)
    {
        InputQueue.Wheel(new Vector2(0f, notches));
        RunFrames();
    }

    public void ClickAt(Vector2 screenPoint) => WithFreeCursor(() =>
    {
        MoveMouse(screenPoint);
        Press(MouseButton.Left);
    });

    public void Drag(Vector2 from, Vector2 to) => WithFreeCursor(() =>
    {
        MoveMouse(from);
        InputQueue.MouseButton(MouseButton.Left, true);
        for (int frame = 0; frame <= FramesPerStroke; frame++)
            MoveMouse(Vector2.Lerp(from, to, (float)frame / FramesPerStroke));

        InputQueue.MouseButton(MouseButton.Left, false);
        RunFrames();
    });

    private static Key KeyFor(char character) => char.ToUpperInvariant(character) switch
    {
        >= 'A' and <= 'Z' and var letter => Key.A + (letter - 'A'),
        >= '0' and <= '9' => Key.Digit0 + (character - '0'),
        ' ' => Key.Space,
        _ => Key.None,
    };

    /// <summary>Frees a captured cursor with the middle button for the time of the action, and leaves things as they were.</summary>
    private void WithFreeCursor(Action act)
    {
        bool wasCaptured = Cursor.IsCaptured;
        if (wasCaptured)
            Press(MouseButton.Middle);

        act();
        if (wasCaptured)
            DesktopMouse.IsFreedByPlayer = false;
    }
}
