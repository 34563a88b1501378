/*
 * Checks three movement components by letting physics run for some seconds and then measuring
 * where the body is, how fast it goes or which way it faces. The constructor lays a floor before
 * each test. Its box is 2 high and centred at -1, so its top is at 0 and a body's Y reads as
 * height above ground.
 */
namespace Tarnwick.Gameplay.Tests;

using CodeBase.Gameplay.Entities.Creatures;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

public sealed class MovementTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();

    public MovementTests() =>
        new SceneObject("Floor") { Layer = Layers.Floor }
            .Add(new BoxCollider { Center = Vector3.Down, Size = new Vector3(100f, 2f, 100f) });

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void BasicMovementTurnsToItsInputAsTheTargetSeesItAndCoastsToAStop()
    {
        var hen = new SceneObject("Hen");
        Transform target = new SceneObject("Target").Transform;
        // Seen from this target, forward input means +X, a yaw of 90. The pitch of 30 must not
        // change that.
        target.Rotation = Quaternion.FromAngles(30f, 90f, 0f);
        BasicMovement legs = hen.Add(new BasicMovement { Animator = hen.Add<RigAnimator>(), MoveTarget = target });
        legs.Move(Vector2.UnitY);
        _engine.Run(4f);
        Assert.Equal(90f, hen.Transform.Forward.Yaw, 1f);

        float x = hen.Transform.Position.X;
        // Even with immediate set, the hen is expected to coast on for about one unit.
        legs.Stop(immediate: true);
        _engine.Run(4f);
        Assert.Equal(1f, hen.Transform.Position.X - x, 0.1f);
    }

    [Fact]
    public void AdvancedMovementReachesItsSpeedAndFacesItsWay()
    {
        Body body = Ball(Vector3.Zero);
        AdvancedMovement legs = body.SceneObject
            .Add(new AdvancedMovement { MoveInput = new(-3f, 0f), GroundMask = LayerMask.Of(Layers.Floor) });
        _engine.Run(2f);
        // The input is 3 long, yet the body has to settle near a speed of 2.
        Assert.Equal(-2f, body.Velocity.X, 0.2f);
        Assert.Equal(-90f, body.Transform.Forward.Yaw, 1f);
        Assert.True(legs.isGrounded);
    }

    [Theory]
    [InlineData(1, 0f)]
    [InlineData(2, 1.45f)]
    public void ASpiderHoversOnlyOnTwoFootholds(int feelers, float height)
    {
        Body body = Ball(Vector3.Up);
        // The first feeler sits at x = -1 and the second at x = 1, both pitched to look down. With
        // one, the body drops to the floor.
        for (int i = 0; i < feelers; i++)
        {
            body.SceneObject.AddChild("Feeler", new Vector3(i * 2f - 1f, 0.5f, 0f), Quaternion.FromAngles(90f, 0f, 0f))
                .Add(new RaycastRay { _distance = 4f, _radius = 0.05f });
        }

        body.SceneObject.Add(new SpiderMovement { _rb = body, _height = 1.5f }).FoundRays();
        _engine.Run(3f);
        Assert.Equal(height, body.Position.Y, 0.05f);
    }

    /// <summary>
    /// The sphere's centre is one radius above the origin, so a ball resting on the floor has Y =
    /// 0.
    /// </summary>
    private static Body Ball(Vector3 position)
    {
        var ball = new SceneObject("Ball");
        ball.Transform.Position = position;
        ball.Add(new SphereCollider { Center = Vector3.Up * 0.3f, Radius = 0.3f });
        return ball.Add(new Body());
    }
}
