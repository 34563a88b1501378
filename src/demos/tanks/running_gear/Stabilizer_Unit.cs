namespace Pelloran.Ironrut;

/// <summary>Keeps a wheel in its plane, however its joint gives.</summary>
public sealed class Stabilizer_Unit : TrackSideUnit
{
    public float Initial_Pos_Y;
    public Vector3 Initial_Angles;

    public void MainBody_Destroyed_Linkage() => DestroyComponent();

    protected override void EachFrame() => Transform.SetLocalPose(
        Transform.LocalPosition with { Y = Initial_Pos_Y }, Quaternion.FromAngles(Initial_Angles with { Y = Transform.LocalAngles.Y }));
}
