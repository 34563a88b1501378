/*
 * Completes the description of the driver's seat in two steps. FixDriverSetup finds missing places
 * by bone name, and FixIKPositions then moves the hand and foot targets under the steering wheel
 * and the pelvis. Run them in that order, since the second uses the places that the first fills
 * in.
 */
namespace CodeBase.Gameplay.Entities._Base;

// Aids for making a template out of an imported model. No template needs them.
public partial class Vehicle
{
    private static readonly Vector3 HandPosition = new(0.1685f, 0f, -0.1481f);
    private static readonly Vector3 HandAngles = new(-22.646f, 18.528f, 292.904f);
    private static readonly Vector3 FootPosition = new(0.102f, -0.113f, 0.662f);
    private static readonly Vector3 FootAngles = new(-29.282f, -6.837f, 5.564f);
    private static readonly Vector3 EyePosition = new(0f, 0.661f, 0.048f);

    /// <summary>Fills the gaps in the seat's description from the bones of the vehicle's skeleton.</summary>
    public void FixDriverSetup()
    {
        if (_driverSetup is not { } seat)
        {
            Log.Error("No DriverSetup found!");
            return;
        }

        // Places already assigned are kept. A required bone that is not found still leaves its
        // place null.
        seat.PelvisRoot ??= FindBone("pelvisIK")!;
        seat.LeftLegIKRoot ??= FindBone("leftLegIK");
        seat.RightLegIKRoot ??= FindBone("rightLegIK");
        seat.LeftHandIKRoot ??= FindBone("leftHandIK");
        seat.RightHandIKRoot ??= FindBone("rightHandIK");
        seat.ExitPoint ??= FindBone("exitPoint")!;
    }

    /// <summary>Places hands, feet and eyes for the standard seat. Needs the objects "SteerWheel" and "FPVCameraTarget".</summary>
    public void FixIKPositions()
    {
        List<Transform> tree = Transform.Tree();
        Transform wheel = tree.First(node => node.Name == "SteerWheel");
        PlacePair(_driverSetup.RightHandIKRoot!, _driverSetup.LeftHandIKRoot!, wheel, HandPosition, HandAngles);
        PlacePair(_driverSetup.RightLegIKRoot!, _driverSetup.LeftLegIKRoot!, _driverSetup.PelvisRoot, FootPosition, FootAngles);
        // First throws if no object has the name, and by this point the hands and feet have
        // already moved.
        tree.First(node => node.Name == "FPVCameraTarget").Position = _driverSetup.PelvisRoot.PointToWorld(EyePosition);
    }

    private static void PlacePair(Transform right, Transform left, Transform parent, Vector3 position, Vector3 angles)
    {
        right.SetParent(parent);
        right.SetLocalPose(position, Quaternion.FromAngles(angles));
        left.SetParent(parent);
        // Mirroring across the parent's x = 0 plane flips x and the turns about y and z, but keeps
        // the one about x: a right foot at 0.102 with a y angle of -6.837 gives a left one at
        // -0.102 with 6.837.
        left.SetLocalPose(position with { X = -position.X }, Quaternion.FromAngles(angles.X, -angles.Y, -angles.Z));
    }

    private Transform? FindBone(string name)
    {
        // A vehicle without SkeletonData gets the same warning as one that lacks the bone.
        Transform? bone = GetInChildren<SkeletonData>()?.Find(name);
        if (bone is null)
            Log.Warning($"Can't find {name} in children");
        else
            Log.Info($"Restored {name}");

        return bone;
    }
}
