using Game.InteractiveSystem;

/// <summary>The points of an entity to which craft modules snap. A point's up is the direction in which a module is attached.</summary>
public sealed class PointConnectable : Capability, IPointConnectable
{
    public override string Name => "PointConnectable";

    public List<Transform> Points { get; set; } = [];
}
