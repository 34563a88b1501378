namespace Game.Character;

/// <summary>A unit of a character. Units reach each other only through what their template gives them.</summary>
public abstract class CharacterSystem : Component
{
    [Authored] internal CharacterAnimator _characterAnimator = null!;
}
