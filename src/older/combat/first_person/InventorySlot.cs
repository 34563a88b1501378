namespace Game.Older;

using Tarnwick.Toolkit.Puppets;

/// <summary>A place on a body or a rack where one gun is kept. It is on no template.</summary>
public sealed class InventorySlot : Component
{
    [Authored] internal Transform _objectSnapPosition = null!;
    [Authored] internal RaycastFirearm? _rangeWeaponInSlot;

    public bool IsEmpty() => !_rangeWeaponInSlot.IsAlive();

    public void SetObjectToSlot(RaycastFirearm rangeWeapon)
    {
        _rangeWeaponInSlot = rangeWeapon;
        rangeWeapon.Transform.SetParent(_objectSnapPosition);
        rangeWeapon.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    }

    /// <summary>The slot stays taken unless a muscle receives the gun.</summary>
    public RaycastFirearm? GetObjectFromSlot(Muscle? targetMuscle)
    {
        RaycastFirearm? gun = _rangeWeaponInSlot.IfAlive();
        gun?.Transform.SetParent(null);
        if (targetMuscle is not null)
            _rangeWeaponInSlot = null;

        return gun;
    }
}
