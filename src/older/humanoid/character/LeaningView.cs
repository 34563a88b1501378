using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>Carries a character's eyes forward as its back bends, so that they never look down on its own neck.</summary>
public sealed class LeaningView : Component
{
    private const float NoseLength = 0.11f;
    private const float FarthestLean = 0.8f;

    /// <summary>The capsule keeps walls off eyes that are no farther out than this.</summary>
    private const float ShelteredLean = 0.2f;

    /// <summary>Quick enough to follow a look, and too slow to pass on the nodding of a stride.</summary>
    private const float Response = 14f;

    /// <summary>A child of this object.</summary>
    [Authored] internal Transform _eyes = null!;
    [Authored] internal Transform _head = null!;

    private float _upright;

    protected override void WhenCreated() => _upright = _eyes.LocalPosition.Z;

    protected override void EachFrame()
    {
        if (!_head.IsAlive())
            return;

        float ahead = Maths.Clamp(Transform.PointToLocal(_head.Position).Z + NoseLength, _upright, FarthestLean);
        Vector3 place = _eyes.LocalPosition;
        if (ahead > ShelteredLean)
            ahead = ShortOfWalls(place.Y, ahead);

        _eyes.LocalPosition = place with { Z = Maths.Lerp(place.Z, ahead, Maths.Clamp01(Response * Clock.DeltaTime)) };
    }

    private float ShortOfWalls(float height, float ahead)
    {
        (Vector3 from, float scale) = (Transform.PointToWorld(Vector3.Up * height), Transform.WorldScale.Z);
        return Cast.Ray(from, Transform.Forward, out RayHit wall, (ahead + NoseLength) * scale, CharacterMotor.SolidGround, Triggers.Ignore)
            ? MathF.Max(wall.Distance / scale - NoseLength, _upright)
            : ahead;
    }
}
