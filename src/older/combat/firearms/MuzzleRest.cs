/// <summary>Where a muzzle belongs, so that it can be put back after a holder has borrowed it.</summary>
internal readonly record struct MuzzleRest(Transform? Parent, Vector3 Position, Quaternion Rotation)
{
    public static MuzzleRest Of(Transform muzzle) => new(muzzle.Parent, muzzle.LocalPosition, muzzle.LocalRotation);

    public void Return(Transform muzzle)
    {
        muzzle.SetParent(Parent);
        muzzle.SetLocalPose(Position, Rotation);
    }
}
