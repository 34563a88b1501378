/*
 * Compares vectors by the distance between them, so that small rounding errors pass; the limit
 * itself still counts.
 */
namespace Tarnwick.Testing;

/// <summary>Assertions about points and directions.</summary>
public static class VectorAssert
{
    public static void Near(Vector3 expected, Vector3 actual, float within = 0.001f) =>
        Assert.True(Vector3.Distance(expected, actual) <= within, $"Expected {expected} within {within}, but got {actual}.");
}
