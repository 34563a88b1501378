namespace Tarnwick.Engine.Input;

/// <summary>Keeps keys from the game while a text field or a modal window wants them for itself.</summary>
public static class KeyGate
{
    private static readonly List<Component> Holders = [];

    public static bool IsShut => Holders.Count > 0;

    public static void Withhold(Component holder)
    {
        if (!Holders.Contains(holder))
            Holders.Add(holder);
    }

    public static void Release(Component holder) => Holders.Remove(holder);

    /// <summary>A holder that went away without saying so must not leave the game deaf.</summary>
    internal static void DropStaleHolders() => Holders.RemoveAll(static holder => !holder.IsAlive() || !holder.IsRunning);

    internal static void Reset() => Holders.Clear();
}
