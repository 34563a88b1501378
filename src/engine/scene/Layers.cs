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

    /// <summary>Collides with nothing, and only a mask that names it finds it: a soap bubble that a bullet can pop.</summary>
    public const int Intangible = 22;
}
