namespace Tarnwick.Toolkit.Puppets;

public enum PuppetMode
{
    /// <summary>The muscles are simulated, and the skin shows them.</summary>
    Active,

    /// <summary>The muscles are only posed: queries find them, but they push nothing and cost next to nothing.</summary>
    Kinematic,

    /// <summary>Animation alone; the muscles touch nothing.</summary>
    Disabled,
}
