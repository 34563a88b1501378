/*
 * Turns a key stroke into an edit of the field. Handle takes a typed character first, then a caret
 * move, and last a command. Insert cleans and shortens typed or pasted text; Replace checks the
 * outcome and is where edits made here reach Text. The selection lies between _selectionStart and
 * _caret, in either order, and is empty when they are equal.
 */
namespace Tarnwick.Engine.UI;

using System.Text.RegularExpressions;
using Tarnwick.Engine.Input;

public sealed partial class TextField
{
    internal void Handle(KeyStroke stroke)
    {
        if (stroke.Character != '\0')
            Insert(stroke.Character.ToString());
        else if (CaretAfter(stroke) is { } caret)
            MoveCaret(caret, extend: stroke.Shift);
        else
            RunCommand(stroke);
    }

    [GeneratedRegex(@"\A-?[0-9]*\z")]
    private static partial Regex StartOfWholeNumber();

    [GeneratedRegex(@"\A-?[0-9]*\.?[0-9]*\z")]
    private static partial Regex StartOfDecimalNumber();

    /// <summary>
    /// Null means that the key moves no caret. The first two arms must stay first: with 2 to 5
    /// selected, a plain left arrow goes to 2 and does not step on from the caret.
    /// </summary>
    private int? CaretAfter(KeyStroke stroke) => stroke.Key switch
    {
        Key.LeftArrow when _caret != _selectionStart && !stroke.Shift => Selection.Start,
        Key.RightArrow when _caret != _selectionStart && !stroke.Shift => Selection.End,
        Key.LeftArrow => Step(-1, byWord: stroke.Control),
        Key.RightArrow => Step(1, byWord: stroke.Control),
        Key.UpArrow => StepLine(1f),
        Key.DownArrow => StepLine(-1f),
        Key.Home => 0,
        Key.End => Text.Length,
        _ => null,
    };

    private void RunCommand(KeyStroke stroke)
    {
        Key key = KeyNames.ByLetter(stroke.Key);
        switch (key)
        {
            case Key.Backspace or Key.Delete:
                // With nothing selected, the neighbouring character or word is selected first, so
                // that Replace has something to remove.
                if (_caret == _selectionStart)
                    MoveCaret(Step(key == Key.Delete ? 1 : -1, byWord: stroke.Control), extend: true);
                Replace("");
                break;
            case Key.A when stroke.Control:
                SelectAll();
                break;
            case Key.C or Key.X when stroke.Control && !IsSecret && _caret != _selectionStart:
                Clipboard.Text = Text[Selection.Start..Selection.End];
                if (key == Key.X)
                    Replace("");
                break;
            case Key.V when stroke.Control:
                Insert(Clipboard.Text);
                break;
            case Key.Enter or Key.NumpadEnter when IsMultiline:
                Insert("\n");
                break;
            case Key.Enter or Key.NumpadEnter:
                // Cleared before the event, so that a handler of Submitted can call Focus without
                // losing the focus again.
                UiFocus.Clear();
                Submitted?.Invoke(Text);
                break;
            case Key.Tab:
                FocusNeighbour(stroke.Shift ? -1 : 1);
                break;
            case Key.Escape:
                UiFocus.Clear();
                break;
        }
    }

    private void SelectAll() => (_selectionStart, _caret, _lastActivity) = (0, Text.Length, Clock.RealTime);

    private void MoveCaret(int index, bool extend)
    {
        (_caret, _lastActivity) = (Math.Clamp(index, 0, Text.Length), Clock.RealTime);
        if (!extend)
            _selectionStart = _caret;
    }

    private int Step(int direction, bool byWord)
    {
        // May leave the text by one at either end, which MoveCaret clamps. The loop never stops
        // inside a surrogate pair, and by word it goes on to a word's first letter: in "ab cd",
        // from 5 back to 3.
        int index = _caret + direction;
        while (index > 0 && index < Text.Length && (char.IsLowSurrogate(Text[index]) || (byWord && !StartsWord(index))))
            index += direction;

        return index;
    }

    private bool StartsWord(int index) => char.IsWhiteSpace(Text[index - 1]) && !char.IsWhiteSpace(Text[index]);

    private int StepLine(float up) =>
        Display?.CaretAt(_caret) is { } caret ? Display.IndexAt(caret.Center + new Vector2(0f, up * caret.Height)) : _caret;

    private void Insert(string typed)
    {
        string text = typed.ReplaceLineEndings(IsMultiline ? "\n" : " ");
        text = string.Concat(text.Where(character => character == '\n' || !char.IsControl(character)));
        if (Kind == TextKind.DecimalNumber)
            text = text.Replace(',', '.');

        // Selected characters count as room because Replace removes them: a full field of 10 with
        // 3 selected takes 3 more.
        int room = CharacterLimit > 0 ? Math.Max(0, CharacterLimit - Text.Length + Selection.End - Selection.Start) : text.Length;
        if (room > 0 && text.Length > 0)
            Replace(text[..Math.Min(room, text.Length)]);
    }

    private void Replace(string text)
    {
        (int start, int end) = Selection;
        string result = Text[..start] + text + Text[end..];
        // The whole result is tested, and the patterns also accept beginnings such as "-".
        // Deleting is allowed whatever remains.
        bool isAllowed = text.Length == 0 || Kind switch
        {
            TextKind.WholeNumber => StartOfWholeNumber().IsMatch(result),
            TextKind.DecimalNumber => StartOfDecimalNumber().IsMatch(result),
            _ => true,
        };
        if (IsReadOnly || !isAllowed)
            return;

        (_caret, _selectionStart, _lastActivity) = (start + text.Length, start + text.Length, Clock.RealTime);
        // Comes after the caret, because the setter runs Show and the handlers, which may shorten
        // the text and clamp the caret.
        Text = result;
    }

    private void FocusNeighbour(int direction)
    {
        Component window = GetInParents<Canvas>() ?? (Component)this;
        List<TextField> fields = window.GetAllInChildren<TextField>().FindAll(other => other.IsUsable);
        // Adding the count keeps the remainder from going negative: back from the first of 3 gives
        // 2, the last.
        fields[(fields.IndexOf(this) + direction + fields.Count) % fields.Count].Focus();
    }
}
