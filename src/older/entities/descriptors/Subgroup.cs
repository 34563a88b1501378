/// <summary>The shelves within a category of the older catalogue.</summary>
public enum Subgroup
{
    Titans,
    Toilets,
    BasicHumans,
    FNAF,
    Circus,
    Sirens,
    Monsters,
    CameraMans,
    None,
    AdvancedHumans,
    Zoo,
    Huggy,
}
