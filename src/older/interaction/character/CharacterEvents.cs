namespace Game.Character;

/// <summary>The events that a character's clips must carry.</summary>
public static class CharacterEvents
{
    public const string Step = "ID_STEP";
    public const string Whoosh = "ID_WHOOSH";
    public const string StartHit = "ID_START_HIT";
    public const string Hit = "ID_HIT";
    public const string EndHit = "ID_END_HIT";
    public const string Throw = "ID_THROW";
}
