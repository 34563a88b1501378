namespace Kestrow;

/// <summary>What to multiply metres a second by.</summary>
public static class C
{
    public const float KPHMult = 3.6f;
    public const float MPHMult = 2.2369363f;
}
