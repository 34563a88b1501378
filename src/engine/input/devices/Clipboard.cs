namespace Tarnwick.Engine.Input;

/// <summary>The system's clipboard where the host has one, and a private one otherwise.</summary>
public static class Clipboard
{
    private static string _privateText = "";
    private static (Func<string> Read, Action<string> Write)? _system;

    public static string Text
    {
        get => _system?.Read() ?? _privateText;
        set
        {
            _privateText = value;
            _system?.Write(value);
        }
    }

    public static void Connect(Func<string> read, Action<string> write) => _system = (read, write);

    public static void Disconnect() => _system = null;

    internal static void Reset() => _privateText = "";
}
