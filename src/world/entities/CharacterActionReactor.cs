namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Animation;

/// <summary>The base of reactions that run whenever a character's clips raise a named event.</summary>
public abstract class CharacterActionReactor : ICharacterActionReactor
{
    [Authored] internal string _eventName = "";

    private ClipPlayer? _player;

    public abstract string Name { get; }

    public void Construct(ClipPlayer player) => _player = player;

    public void Init() => _player?.Listen(_eventName, Invoke);

    public void Dispose() => _player?.StopListening(_eventName, Invoke);

    public abstract void Invoke();
}
