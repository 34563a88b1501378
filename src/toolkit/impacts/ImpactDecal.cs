/*
 * Shows a square mark and keeps it in place on a moving carrier. EffectPool makes instances
 * through Create and reuses them, calling Stick for each new mark. AfterUpdates then moves the
 * mark whenever the carrier's version changes.
 */
namespace Tarnwick.Toolkit.Impacts;

using Tarnwick.Engine.Rendering;

/// <summary>
/// A mark on a surface. It follows what it is on without being its child, so that it is never copied, saved or measured with it.
/// </summary>
public sealed class ImpactDecal : Component
{
    private static readonly Mesh Square = new()
    {
        AssetName = "Decal",
        Positions = [new(-0.5f, -0.5f, 0), new(0.5f, -0.5f, 0), new(0.5f, 0.5f, 0), new(-0.5f, 0.5f, 0)],
        Normals = [Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ],
        Uvs = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)],
        Triangles = [0, 1, 2, 0, 2, 3],
    };

    private MeshVisual _visual = null!;
    private Transform? _carrier;
    /// <summary>
    /// The mark's pose in the carrier's frame, so carrier pose times this gives the world pose.
    /// With an unrotated carrier at (2,0,0), a mark at (2,1,0) is kept as (0,1,0); at (5,0,0) it
    /// lands on (5,1,0).
    /// </summary>
    private Pose _onCarrier;
    private int _carrierVersion;

    internal static ImpactDecal Create()
    {
        var owner = new SceneObject("Decal");
        return owner.Add(new ImpactDecal { _visual = owner.Add(new MeshVisual { Mesh = Square, CastsShadows = false }) });
    }

    internal void Stick(Material material, Pose pose, float size, Transform carrier)
    {
        _visual.Material = material;
        Transform.Pose = pose;
        Transform.LocalScale = new Vector3(size);
        (_carrier, _onCarrier, _carrierVersion) = (carrier, carrier.Pose.Inverted * pose, carrier.Version);
    }

    protected override void AfterUpdates()
    {
        if (!_carrier.IsAlive() || !_carrier.SceneObject.IsActiveInScene)
        {
            // Makes the mark idle for the pool, whose Take activates it again before the next
            // Stick.
            SceneObject.SetActive(false);
        }
        else if (_carrier.Version != _carrierVersion)
        {
            _carrierVersion = _carrier.Version;
            Transform.Pose = _carrier.Pose * _onCarrier;
        }
    }
}
