namespace Tarnwick.Data;

/// <summary>The way into the game for every host: the desktop program, the tests and the tour.</summary>
public static class GameContent
{
    /// <summary>Starts the game on an engine that is running and still empty.</summary>
    public static void Start()
    {
        DesktopDefaults.Apply();
        Register();
    }

    /// <summary>Puts all content into the catalogues. Nothing is made until it is loaded.</summary>
    public static void Register()
    {
        Effects.EffectsContent.Register();
    }
}
