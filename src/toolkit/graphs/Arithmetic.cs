namespace Tarnwick.Toolkit.Graphs;

/// <summary>How an action changes a number.</summary>
public enum Arithmetic { Set, Add, Subtract, Multiply, Divide }

/// <summary>Carries out an <see cref="Arithmetic"/> operation.</summary>
public static class ArithmeticOperations
{
    public static float Apply(this Arithmetic operation, float value, float operand) => operation switch
    {
        Arithmetic.Add => value + operand,
        Arithmetic.Subtract => value - operand,
        Arithmetic.Multiply => value * operand,
        Arithmetic.Divide => value / operand,
        _ => operand,
    };
}
