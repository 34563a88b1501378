namespace Tarnwick.Toolkit.Puppets;

public enum PuppetMode
{
    /// <summary>The muscles are simulated, and the skin shows them.</summary>
    Active,

    /// <summary>The muscles are only posed: they can be hit and they push things, but cost next to nothing.</summary>
    Kinematic,

    /// <summary>Animation alone; the muscles touch nothing.</summary>
    Disabled,
}
