/*
 * Plays three cannon scenarios on the "Plane" level and checks them through the cannon's own state
 * and the cars, melons and people around it. In two of them a player boards, aims with the view
 * and fires with the mouse; in the third the cannon is ordered through its methods, with nobody
 * aboard. Each scenario starts its own game, so nothing but the constant start position is shared.
 * Steps depend on their order, because held buttons and spawned entities stay in effect until the
 * game is disposed.
 */
namespace Tarnwick.Scenarios.Armour;

using CodeBase.Gameplay.Entities._Base;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Props;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Vehicles.Armour;
using Tarnwick.Engine.Input;
using Tarnwick.Testing;

public sealed class CannonScenarios
{
    private static readonly Vector3 Start = new(0f, 0f, -30f);

    [Scenario("cannon-field")]
    public void TheCannonFollowsTheViewFiresAndStopsWhenLeft()
    {
        using var game = PlayedGame.StartIn("Plane");
        Cannon cannon = game.Spawn<Cannon>(ArmourContent.FieldCannon, Start, yaw: 180f);
        Vehicle car = game.Spawn<Vehicle>(Cars.Pickup, Start + new Vector3(20f, 0f, -10f));
        game.Board(cannon);
        game.LookAt(car.Transform.Position + Vector3.Up * 1.2f);
        game.Run(1.5f);
        Assert.InRange(Maths.Angle(cannon.HolderVerticalTransform.Forward, game.View.Forward), 0f, 5f);

        // The button goes down here and is not released again in this scenario. It is therefore
        // still held when the player gets out below, which is what gives the count of zero shots
        // its meaning.
        InputQueue.MouseButton(MouseButton.Left, true);
        game.Run(0.05f);
        game.Picture("firing");
        game.RunUntil(() => car.IsExploded, seconds: 1f);

        // The direction is stored before the key changes the view, so that the new view can be
        // compared with it: the aim may shift by at most 3 degrees.
        Vector3 aim = game.View.Forward;
        game.Press(Key.C);
        game.Run(0.6f);
        Assert.InRange(Maths.Angle(aim, game.View.Forward), 0f, 3f);
        game.Picture("gunner");

        game.Press(Key.F);
        int shots = 0;
        // Subscribing after the player has left keeps the earlier shots out of the count. Single
        // also demands that the cannon has exactly one ranged weapon.
        cannon.GetRangeWeapons().Single().Shoted += _ => shots++;
        game.Run(2f);
        Assert.Equal(0, shots);
        Assert.Same(game.Player, game.Controlled);

        cannon.HealthContainer!.EndHealth();
        game.Run(0.2f);
        Assert.True(cannon.IsExploded);
    }

    [Scenario("cannon-circus")]
    public void TheShowCannonsThrowPeopleThingsAndTheGunner()
    {
        using var game = PlayedGame.StartIn("Plane");
        Cannon circus = game.Spawn<Cannon>(ArmourContent.CircusCannon, Start, yaw: 180f);
        Cannon daredevil = game.Spawn<Cannon>(ArmourContent.DaredevilCannon, Start + Vector3.Right * 6f, yaw: 180f);
        game.Spawn(ArmourContent.FieldCannon, Start + Vector3.Left * 4f, yaw: 180f);
        game.Board(circus);
        game.LookAt(Start + new Vector3(0f, 14f, -30f));
        game.Run(0.6f);
        game.Press(MouseButton.Left);
        game.Run(0.3f);
        game.Picture("volunteer");
        game.Run(0.7f);
        Assert.Equal(2, PlayedGame.EntitiesOf(Breakables.Melon.ID).Count);
        // Start.Z is -30, so the runner must have flown past Z = -45. Single fails if there is no
        // runner or more than one.
        Assert.True(PlayedGame.PositionOf((Humanoid)PlayedGame.EntitiesOf(CharactersContent.Runner.ID).Single()).Z < Start.Z - 15f);
        Assert.Equal(3, circus.TempIgnoredAimTargets.Count);

        game.Press(Key.F);
        game.Run(1f);
        game.Board(daredevil);
        game.LookAt(Start + new Vector3(3.5f, 14f, -30f));
        game.Run(0.6f);
        game.Press(MouseButton.Left);
        game.Run(1f);
        Assert.Same(game.Player, game.Controlled);
        Assert.True(game.PlayerPosition.Z < Start.Z - 15f);
        game.Watch(Start + new Vector3(-5.5f, 2.8f, -6f), Start + Vector3.Up);
        game.Picture("cannons");
    }

    [Fact]
    public void WithoutAPlayerItLobsItsShellOnTheTarget()
    {
        using var game = PlayedGame.StartIn("Plane");
        Cannon cannon = game.Spawn<Cannon>(ArmourContent.FieldCannon, Start);
        // The cannon gets no yaw here, so it starts with its back to the car and has to turn round
        // before the angle is measured.
        Vehicle car = game.Spawn<Vehicle>(Cars.Pickup, Start + Vector3.Back * 120f);
        game.Run(0.5f);
        cannon.AimAt(car);
        game.Run(2f);
        Assert.InRange(cannon.MakeAimToTargetAngle(), 0f, 0.2f);
        cannon.ControlShotAll(true);
        game.RunUntil(() => car.IsExploded, seconds: 2.5f);

        // With its target gone the cannon must drop back to Stay by itself; no order is given in
        // between.
        car.DestroySelf();
        game.Run(0.2f);
        Assert.Equal(CannonAimMode.Stay, cannon.AimMode);
    }
}
