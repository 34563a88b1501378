/// <summary>Turns its object so that a child, such as a muzzle, points at a target. It is on no template.</summary>
public sealed class TestWeaponLook : Component
{
    [Authored] internal Transform? targetPoint;
    [Authored] internal Transform? childTransform;

    protected override void EachFrame()
    {
        if (!targetPoint.IsAlive() || !childTransform.IsAlive())
        {
            Log.Error("Не указаны targetPoint или childTransform!");
            return;
        }

        var aim = Quaternion.Looking(targetPoint.Position - childTransform.Position, Vector3.Up);
        Transform.Rotation = aim * Quaternion.Inverse(childTransform.Rotation) * Transform.Rotation;
    }
}
