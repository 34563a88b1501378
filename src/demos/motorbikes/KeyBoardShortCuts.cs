namespace Wendleby;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;

/// <summary>
/// The keys of a test ride: R starts the scene again, and F puts a crashed bike back on its wheels where its rider lies, or as near to
/// there as it has room.
/// </summary>
public sealed class KeyBoardShortCuts : Component
{
    /// <summary>Half the width, height and length that a bike and its rider need, from a little above the ground.</summary>
    private static readonly Vector3 Room = new(0.5f, 0.95f, 1.3f);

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
        var heading = Quaternion.Around(Vector3.Up, bike.Transform.Angles.Y);
        bike.Transform.SetPose(PlaceNear((rider?.Transform ?? bike.Transform).Position + Vector3.Up, heading, bike.Transform), heading);
        bike.rb.Velocity = bike.rb.AngularVelocity = Vector3.Zero;
        bike.isCrashed = false;
    }

    // Whatever the bike or its rider touches there would crash it again.
    private static Vector3 PlaceNear(Vector3 fallen, Quaternion heading, Transform bike)
    {
        const int Rings = 10, Ways = 8;
        const float Stride = 0.5f;
        for (int ring = 0; ring < Rings; ring++)
        {
            for (int way = 0; way < Ways; way++)
            {
                Vector3 place = fallen + Quaternion.Around(Vector3.Up, way * 360f / Ways) * Vector3.Forward * (ring * Stride);
                if (Overlap.Box(place, Room, heading).All(met => met.Transform.IsWithin(bike)))
                    return place;
            }
        }

        return fallen;
    }
}
