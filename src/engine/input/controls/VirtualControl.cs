namespace Tarnwick.Engine.Input;

/// <summary>
/// Imitates the control at a path, alongside the real one. Writes take effect in order at the next input phase (or later in the one
/// that is running), so a press and a release in one frame both arrive.
/// </summary>
public sealed class VirtualControl(string path)
{
    private static readonly Queue<(VirtualControl Writer, InputControl Control, Vector2 Value)> Writes = new();

    private readonly ControlView? _view = ControlTable.Find(path);

    public string Path { get; } = path;

    public void Write(float value) => Write(new Vector2(value, 0f));

    public void Write(Vector2 value)
    {
        if (_view is not null)
            Writes.Enqueue((this, _view.Control, _view.ToControlValue(value)));
    }

    /// <summary>Lets go of a button or stick. A position stays where it was.</summary>
    public void Release()
    {
        if (_view?.Control.Kind == ControlKind.Held)
            Write(Vector2.Zero);
    }

    internal static void Flush()
    {
        // What handlers write in answer waits for the next flush, so two of them cannot keep each other going.
        for (int left = Writes.Count;
             left > 0 && Writes.TryDequeue(out (VirtualControl Writer, InputControl Control, Vector2 Value) write);
             left--)
            write.Control.SetFromImitation(write.Writer, write.Value);
    }

    internal static void Reset() => Writes.Clear();
}
