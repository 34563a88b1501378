namespace Tarnwick.Engine.UI;

using Tarnwick.Engine.Input;

/// <summary>Knows which text field, if any, has the keyboard.</summary>
public static class UiFocus
{
    public static TextField? Field { get; private set; }

    public static bool IsTyping => Field is not null;

    public static void Clear() => MoveTo(null);

    internal static void MoveTo(TextField? field)
    {
        TextField? previous = Field;
        if (previous == field)
            return;

        Field = field;
        previous?.LoseFocus();
        if (Field == field)
            field?.GainFocus();
    }

    internal static void PointerPressedOn(SceneObject? pressed)
    {
        if (Field?.SceneObject != pressed)
            Clear();
    }

    internal static void Update()
    {
        if (Field is { IsUsable: false })
            Clear();

        // The key that brought a field up is not also typed into it.
        if (Field?.FocusedFrame == Clock.Frame)
            return;

        for (int i = 0; i < Keyboard.Strokes.Count; i++)
            Field?.Handle(Keyboard.Strokes[i]);
    }

    internal static void Forget() => Field = null;
}
