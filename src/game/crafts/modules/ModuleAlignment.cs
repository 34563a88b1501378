namespace CodeBase.Gameplay.Crafts;

/// <summary>How a part is turned to stand on a surface.</summary>
public static class ModuleAlignment
{
    private const float OppositeCosine = -0.9999f;

    public static Vector3 DirectionOf(Axis axis) => axis switch
    {
        Axis.X => Vector3.Right,
        Axis.Z => Vector3.Forward,
        _ => Vector3.Up,
    };

    /// <summary>The shortest turn that takes the part's axis onto the normal.</summary>
    public static Quaternion Onto(Axis axis, Vector3 normal)
    {
        Vector3 direction = DirectionOf(axis);
        if (Vector3.Dot(direction, normal) > OppositeCosine)
            return Quaternion.FromTo(direction, normal);

        // Every half turn is equally short. These keep a left wheel upright, and an engine under the craft facing ahead.
        return Quaternion.FromTo(-direction, normal) * Quaternion.Around(axis == Axis.Y ? Vector3.Forward : Vector3.Up, 180f);
    }
}
