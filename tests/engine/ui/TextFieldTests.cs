/*
 * Types into a focused text field with simulated keys and checks its text, the clipboard and who
 * receives the keyboard. The constructor builds the field on the fixture's canvas and focuses it,
 * so that tests can type at once. Typed text and key presses reach the field by separate calls,
 * Engine.Type and Engine.Press.
 */
namespace Tarnwick.Engine.Tests.UI;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

public sealed class TextFieldTests : UiFixture
{
    private readonly TextField _field;

    public TextFieldTests()
    {
        SceneObject box = Box(Canvas, 0f, 0f, 300f, 40f);
        _field = box.Add(new TextField { Display = box.Add(new Label { Overflows = true }) });
        _field.Focus();
    }

    // Steps are split by bars; one that begins with a star is a chord of keys, any other is typed.
    [Theory]
    [InlineData("карта|*Backspace|*Home|*Delete|К", "Карт")]
    [InlineData("one two|*LeftCtrl LeftShift LeftArrow|three", "one three")]
    [InlineData("one two|*LeftCtrl Backspace|*LeftCtrl Backspace|*Backspace", "")]
    [InlineData("ab|*LeftCtrl A|*LeftCtrl X|*LeftCtrl V|*LeftCtrl V", "abab")]
    [InlineData("abc|*LeftCtrl A|*LeftArrow|*RightArrow|-", "a-bc")]
    [InlineData("abc|*End|*Delete|*Enter|def", "abc")]
    [InlineData("a😀|*Backspace", "a")]
    [InlineData("-1x2.-3", "-123", TextKind.WholeNumber)]
    [InlineData("1,5.2", "1.52", TextKind.DecimalNumber)]
    public void Editing(string steps, string expected, TextKind kind = TextKind.Any)
    {
        _field.Kind = kind;
        foreach (string step in steps.Split('|'))
        {
            // Steps must not be empty, as the first character decides their kind.
            if (step[0] == '*')
                Engine.Press([.. step[1..].Split(' ').Select(Enum.Parse<Key>)]);
            else
                Engine.Type(step);
        }

        Assert.Equal(expected, _field.Text);
    }

    [Fact]
    public void CommandsGoByTheLetterOnThePlayersKeyboard()
    {
        // The key at Q now prints A, so the chord with Key.Q selects all and the typed "A"
        // replaces "tout".
        KeyNames.Use(new Dictionary<char, char> { ['Q'] = 'A', ['A'] = 'Q' });
        Engine.Type("tout");

        Engine.Press(Key.LeftCtrl, Key.A);
        Engine.Press(Key.LeftCtrl, Key.Q);
        Engine.Type("A");

        // Only letters standing alone are translated; the A in "Alt" stays.
        Assert.Equal(("A", "Z S Q D", "Alt"), (_field.Text, KeyNames.Printed("Z S A D"), KeyNames.Printed("Alt")));
    }

    [Fact]
    public void PastedTextIsCleanedAndLimitedAndASecretIsNeverCopied()
    {
        (_field.CharacterLimit, _field.IsSecret) = (6, true);
        Clipboard.Text = "a\r\nb\0cdefgh";

        Engine.Press(Key.LeftCtrl, Key.V);
        Engine.Press(Key.LeftCtrl, Key.A);
        Engine.Press(Key.LeftCtrl, Key.C);

        // The line break becomes one space and the null character goes, then the text is cut to
        // six characters.
        Assert.Equal(("a bcde", "••••••"), (_field.Text, _field.Display!.Text));
        Assert.Equal("a\r\nb\0cdefgh", Clipboard.Text);
    }

    [Fact]
    public void AClickPlacesTheCaretAndTheGameGetsItsKeysBackWhenTheFocusGoes()
    {
        List<string> endings = [];
        _field.EditingEnded += endings.Add;
        _field.Text = "0000";

        // The click falls between the second and third zero, where the dash then goes in.
        Engine.ClickAt(new Vector2(19f, 20f));
        Engine.Type("-");
        Assert.True(KeyGate.IsShut);

        Engine.ClickAt(new Vector2(600f));
        Assert.False(KeyGate.IsShut);

        _field.Focus();
        // Destroying a focused field must end its editing too, hence the second entry in endings.
        _field.SceneObject.DestroyNow();
        Assert.False(KeyGate.IsShut || UiFocus.IsTyping);
        Assert.Equal(["00-00", "00-00"], endings);
    }
}
