namespace Wendleby;

using Tarnwick.Engine.Input;

/// <summary>The keys of a test ride: R starts the scene again, and F puts a crashed bike back on its wheels where its rider lies.</summary>
public sealed class KeyBoardShortCuts : Component
{
    public Transform? currentBike;

    private RB_Controller? rbController;

    protected override void WhenStarted() => Cursor.IsCaptureWanted = false;

    protected override void EachFrame()
    {
        if (currentBike.IsAlive() && rbController is null)
            (rbController, Cursor.IsCaptureWanted) = (currentBike.Require<RB_Controller>(), true);

        if (Keyboard.WentDown(Key.F) && rbController.IfAlive() is { isCrashed: true } bike)
            Recover(bike);

        if (Keyboard.WentDown(Key.R) && SceneDirector.Current is { } scene)
            MainThread.Post(() => SceneDirector.Load(scene));
    }

    private static void Recover(RB_Controller bike)
    {
        RagdollManager? rider = bike.GetInChildren<RagdollManager>();
        rider?.resetRider = true;
        bike.Transform.SetPose(
            (rider?.Transform ?? bike.Transform).Position + Vector3.Up, Quaternion.Around(Vector3.Up, bike.Transform.Angles.Y));
        bike.rb.Velocity = bike.rb.AngularVelocity = Vector3.Zero;
        bike.isCrashed = false;
    }
}
