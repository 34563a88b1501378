/*
 * Shows one message at a time on a label and blanks it when its time is up. The static methods
 * reach the instance enabled last, displayMsg sets the text and timer, and EachFrame watches for
 * the end.
 */
namespace Corvane;

using Tarnwick.Engine.UI;

/// <summary>The line on which aircraft tell their pilot things. While none is showing, messages are dropped.</summary>
public sealed class HudMsg : Component
{
    private const float QuickSeconds = 2f;

    public Label msgTxt = null!;

    private string lastTimedMsg = "";
    private float _clearsAt;

    static HudMsg() => Runtime.OnReset(static () => current = null);

    public static HudMsg? current { get; private set; }

    public static void Show(string msg, float seconds) => current?.displayMsg(msg, seconds);

    public static void ShowQuick(string msg) => current?.showQuick(msg);

    public void showMsg(string msg) => displayMsg(msg, 0f);

    public void showQuick(string msg) => displayMsg(msg, QuickSeconds);

    /// <summary>Without a time, the message stays until it is replaced.</summary>
    public void displayMsg(string msg, float seconds)
    {
        msgTxt.Text = msg;
        if (msg != "")
            msgTxt.SceneObject.SetActive(true);

        // An untimed message leaves a running timer alone, while an empty one cancels it by
        // emptying lastTimedMsg.
        if (msg == "" || seconds > 0f)
            (lastTimedMsg, _clearsAt) = (msg, Clock.Time + seconds);
    }

    public void timedClearMsg()
    {
        // If "A" was timed and "B" has replaced it without a time, the timer of "A" must not wipe
        // "B".
        if (msgTxt.Text == lastTimedMsg)
            msgTxt.Text = "";

        lastTimedMsg = "";
    }

    protected override void WhenEnabled()
    {
        current = this;
        // Clears whatever text and timer were left from before.
        showMsg("");
    }

    protected override void WhenDisabled()
    {
        if (current == this)
            current = null;
    }

    protected override void EachFrame()
    {
        if (lastTimedMsg != "" && Clock.Time >= _clearsAt)
            timedClearMsg();
    }
}
