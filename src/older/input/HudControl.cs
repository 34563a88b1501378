using Tarnwick.Engine.Input;

/// <summary>An on-screen control of the game's HUDs, whose control path comes with its template.</summary>
public abstract class HudControl : OnScreenControl
{
    [Authored] internal string m_ControlPath = "";

    public sealed override string ControlPath
    {
        get => controlPathInternal;
        set => controlPathInternal = value;
    }

    internal string controlPathInternal
    {
        get => m_ControlPath;
        set => m_ControlPath = value;
    }
}
