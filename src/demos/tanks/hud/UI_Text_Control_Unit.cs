/*
 * Receive_Text only queues a message; EachFrame starts the next one when the label is free, and
 * Display fades it in, holds it and fades it out. The flags isDisplaying and isWaiting link the
 * two sides: one keeps messages from overlapping, and the other ends the hold early.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.UI;

/// <summary>On a label: fades messages in and out, one at a time. A new one cuts short the one on the screen.</summary>
public sealed class UI_Text_Control_Unit : Component
{
    public float Fade_In_Time = 1f;
    public float Fade_Out_Time = 1f;

    private readonly Queue<TextProp> textList = [];
    private Label thisText = null!;
    private bool isDisplaying;
    private bool isWaiting;

    public void Receive_Text(string text, Color color, float seconds)
    {
        textList.Enqueue(new TextProp(text, color, seconds));
        // An idle label has nothing to cut short, so the flag is raised only during a display.
        isWaiting = isDisplaying;
    }

    protected override void WhenStarted() => (thisText = Require<Label>()).Text = "";

    protected override void EachFrame()
    {
        if (!isDisplaying && textList.TryDequeue(out TextProp? message))
            StartRoutine(Display(message));
    }

    private IEnumerator<Wait> Display(TextProp message)
    {
        (isDisplaying, isWaiting, thisText.Text) = (true, false, message.textString);
        Color unseen = message.textColor.WithAlpha(0f);
        yield return Wait.For(Fade(unseen, message.textColor, Fade_In_Time));
        // Display cleared the flag at its start, so of two messages queued together the first
        // still gets its full time unless another arrives.
        for (float time = 0f; time < message.displayTime && !isWaiting; time += Clock.DeltaTime)
            yield return Wait.NextFrame;

        yield return Wait.For(Fade(message.textColor, unseen, Fade_Out_Time));
        isDisplaying = false;
    }

    private IEnumerator<Wait> Fade(Color from, Color to, float seconds)
    {
        for (float time = 0f; time < seconds; time += Clock.DeltaTime)
        {
            thisText.Color = Color.Lerp(from, to, time / seconds);
            yield return Wait.NextFrame;
        }

        // The loop stops short of the end colour, and does not run at all when the time is zero.
        thisText.Color = to;
    }

    private sealed record TextProp(string textString, Color textColor, float displayTime);
}
