namespace Kestrow;

/// <summary>A wheel whose picture only spins, as a fork carries and steers it.</summary>
public sealed class BikeWheel : Wheel
{
    public override void MoveObject(Vector3 damageVelocity)
    {
        base.MoveObject(damageVelocity);
        WheelView.LocalPosition += damageVelocity;
    }

    protected override void PlaceView(Quaternion spin) => WheelView.LocalRotation = spin;
}
