namespace CodeBase.Gameplay.MapEditor;

/// <summary>How a preview finds its place.</summary>
public enum SpawnMode
{
    /// <summary>On the point that is aimed at.</summary>
    Basic,

    /// <summary>On the nearest whole metres.</summary>
    Grid,

    /// <summary>Standing out from the surface that is aimed at.</summary>
    Normals,

    /// <summary>Slid along the view until it touches something.</summary>
    BoxCast,
}
