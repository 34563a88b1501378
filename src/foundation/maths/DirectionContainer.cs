/// <summary>Three axes, usually world directions as some transform sees them.</summary>
public sealed class DirectionContainer(Vector3 right, Vector3 up, Vector3 forward)
{
    public Vector3 Right { get; set; } = right;

    public Vector3 Up { get; set; } = up;

    public Vector3 Forward { get; set; } = forward;

    /// <summary>
    /// Each axis goes through DirectionToLocal by itself. For a transform whose own forward is
    /// world right, world right comes out as local forward.
    /// </summary>
    public static DirectionContainer MakeLocalFromGlobal(Transform transform, Vector3 right, Vector3 up, Vector3 forward) =>
        new(transform.DirectionToLocal(right), transform.DirectionToLocal(up), transform.DirectionToLocal(forward));

    /// <summary>
    /// Reads the other transform's axes at the time of the call, so turning it later does not
    /// change the container.
    /// </summary>
    public static DirectionContainer MakeLocalFromGlobal(Transform transform, Transform other) =>
        MakeLocalFromGlobal(transform, other.Right, other.Up, other.Forward);

    public static DirectionContainer MakeLocalFromGlobal(Transform transform) =>
        MakeLocalFromGlobal(transform, Vector3.Right, Vector3.Up, Vector3.Forward);
}
