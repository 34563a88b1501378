/// <summary>Logs the lines of an outline.</summary>
public sealed class FbxLogWriter
{
    public int Indentation { get; set; }

    public void Write(string text) => Log.Info(new string(' ', 2 * Indentation) + text);
}
