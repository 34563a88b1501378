/*
 * Binds jump and dash and makes the ball's camera live on taking over, then turns the stick into
 * torque in Steer.
 */
using CodeBase.Infrastructure.Systems.Player.Controllers;
using Tarnwick.Engine.Rendering;

/// <summary>Rolls the test ball the way the stick points, as seen from the camera.</summary>
public sealed class TestBallController : EntityController<TestBall>
{
    public TestBall TestBall => Entity;

    private static Transform View => Camera.Main!.Transform;

    protected override void TakeOver()
    {
        OnPerformed(Input.TestBall.Jump, Entity.Jump);
        OnPerformed(Input.TestBall.Dash, () => Entity.Dash(View.Forward));
        Entity.FreeLookCamera.GoLive();
    }

    protected override void Steer()
    {
        Vector2 move = Input.TestBall.Move.Vector;
        // Torque needs the axis across the travel, so stick (0, 1) becomes (1, 0, 0), the camera's
        // right. Flattening it removes the camera's tilt.
        Entity.Move(View.DirectionToWorld(new Vector3(move.Y, 0f, -move.X)).Horizontal);
    }

    protected override void ReleaseView() => Entity.FreeLookCamera.Park(Entity.Root);
}
