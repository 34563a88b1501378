namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using Tarnwick.Engine.Rendering;

/// <summary>Steers a body that walks or flies by the stick as it is seen from the camera.</summary>
public static class ViewSteering
{
    private const float DegreesPerUnitOfTurn = 90f;

    /// <summary>Where the player looks from.</summary>
    public static Transform View => Camera.Main!.Transform;

    /// <returns>The turn, from -2 to 2 with 1 for a right angle to the right, and how far the stick is pushed.</returns>
    public static Vector2 TurnAndSpeed(Vector2 stick, Transform body)
    {
        Vector3 wanted = (View.Rotation * new Vector3(stick.X, 0f, stick.Y)).ProjectedOnPlane(body.Up).Normalized;
        return new Vector2(-Maths.SignedAngle(wanted, body.Forward, body.Up) / DegreesPerUnitOfTurn, stick.Length());
    }

    public static void PlaceAheadOfView(Transform target, float distance) =>
        target.SetPose(View.Position + View.Forward * distance, View.Rotation);
}
