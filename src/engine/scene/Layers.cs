namespace Tarnwick.Engine;

/// <summary>The layers that a scene object can be on. Physics, queries and cameras choose objects by layer.</summary>
public static class Layers
{
    public const int Count = 32;

    public const int Default = 0;
    public const int NoRay = 2;
    public const int UI = 5;
    public const int Ragdoll = 7;
    public const int PhysicalObject = 8;
    public const int Floor = 9;
    public const int Wall = 10;
    public const int Character = 11;
    public const int Player = 12;

    /// <summary>Meets nothing. Only queries find it.</summary>
    public const int BuildTrigger = 13;

    public const int StableRagdoll = 16;
    public const int TankWheel = 17;
    public const int TankTrack = 18;
    public const int TankShell = 19;
    public const int TankArmour = 20;
    public const int TankExtra = 21;
    public const int VehicleOutline = 22;

    /// <summary>Collides with nothing, but queries find it: a soap bubble that a bullet can pop.</summary>
    public const int Intangible = 22;

    private static readonly Dictionary<string, int> ByName = typeof(Layers).GetFields()
        .Where(field => field.IsLiteral && field.Name != nameof(Count))
        .ToDictionary(field => field.Name, field => (int)field.GetRawConstantValue()!);

    /// <summary>The layer of that name, or -1.</summary>
    public static int Named(string name) => ByName.GetValueOrDefault(name, -1);
}
