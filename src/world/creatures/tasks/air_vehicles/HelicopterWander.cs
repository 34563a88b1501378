/// <summary>Flies between random points, which may lie anywhere from the centre out to the radius.</summary>
public sealed class HelicopterWander : AirWander<HelicopterPathFollower>
{
    protected override Vector2 DrawOffset() => Chance.InUnitCircle;
}
