/// <summary>Compares how far two points are apart over the ground.</summary>
public sealed class CheckHorizontalDistance : DistanceCheck
{
    protected override float Apart => VectorUtility.MakeDistanceXZ(_a.Value, _b.Value);
}
