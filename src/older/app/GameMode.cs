/// <summary>Whether the player walks as a character or flies as the sandbox camera.</summary>
public enum GameStateType { Standart, Sandbox }

/// <summary>The mode of the older game, which all instances share. A scene's mode buttons would call it, but no scene has any.</summary>
public sealed class GameMode : Component
{
    static GameMode() => Runtime.OnReset(() => (GameStateChanged, CurentState) = (null, GameStateType.Standart));

    /// <summary>Raised by every call of <see cref="SetGameState"/>, also when the mode stays the same.</summary>
    public static event Action<GameStateType>? GameStateChanged;

    public static GameStateType CurentState { get; private set; }

    public void SetGameState(GameStateType gameStateType)
    {
        CurentState = gameStateType;
        GameStateChanged?.Invoke(gameStateType);
    }
}
