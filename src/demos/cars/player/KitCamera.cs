namespace Kestrow;

using Tarnwick.Engine.Rendering;

/// <summary>The one camera that the walker and the car's views pass between them.</summary>
internal static class KitCamera
{
    /// <summary>Also finds the camera while it hangs below a walker or a player that has just been switched off.</summary>
    public static Camera FindOrCreate()
    {
        Camera camera = Camera.Main
            ?? Scene.FindAll<Camera>(includeInactive: true).Find(static other => other.SceneObject.Tag == Camera.MainTag)
            ?? B.ResourcesSettings.KitMainCamera.Instantiate();
        camera.SceneObject.Tag = Camera.MainTag;
        return camera;
    }

    public static void MountOn(this Camera camera, Transform pivot)
    {
        camera.Transform.SetParent(pivot);
        camera.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    }
}
