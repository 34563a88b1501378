namespace Tarnwick.Toolkit.Impacts;

/// <summary>What strikes a surface. The surface decides what that looks and sounds like.</summary>
public enum ImpactKind
{
    /// <summary>The surface's own thing bumping into something.</summary>
    Collision,
    Bullet,
    Blunt,
    Blade,

    /// <summary>Blood landing on it.</summary>
    Blood,
}
