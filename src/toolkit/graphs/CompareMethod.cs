namespace Tarnwick.Toolkit.Graphs;

/// <summary>How a condition compares two numbers.</summary>
public enum CompareMethod { Equal, Greater, Less, GreaterOrEqual, LessOrEqual }

/// <summary>Carries out a <see cref="CompareMethod"/>.</summary>
public static class CompareMethods
{
    /// <param name="tolerance">The greatest difference that counts as equal. The other methods are exact.</param>
    public static bool Holds(this CompareMethod method, float a, float b, float tolerance) => method switch
    {
        CompareMethod.Equal => MathF.Abs(a - b) <= tolerance,
        CompareMethod.Greater => a > b,
        CompareMethod.Less => a < b,
        CompareMethod.GreaterOrEqual => a >= b,
        _ => a <= b,
    };

    public static string Sign(this CompareMethod method) => method switch
    {
        CompareMethod.Equal => "==",
        CompareMethod.Greater => ">",
        CompareMethod.Less => "<",
        CompareMethod.GreaterOrEqual => ">=",
        _ => "<=",
    };
}
