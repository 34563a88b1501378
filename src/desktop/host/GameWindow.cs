namespace Tarnwick.Desktop;

using Raylib_cs;
using Tarnwick.Desktop.Passes;
using Tarnwick.Desktop.Gpu;
using Tarnwick.Desktop.UI;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The window and everything that draws in it. The program and the tour both use it; it outlives restarts of the engine.</summary>
public sealed class GameWindow : IDisposable
{
    private readonly ICameraCapturer _headlessCapturer = Drawing.Capturer;
    private readonly SceneRenderer _scene;
    private readonly UiRenderer _ui;
    private double _presented;

    public GameWindow(WindowSize size, bool isFullscreen = false)
    {
        NativeHeap.KeepRoomForAFrame();
        RaylibLog.Connect();
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow);
        if (isFullscreen)
            size = default; // To Raylib this is the whole screen. From any other size, the window would still be growing at first.

        Raylib.InitWindow(size.Width, size.Height, "Tarnwick");
        Raylib.SetWindowMinSize(WindowSize.Smallest.Width, WindowSize.Smallest.Height);
        Raylib.SetExitKey(KeyboardKey.Null);
        if (isFullscreen)
            Raylib.ToggleBorderlessWindowed();

        ShowBackdrop();
        _scene = new SceneRenderer();
        _ui = new UiRenderer(_scene.TextureId);
        Drawing.Capturer = _scene;
    }

    public WindowSize Size => new(Math.Max(Raylib.GetRenderWidth(), 1), Math.Max(Raylib.GetRenderHeight(), 1));

    /// <summary>How many calls the last <see cref="Draw"/> made, shadows and UI included.</summary>
    public int DrawCalls { get; private set; }

    /// <summary>Draws the world and the UI as they are now. Nothing shows until <see cref="Present"/>.</summary>
    public void Draw()
    {
        (int width, int height) = Size;
        long callsBefore = Gl.DrawCalls;
        bool isRehearsal = Drawing.LooksToRehearse.Count > 0;
        Raylib.BeginDrawing();
        _scene.DrawToWindow(width, height);
        _ui.Draw(width, height, isRehearsal);
        _scene.EndFrame();
        DrawCalls = (int)(Gl.DrawCalls - callsBefore);
    }

    /// <summary>Reads back what has been drawn and not yet presented.</summary>
    public Texture ReadPicture()
    {
        Rlgl.DrawRenderBatchActive();
        Texture picture = RenderTarget.Read(RenderTarget.Window, Size.Width, Size.Height);
        foreach (ref Pixel pixel in picture.Pixels.AsSpan())
            pixel = pixel with { A = byte.MaxValue };

        return picture;
    }

    /// <summary>
    /// Shows the picture, waits out the rest of the frame, and takes in the window's events. Raylib's own way to do so would also
    /// write a picture into the current folder whenever F12 is pressed.
    /// </summary>
    public void Present(int mostFramesASecond = int.MaxValue)
    {
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
        Raylib.WaitTime(_presented + 1.0 / mostFramesASecond - Raylib.GetTime());
        _presented = Raylib.GetTime();
        Raylib.PollInputEvents();
        if (Raylib.IsFileDropped())
            DroppedFiles.Report(Raylib.GetDroppedFiles());
    }

    /// <summary>Asks for another size, and waits a little for the window system to grant it.</summary>
    public void Resize(WindowSize size)
    {
        const int Attempts = 100;
        const double PauseSeconds = 0.01;

        Raylib.SetWindowSize(size.Width, size.Height);
        for (int i = 0; i < Attempts && Size != size; i++)
        {
            Raylib.WaitTime(PauseSeconds);
            Raylib.PollInputEvents();
        }

        // The buffers take the new size only when they are swapped.
        Present();
    }

    public void Dispose()
    {
        Drawing.Capturer = _headlessCapturer;
        Raylib.CloseWindow();
    }

    /// <summary>The game takes a second or more to reach its first frame, and the window would be black until then.</summary>
    private static void ShowBackdrop()
    {
        Raylib.BeginDrawing();
        Raylib.DrawRectangleGradientV(
            0, 0, Raylib.GetScreenWidth(), Raylib.GetScreenHeight(), Of(Theme.Backdrop.Top), Of(Theme.Backdrop.Bottom));
        Raylib.EndDrawing();

        static Raylib_cs.Color Of(Engine.Color color) => new(color.R, color.G, color.B);
    }
}
