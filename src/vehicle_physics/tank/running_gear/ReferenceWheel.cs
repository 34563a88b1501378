namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;

/// <summary>The drive wheel whose spin a track follows.</summary>
internal sealed class ReferenceWheel(Transform wheel)
{
    private float _previousAngle = wheel.LocalAngles.Y;

    public float Radius { get; } = wheel.Get<MeshVisual>()?.Mesh?.Bounds.Extents.X ?? 0f;

    /// <summary>Looks for a part of the running gear by its holder's name and its own.</summary>
    public static Transform? Find(Transform? hull, string parentName, string name) =>
        parentName.Length > 0 && name.Length > 0 ? hull?.Find($"{parentName}/{name}") : null;

    /// <summary>Degrees rolled forwards since the last call.</summary>
    public float TakeTurn()
    {
        float angle = wheel.LocalAngles.Y;
        float turn = Maths.DeltaAngle(angle, _previousAngle);
        _previousAngle = angle;
        return turn;
    }
}
