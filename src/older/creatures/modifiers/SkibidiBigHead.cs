/*
 * Sets the head's scale outright, so a repeated Inflate replaces the last size instead of
 * multiplying it.
 */
using Game.InteractiveSystem;

/// <summary>Blows a creature's head up, for good.</summary>
public sealed class SkibidiBigHead : Capability, IHeadChangeable
{
    [Authored] internal Transform _head = null!;

    public override string Name => "BIG HEAD";

    /// <summary>
    /// Stays false even after Inflate, as Deflate and Restore change nothing.
    /// </summary>
    public bool Inflated => false;

    public void Inflate(float scale) => _head.LocalScale = new Vector3(scale);

    public void Deflate()
    {
    }

    public void Restore()
    {
    }
}
