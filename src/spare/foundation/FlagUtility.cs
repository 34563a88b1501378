/// <summary>Tests on 32-bit flag sets. Nothing uses it.</summary>
public static class FlagUtility
{
    public static bool HasAny(int a, int b) => (a & b) != 0;

    public static bool HasAll(int a, int b) => (b & ~a) == 0;
}
