using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Puts things in a hand and takes them out. Holding is no joint: the thing becomes a child of the hand.</summary>
internal static class HandPlacement
{
    public static void PutIn(IGrabbable held, Transform physicalRoot, Transform visualRoot)
    {
        Body body = held.GrabbableRigidbody;
        Transform thing = body.Transform;
        (body.IsKinematic, body.DetectsCollisions) = (true, false);
        thing.SetParent(physicalRoot);
        thing.Rotation = physicalRoot.Rotation * held.RightHandHandle.Rotation.Inverted * thing.Rotation;
        thing.Position += physicalRoot.Position - held.RightHandHandle.Position;

        held.VisualRoot.SetParent(visualRoot);
        held.VisualRoot.SetLocalPose(thing.LocalPosition, thing.LocalRotation);
    }

    public static void TakeOut(IGrabbable held)
    {
        Body body = held.GrabbableRigidbody;
        if (!body.IsAlive())
        {
            // The model hangs from the other hand point, so it has outlived its body.
            held.VisualRoot.IfAlive()?.SceneObject.Destroy();
            return;
        }

        body.Transform.SetParent(null);
        (body.IsKinematic, body.DetectsCollisions) = (false, true);
        foreach (Transform part in (ReadOnlySpan<Transform>)[held.VisualRoot, held.PhysicalRoot])
        {
            part.IfAlive()?.SetParent(body.Transform);
            part.IfAlive()?.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        }
    }
}
