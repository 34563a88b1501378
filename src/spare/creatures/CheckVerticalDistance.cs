/// <summary>Compares how far two points are apart in height. It is in no graph.</summary>
public sealed class CheckVerticalDistance : DistanceCheck
{
    protected override float Apart => VectorUtility.MakeDistanceY(_a.Value, _b.Value);
}
