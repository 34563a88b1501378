/*
 * Reads the keys that control a test scene and acts on them directly. EachFrame handles quitting,
 * restarting, the cursor and the instructions itself, and passes the choice of aircraft to
 * ChooseAircraft. The tools in ReadToolKeys answer only while Delete is held. As a singleton the
 * component survives a change of scene, and a later copy removes itself in WhenCreated.
 */
namespace Corvane.AircraftPhysics;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;

/// <summary>The keys of a flight test: choosing an aircraft, starting again, frame rates and screenshots.</summary>
public sealed class DemoSceneControl : Component
{
    private const int Unlimited = -1;
    private const float RateMessageSeconds = 5f;

    /// <summary>
    /// The order in which CycleFrameRate steps through the rates, starting again after the last.
    /// </summary>
    private static readonly int[] FrameRates = [60, 120, Unlimited, 15, 30];

    public bool isActive = true;
    public bool singleton;
    public bool useTabCursor;
    public bool useF7Restart = true;
    public int awakeFrameRate = 60;
    public int screenShotSuperSize = 2;
    public SceneObject? instructionsGUI;
    public Key closeGuiKey = Key.Enter;
    public SceneObject? aircraft1, aircraft2, aircraft3, aircraft4, aircraft5;
    public Key key1 = Key.Digit1, key2 = Key.Digit2, key3 = Key.Digit3, key4 = Key.Digit4, key5 = Key.Digit5;

    static DemoSceneControl() => Runtime.OnReset(static () => current = null);

    public static DemoSceneControl? current { get; private set; }

    protected override void WhenCreated()
    {
        if (!isActive)
            return;

        // The newcomer gives way and takes its whole object with it. It returns before setting the
        // frame rate, so a rate chosen earlier survives a restart.
        if (singleton && current.IsAlive())
        {
            SceneObject.Destroy();
            return;
        }

        if (singleton)
            (current, SceneObject.OutlivesScenes) = (this, true);

        Host.TargetFrameRate = awakeFrameRate;
    }

    protected override void EachFrame()
    {
        // Clearing isActive from outside also disables the component, at its next frame.
        IsEnabled = isActive;
        if (!isActive)
            return;

        if (Keyboard.WentDown(Key.F1))
            Host.RequestQuit();

        // The load is posted and not made here, so that the scene is not replaced in the middle of
        // this method. The pattern also skips the restart when there is no current scene.
        if (useF7Restart && Keyboard.WentDown(Key.F7) && SceneDirector.Current is { } scene)
            MainThread.Post(() => SceneDirector.Load(scene));

        if (useTabCursor && Keyboard.WentDown(Key.Tab))
            ToggleCursor();

        if (Keyboard.IsHeld(Key.Delete))
            ReadToolKeys();

        if (Keyboard.WentDown(closeGuiKey))
            instructionsGUI?.SetActive(!instructionsGUI.IsActive);

        ChooseAircraft([key1, key2, key3, key4, key5], [aircraft1, aircraft2, aircraft3, aircraft4, aircraft5]);
    }

    /// <summary>
    /// Keys and fleet are matched by position: the second key switches on fleet[1] and switches off
    /// the others. A key whose aircraft is missing or destroyed does nothing, so the present one
    /// stays. If two keys go down in one frame, the later in the list wins.
    /// </summary>
    private static void ChooseAircraft(ReadOnlySpan<Key> keys, ReadOnlySpan<SceneObject?> fleet)
    {
        for (int chosen = 0; chosen < keys.Length; chosen++)
        {
            if (!Keyboard.WentDown(keys[chosen]) || !fleet[chosen].IsAlive())
                continue;

            for (int i = 0; i < fleet.Length; i++)
                fleet[i].IfAlive()?.SetActive(i == chosen);
        }
    }

    private static void ToggleCursor()
    {
        Cursor.IsCaptureWanted = !Cursor.IsCaptureWanted;
        string message = $"Cursor = {(Cursor.IsCaptureWanted ? "Locked" : "None")}";
        HudMsg.ShowQuick(message);
        Log.Info(message);
    }

    private static void CycleFrameRate()
    {
        // From 30, at index 4, the next is (4 + 1) % 5 = 0, which is 60. A rate that is not in the
        // list is left as it is, and the message shows it all the same.
        if (Array.IndexOf(FrameRates, Host.TargetFrameRate) is >= 0 and var index)
            Host.TargetFrameRate = FrameRates[(index + 1) % FrameRates.Length];

        HudMsg.Show($"FPS = {Host.TargetFrameRate}", RateMessageSeconds);
    }

    private void ReadToolKeys()
    {
        if (Keyboard.WentDown(Key.M))
            CycleFrameRate();

        // Worked out from this one frame and not an average: a frame of 0.02 seconds reads as 50.
        if (Keyboard.WentDown(Key.N))
            HudMsg.Show($"Current FPS = {1f / Clock.DeltaTime}", 0f);

        if (Keyboard.WentDown(Key.Enter) && Camera.Main is { } view)
            SaveScreenshot(view);
    }

    private void SaveScreenshot(Camera view)
    {
        // The picture is rendered larger than the screen: at a factor of 2, a screen of 1920 by
        // 1080 gives 3840 by 2160.
        Vector2 size = Host.ScreenSize * screenShotSuperSize;
        string path = Path.Combine(Host.DataFolder, $"Screenshot_{DateTime.Now:yyyyMMdd-hhmmss-fff}.png");
        AtomicFile.WriteBytes(path, view.Capture((int)size.X, (int)size.Y).EncodePng());
        Log.Info($"Saved {path}");
    }
}
