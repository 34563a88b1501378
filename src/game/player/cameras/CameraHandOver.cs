namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;

/// <summary>How a controller borrows an entity's camera and gives it back, without the view jumping.</summary>
public static class CameraHandOver
{
    extension(VirtualCamera camera)
    {
        /// <summary>Shows the camera from where the player looks now. It leaves its owner, whose turning would drag it round.</summary>
        public void GoLive()
        {
            camera.Transform.SetParent(null);
            camera.SnapToView();
            camera.SetActive(true);
        }

        /// <summary>Switches the camera off and lets it travel with its owner again, or destroys it when the owner is gone.</summary>
        public void Park(Transform owner)
        {
            if (!camera.IsAlive())
                return;

            camera.SetActive(false);
            if (!owner.IsAlive())
            {
                camera.SceneObject.Destroy();
                return;
            }

            camera.Transform.SetParent(owner);
            camera.SnapToView();
        }

        public void SnapToView()
        {
            if (Camera.Main is { } view)
                camera.ForcePose(view.Transform.Position, view.Transform.Rotation);
        }
    }
}
