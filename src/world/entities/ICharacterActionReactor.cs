namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Animation;

/// <summary>Something that happens at a named moment of a character's clips.</summary>
public interface ICharacterActionReactor
{
    string Name { get; }

    void Construct(ClipPlayer player);

    void Init();

    void Invoke();
}
