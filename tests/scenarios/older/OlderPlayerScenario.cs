namespace Tarnwick.Scenarios;

using Game.InteractiveSystem;
using Tarnwick.Data.Older;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;

public sealed class OlderPlayerScenario
{
    [Scenario("older-player")]
    public void APersonWalksUsesThingsAndFalls()
    {
        using PlayedGame game = PlayedGame.StartAt("older-plane");
        ICharacter person = game.OlderPerson;
        IPlayerCamera rig = game.OlderPlayer.PlayerCamera;
        Vector3 start = person.TargetRoot.Position;

        game.Run(0.5f);
        game.Hold(Key.W, seconds: 1f);
        game.Run(0.4f);
        Assert.InRange(Vector3.Dot(person.TargetRoot.Position - start, game.OlderPlayer.Root.Forward), 2f, 8f);

        InteractableObject lantern = game.SpawnProp(OlderProps.Lantern, Ahead(1.6f, 0.4f));
        game.SpawnProp(OlderProps.Crate, Ahead(5f, -2f), yaw: 20f);
        game.SpawnProp(OlderProps.BallBin, Ahead(5f, 2.5f), yaw: 180f);
        game.SpawnProp(OlderProps.TrafficCone, Ahead(4f, -1f));
        game.LookAt(lantern.Root.Position);
        game.RunUntil(() => game.OlderPlayer.PlayerDetector.NearestObject == lantern);
        game.Press(Key.E);
        game.WaitFor("Pick up");
        game.Picture("actions");

        game.Press(Key.Q);
        game.WaitFor("TOGGLE");
        game.RunFrames(3);
        game.Press(Key.Digit1);
        Assert.NotNull(lantern.GetInChildren<Light>());
        game.Picture("own-actions");

        game.Press(Key.G);
        game.Look(yaw: 0f, pitch: -15f);
        game.Run(0.5f);
        Assert.True(person.HasGrabbable && game.Sees("Throw"));
        Assert.False(game.Sees("TOGGLE"));
        game.Picture("carrying");

        game.Press(Key.X);
        game.Run(0.5f);
        Assert.Same(person.FPPSetup, rig.CurentObserveSetup);
        game.Picture("first-person");

        game.Press(Key.X);
        game.Press(Key.P);
        game.Run(1.3f);
        Assert.False(person.HasGrabbable || game.Sees("Throw"));
        Assert.True(Vector3.Distance(lantern.Root.Position, person.TargetRoot.Position) > 3f);

        game.Press(Key.N);
        game.Run(0.7f);
        game.Press(Key.X);
        game.Press(MouseButton.Right);
        Assert.Same(person.TPPLoseBalanceCameraSetup, rig.CurentObserveSetup);
        game.Picture("fallen");

        game.RunUntil(() => person.IsBalanced, seconds: 12f);
        Assert.Same(person.TPPSetup, rig.CurentObserveSetup);

        Vector3 Ahead(float metres, float right) => person.TargetRoot.Position + game.OlderPlayer.Root.Rotation * new Vector3(right, 0f, metres);
    }
}
