/// <summary>Some of a puppet's muscles, by their numbers, and how strong they are beside the others.</summary>
public sealed record MuscleGroup(string GroupName, int[] MuscleIds)
{
    public float PinMultiplier { get; init; } = 1f;

    public float MuscleWeightMultiplier { get; init; } = 1f;

    public float MuscleDumperMultiplier { get; init; } = 1f;
}
