/// <summary>Carries a character's eyes forward as its back bends, so that they never look down on its own neck.</summary>
public sealed class LeaningView : Component
{
    private const float NoseLength = 0.11f;
    private const float FarthestLean = 0.45f;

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
        _eyes.LocalPosition = place with { Z = Maths.Lerp(place.Z, ahead, Maths.Clamp01(Response * Clock.DeltaTime)) };
    }
}
