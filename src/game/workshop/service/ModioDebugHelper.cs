/// <summary>Which of the mod service's two environments the game uses.</summary>
public static partial class ModioDebugHelper
{
    static ModioDebugHelper() => Runtime.OnReset(() => IsTestSpace = false);

    public static bool IsTestSpace { get; set; }
}
