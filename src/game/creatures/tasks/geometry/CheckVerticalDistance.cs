/// <summary>Compares how far two points are apart in height.</summary>
public sealed class CheckVerticalDistance : DistanceCheck
{
    protected override float Apart => VectorUtility.MakeDistanceY(_a.Value, _b.Value);
}
