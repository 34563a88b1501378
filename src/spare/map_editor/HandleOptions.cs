namespace SceneGizmo;

[Flags]
public enum HandleAxes { Z = 1, Y = 2, YZ = 3, X = 4, XZ = 5, XY = 6, XYZ = 7 }

/// <summary>Whether handles point along the world's axes or the target's own.</summary>
public enum HandleSpace { WORLD, LOCAL }

public enum HandleType { POSITION, ROTATION, SCALE }

/// <summary>Whether the result of a drag is snapped, or the change.</summary>
public enum HandleSnappingType { ABSOLUTE, RELATIVE }
