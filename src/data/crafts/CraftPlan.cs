namespace Tarnwick.Data.Crafts;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Sandbox;

/// <summary>A craft put together in code, by the same moves that a player makes with the spawn tool.</summary>
public sealed class CraftPlan
{
    /// <summary>How high the seat hangs in the builder: there is room for a module under it.</summary>
    public const float SeatHeight = 0.5f;

    private readonly string _name;
    private readonly List<Part> _parts = [];

    public CraftPlan(string name)
    {
        _name = name;
        _parts.Add(new Part(CraftParts.Seat, new Pose(Vector3.Up * SeatHeight, Quaternion.Identity), Carrier: null));
    }

    public Part Seat => _parts[0];

    /// <summary>Welds a part on at a point of the craft, whose origin is under the seat, facing along the normal.</summary>
    public Part Add(ResourceEntity kind, Part carrier, Vector3 point, Vector3 normal, float yaw = 0f)
    {
        Quaternion rotation = ModuleAlignment.Onto(IsWheel(kind) ? Axis.X : Axis.Y, normal) * Quaternion.FromAngles(0f, yaw, 0f);
        _parts.Add(new Part(kind, new Pose(point + Vector3.Up * SeatHeight, rotation), carrier));
        return _parts[^1];
    }

    /// <summary>Welds a part on, and its twin on the craft's left.</summary>
    public void AddPair(ResourceEntity kind, Part carrier, Vector3 point, Vector3 normal)
    {
        Add(kind, carrier, point, normal);
        Add(kind, carrier, point with { X = -point.X }, normal with { X = -normal.X });
    }

    public VehicleCraftSaveData ToRecord() =>
        new(_name, [.. _parts.Select(RecordOf)], [.. _parts.Where(part => part.Carrier is not null).Select(WeldOf)]);

    /// <summary>The parts in their places, without welds, to take a picture of.</summary>
    internal SceneObject BuildModel()
    {
        var root = new SceneObject(_name);
        foreach (Part part in _parts)
        {
            Assets.ByAddress.Load<SceneObject>(part.Kind.PrefabReference.Address!)!
                .Instantiate(part.Pose.Position, part.Pose.Rotation, root.Transform).Get<ITunable>()?.HideVisualHint();
        }

        return root;
    }

    private static bool IsWheel(ResourceEntity kind) => kind == CraftModules.Wheel || kind == CraftModules.SteeringWheel;

    private string IdOf(Part part) => $"{_parts.IndexOf(part) + 1}";

    private EntitySaveData RecordOf(Part part) => new(
        part.Kind.ID,
        IdOf(part),
        new(part.Pose.Position),
        new(part.Pose.Rotation.Angles),
        IsWheel(part.Kind) ? [(part.Pose.Rotation * Vector3.Forward).Z >= 0f] : []);

    private ConnectSaveData WeldOf(Part part) =>
        new(Connections.BeamId, EndOn(part, part.Pose.Position), EndOn(part.Carrier!, part.Pose.Position));

    private ConnectSaveData.ConnectData EndOn(Part part, Vector3 point) =>
        new(IdOf(part), new(part.Pose.Rotation.Inverted * (point - part.Pose.Position)));

    public sealed record Part(ResourceEntity Kind, Pose Pose, Part? Carrier);
}
