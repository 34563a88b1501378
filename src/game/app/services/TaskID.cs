/// <summary>The gameplay tasks. The numbers are stored.</summary>
public enum TaskID
{
    /// <summary>
    /// Each number comes from its position, counting from 0, so new tasks belong at the end to keep
    /// stored values valid.
    /// </summary>
    None,
    Sokoban,
    TarnwickEnjoyer,
    ZombieInvasion,
    Acrophobia,
    AttentionPolice,
    Cleanliness,
    CrashTester,
    DemolitonBegin,
    DriverLicense,
    EverestConqueror,
    FestiveMood,
    GoToWork,
    ItsTimeToPlay,
    Sapper,
    SomehowEmpty,
    WhySoBright,
    IRememberEverything,
}
