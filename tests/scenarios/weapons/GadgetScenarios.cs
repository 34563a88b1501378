/*
 * Plays the gadget guns (gravity, portal, bubble, balloon and spawner) against crates, people,
 * creatures and a vehicle, and checks where things end up and what remains in the scene. Tests
 * mostly drive the player by keys and mouse, while a few give a gun to another Humanoid and call
 * its methods directly. A step often destroys its subject before the next, because later checks
 * count scene objects or reuse the same spot. As forward is towards smaller Z, being on the
 * player's side of a wall means having a larger Z than it.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Gameplay.Entities.Building;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Core.Systems.InteractableSystem.PortalGun;
using Core.Systems.InteractableSystem.SpawnerGun;
using Tarnwick.Data.Building;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Creatures;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Props;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Weapons;
using Tarnwick.Data.Weapons.Gadgets;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;

public sealed class GadgetScenarios
{
    [Scenario("guns-gravity")]
    public void TheGravityGunHoldsAndFlingsThingsPeopleAndCreatures()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        GravityGun gun = game.Ready<GravityGun>(GravityGuns.GravityGun);
        (Body crate, Body weight) = (game.Crate(game.Ahead(4f)), game.Crate(game.Ahead(4.8f)));
        // The gun grips only the front crate, but the weld makes it carry this heavy one too, so
        // the lift is tested under load.
        weight.Mass = 300f;
        crate.SceneObject.Add(new WeldJoint { ConnectedBody = weight });
        LiftAndFling("crates", () => crate.Position);

        // A person is gripped once by the middle of the body and once by an extremity, and both
        // must rise and fly alike.
        foreach (HumanBone bone in new[] { HumanBone.Hips, HumanBone.LeftHand })
        {
            Humanoid person = game.Bystander(game.Ahead(4f));
            LiftAndFling($"person by {bone}", () => person.PlaceOf(bone));
            person.DestroySelf();
        }

        Being bird = game.Spawn<Being>(CreaturesContent.Kitewing, game.Ahead(4f));
        LiftAndFling("creature", () => bird.RagdollAnimator.Anchor.Body.Position);

        // Grips whatever is at place(), raises it, then flings it. The position comes as a
        // function because it is read three times as the thing moves: to aim, after the lift and
        // after the throw.
        void LiftAndFling(string name, Func<Vector3> place)
        {
            game.AimAt(place());
            // The button goes down through InputQueue rather than Press so that it stays held
            // while the aim moves up and the load follows.
            InputQueue.MouseButton(MouseButton.Left, true);
            game.AimAt(game.Ahead(10f) + Vector3.Up * 5f);
            game.Run(1.5f);
            game.Picture(name);
            Assert.InRange(place().Y, 1.7f, 4f);
            // The muzzle must point up as steeply as the view even while a load hangs from it.
            Assert.Equal(game.View.Forward.Y, gun.ShotPosition.Forward.Y, tolerance: 0.05f);

            // F comes before the button is released, so the load is still held when it is flung.
            game.Press(Key.F);
            InputQueue.MouseButton(MouseButton.Left, false);
            game.Run(1f);
            Assert.InRange(Vector3.Distance(place(), game.PlayerPosition), 18f, 35f);
        }
    }

    /// <summary>
    /// Runs at 50 and at 30 steps a second. A longer step moves a body farther between collision
    /// checks: at 10 units a second it covers 0.2 in one and 0.33 in the other.
    /// </summary>
    [Theory]
    [InlineData(0.02f)]
    [InlineData(1f / 30f)]
    public void AHeldCrateIsNotDrivenThroughAWall(float step)
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Service<CodeBase.Infrastructure.Services.TimeService>().SetBaseStep(step);
        game.Ready<GravityGun>(GravityGuns.GravityGun);
        Vector3 wall = game.Ahead(8f);
        Shooting.Wall(wall);
        Body crate = game.Crate(game.Ahead(3.5f));
        game.AimAt(crate.Position);
        InputQueue.MouseButton(MouseButton.Left, true);
        game.AimAt(wall + Vector3.Up * 1.5f);
        // Walking forward pushes the held crate against the wall for 2.5 seconds, with the aim
        // fixed on the wall itself.
        game.Hold(Key.W, seconds: 2.5f);
        // The height range catches a crate squeezed into the ground or thrown upwards, and the Z
        // check catches one pressed into or past the wall.
        Assert.InRange(crate.Position.Y, 0.6f, 3f);
        Assert.True(crate.Position.Z > wall.Z + 0.7f);
    }

    [Fact]
    public void AFlungChairFellsWhomItHitsHoweverItIsTurned()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Ready<GravityGun>(GravityGuns.GravityGun);
        for (int turn = 0; turn < 4; turn++)
        {
            // The chair is turned by 0, 40, 80 and 120 over the four passes, so it meets the
            // person with a different side each time. It starts 1.5 to the right and is swung into
            // line before the throw.
            InteractableObject chair = game.Spawn(Breakables.Chair, game.Ahead(3.5f, right: 1.5f), yaw: turn * 40f);
            Humanoid person = game.Bystander(game.Ahead(7f));
            game.AimAt(chair.GetInChildren<Collider>()!.Bounds.Center);
            InputQueue.MouseButton(MouseButton.Left, true);
            game.AimAt(person.PlaceOf(HumanBone.Chest));
            game.Run(0.5f);
            game.Press(Key.F);
            InputQueue.MouseButton(MouseButton.Left, false);
            game.RunUntil(() => person.IsRagdollFalling, seconds: 1f);
            person.DestroySelf();
            chair.DestroySelf();
        }
    }

    [Scenario("guns-portals")]
    public void ACrateAPersonAndThePlayerGoIntoOnePortalAndComeOutOfTheOther()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        PortalGun gun = game.Ready<PortalGun>(PortalGuns.PortalGun);
        (Vector3 hole, Vector3 wall) = (game.Ahead(5f, right: -2f), game.Ahead(11f, right: 3f));
        Shooting.Wall(wall);
        // T is used twice, at different places. The count of two after Y shows that the second T
        // portal replaced the first instead of adding to it.
        Place(Key.T, game.Ahead(8f));
        Place(Key.T, hole);
        // The exit sits 2 up on the wall's near face, which is 0.5 in front of its centre.
        Place(Key.Y, wall + new Vector3(0f, 2f, 0.5f));
        Assert.Equal(2, Scene.FindAll<Portal>().Count);
        game.AimAt((hole + wall) / 2f + Vector3.Up);

        Body crate = game.Crate(hole + Vector3.Up * 2f);
        // The hole and the wall are about 7.8 apart (5 across, 6 ahead), so coming within 3 of the
        // wall means the crate went through rather than resting by the hole.
        game.RunUntil(() => Vector3.Distance(crate.Position, wall) < 3f, seconds: 2f);
        game.Run(0.2f);
        game.Picture("crate");
        // The crate fell straight down, so speed along Z can only come from the portal turning its
        // motion to point out of the wall.
        Assert.True(crate.Velocity.Z > 4f);
        crate.SceneObject.Destroy();

        Humanoid person = game.Bystander(hole + Vector3.Up * 2.5f);
        // The person is made limp and kept from getting up, so they drop into the hole as a
        // ragdoll.
        person.LoseBalance(canGetUp: false);
        game.RunUntil(() => Vector3.Distance(person.PlaceOf(HumanBone.Hips), wall) < 4f, seconds: 2f);
        game.Run(0.15f);
        game.Picture("person");
        Assert.InRange(person.RagdollAnimator.Core.Velocity.Length(), 2f, 15f);
        person.DestroySelf();

        Vehicle bike = game.Spawn<Vehicle>(Motorbikes.Racer, game.Ahead(3f, right: 4f));
        Humanoid rider = game.Bystander(game.Ahead(3f, right: 6f));
        bike.Drive(new DriverData(rider));
        game.Run(0.5f);
        // The bike is lifted over the hole only after the rider has had half a second in the seat.
        // Rider and bike must then still be together on the far side.
        bike.Transform.Position = hole + Vector3.Up * 2f;
        game.RunUntil(() => Vector3.Distance(bike.Transform.Position, wall) < 4f, seconds: 3f);
        game.Run(0.3f);
        game.Picture("bike");
        Assert.Same(bike, rider.DrivingVehicle);
        Assert.InRange(Vector3.Distance(bike.Transform.Position, wall), 1f, 8f);
        bike.DestroySelf();
        // Destroying the bike may already have taken the rider with it, hence the check for being
        // alive.
        rider.IfAlive()?.DestroySelf();

        game.AimAt(hole);
        game.KeyDown(Key.W);
        // The player walks into the hole and comes out falling. W is released at that point so
        // that they do not walk on once they are back on their feet.
        game.RunUntil(() => game.Player.IsRagdollFalling, seconds: 5f);
        game.KeyUp(Key.W);
        game.RunUntil(() => !game.Player.IsRagdollFalling, seconds: 10f);
        // The hole is 5 to the left of the wall's centre, so a tolerance of 1.5 cannot accept a
        // player who never passed through.
        Assert.Equal(wall.X, game.PlayerPosition.X, tolerance: 1.5f);
        Assert.InRange(game.PlayerPosition.Z - wall.Z, 0.5f, 9f);
        Assert.InRange(game.PlayerPosition.Y, -0.1f, 0.5f);

        // Portals belong to their gun and must vanish within three frames of its destruction.
        gun.DestroySelf();
        game.RunFrames(3);
        Assert.Empty(Scene.FindAll<Portal>());

        // Aims at the point and presses the key for one of the two portals, then gives it 0.1
        // seconds to appear before the view moves on.
        void Place(Key key, Vector3 point)
        {
            game.AimAt(point);
            game.Press(key);
            game.Run(0.1f);
        }
    }

    [Fact]
    public void APortalOnAThinWallLetsEverySizeOutInFrontAndTakesNoOwnerForALimb()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Ready<PortalGun>(PortalGuns.PortalGun);
        Vector3 hole = game.Ahead(7f, right: -6f);
        Transform wall = game.Spawn(Blocks.BrickWall, game.Ahead(12f, right: 5f)).Transform;
        foreach ((Key key, Vector3 point) in new[] { (Key.T, hole), (Key.Y, wall.Position + Vector3.Up * 0.5f) })
        {
            game.AimAt(point);
            game.Press(key);
            game.Run(0.4f);
        }

        foreach (HumanoidSize size in (HumanoidSize[])[HumanoidSize.Gnome, HumanoidSize.Normal, HumanoidSize.Giant])
        {
            Humanoid person = game.Spawn<Humanoid>(CharactersContent.Citizen, hole + Vector3.Up * 1.5f);
            person.SetSize(size);
            game.RunUntil(() => person.IsRagdollFalling, seconds: 2f);
            // The lowest corner of each limb's bounds must be above the ground and on the near
            // side of the wall, so no part of even the giant may be stuck in the wall or come out
            // behind it.
            Assert.All(person.RagdollColliders, limb => Assert.True(limb.Bounds.Min is { Y: > -0.05f } min && min.Z > wall.Position.Z));
            person.DestroySelf();
        }

        Humanoid maimed = game.Bystander(hole + Vector3.Right * 4f);
        maimed.DetachLeftArm();
        // Only the severed bones are moved, 4 to the left, which puts them over the hole while the
        // person stands 4 to its right. If the arm took its owner along, the hips would end near
        // the wall, about 12 from the hole, outside the range of 2 to 6.
        maimed.RagdollAnimator.Bones.FindAll(bone => bone.IsSevered).ForEach(bone => bone.Body.Position += Vector3.Left * 4f);
        game.Run(1.5f);
        Assert.InRange(Vector3.Distance(maimed.PlaceOf(HumanBone.Hips), hole), 2f, 6f);
    }

    [Fact]
    public void AStowedGunGoesWithItsOwner()
    {
        using var game = PlayedGame.StartIn();
        Humanoid owner = game.Bystander(game.Ahead(4f));
        PortalGun gun = game.Spawn<PortalGun>(PortalGuns.PortalGun, game.Ahead(3f));
        owner.GrabItem(gun);
        game.RunFrames(2);
        owner.ShotPortal(PortalType.Blue);
        // Switching slots stows the portal gun. Its portal must outlive that, and go only when the
        // owner, and the gun with them, is destroyed.
        owner.GrabObjectFromInventory(1);
        Assert.Single(Scene.FindAll<Portal>());

        owner.DestroySelf();
        game.RunFrames(3);
        Assert.False(gun.IsAlive());
        Assert.Empty(Scene.FindAll<Portal>());
    }

    [Scenario("guns-bubbles")]
    public void ABubbleLiftsAPersonButNotItsShooterUntilItIsShot()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Ready<RangeWeapon>(BubbleGuns.BubbleGun);
        InteractableObject melon = game.Spawn(Breakables.Melon, game.Ahead(10f));
        game.FireAt(melon.Transform.Position + Vector3.Up * 0.2f);
        game.RunUntil(() => melon.GetInChildren<BubbleAttached>() is not null, seconds: 2f);
        // The melon goes together with its bubble, so that the later count of exactly one bubble
        // refers to the person.
        melon.DestroySelf();

        Humanoid person = game.Bystander(game.Ahead(6f));
        game.FireAt(person.PlaceOf(HumanBone.Hips));
        game.Run(0.4f);
        game.Picture("flying");
        game.Run(1.2f);

        game.Ready<RangeWeapon>(Firearms.Pistol);
        game.AimAt(person.PlaceOf(HumanBone.Hips));
        game.Picture("wrapped");
        Assert.InRange(person.PlaceOf(HumanBone.Hips).Y, 2f, 12f);
        Assert.Single(Scene.FindAll<BubbleAttached>());
        Assert.False(game.Player.IsRagdollFalling);

        // A pistol round at the wrapped person bursts the bubble within two frames, after which
        // they must fall back below 0.6.
        game.FireAt(person.PlaceOf(HumanBone.Hips));
        game.RunFrames(2);
        Assert.Empty(Scene.FindAll<BubbleAttached>());
        game.RunUntil(() => person.PlaceOf(HumanBone.Hips).Y < 0.6f, seconds: 3f);
    }

    [Scenario("guns-balloons")]
    public void BalloonsLiftAPersonAndGoFreeWhenThePersonIsDeleted()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Ready<RangeWeapon>(BalloonGuns.BalloonGun);
        Humanoid person = game.Bystander(game.Ahead(5f));
        for (int shot = 0; shot < 12 && Scene.FindAll<Balloon>().Count < 5; shot++)
        {
            // Checked before each shot: with 0 to 3 balloons the person stays up, and with 4 they
            // must be off their feet. Up to twelve shots are allowed for five balloons, so a miss
            // does not end the test.
            Assert.Equal(Scene.FindAll<Balloon>().Count >= 4, person.IsRagdollFalling);
            game.FireAt(person.PlaceOf(HumanBone.Hips));
            game.Run(0.3f);
        }

        game.RunUntil(() => person.PlaceOf(HumanBone.Hips).Y > 2.5f, seconds: 5f);
        game.AimAt(person.PlaceOf(HumanBone.Hips) + Vector3.Up);
        game.Picture("lifted");

        person.DestroySelf();
        game.Run(0.2f);
        // The balloons outlive the person, but the joint that tied them must be gone, or they
        // would stay bound to a body that no longer exists.
        Assert.All(Scene.FindAll<Balloon>(), balloon => Assert.Null(balloon.Get<AxisJoint>()));
    }

    [Fact]
    public void AGiantWhomBalloonsFellGetsUpOnceTheyAreGone()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Ready<RangeWeapon>(BalloonGuns.BalloonGun);
        Humanoid giant = game.Bystander(game.Ahead(8f));
        giant.SetSize(HumanoidSize.Giant);
        for (int shot = 0; shot < 12 && !giant.IsRagdollFalling; shot++)
        {
            game.FireAt(giant.PlaceOf(HumanBone.Hips));
            game.Run(0.3f);
        }

        // Eight seconds is a long wait on purpose: the giant must stay down while the balloons
        // pull, so that getting up afterwards is due to their removal.
        game.Run(8f);
        Assert.True(giant.IsRagdollFalling);
        Scene.FindAll<Balloon>().ForEach(balloon => balloon.SceneObject.Destroy());
        game.RunUntil(() => !giant.IsRagdollFalling, seconds: 15f);
    }

    [Fact]
    public void WhatAGunLaunchesDoesNotStartBeyondAThinWall()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        BuildingPart wall = game.Spawn<BuildingPart>(Blocks.BrickWall, game.Ahead(2f));
        game.Ready<RangeWeapon>(SpawnerGuns.SpawnerGun);
        // Walking up to the thin wall brings the muzzle close to or past it, the case where a
        // launched thing could appear on the far side.
        game.Hold(Key.W, seconds: 1.5f);
        game.Press(MouseButton.Left);
        game.Run(0.7f);
        InteractableObject duck = Scene.FindAll<InteractableObject>().Single(entity => entity.ResourceID == SpawnerGuns.Duck.ID);
        Assert.True(duck.Transform.Position.Z > wall.Transform.Position.Z);

        game.Ready<RangeWeapon>(ExplosivesContent.RocketLauncher);
        game.Press(MouseButton.Left);
        // A rocket that started beyond the wall would fly off, so the wall's destruction shows
        // that it started in front.
        game.RunUntil(() => wall.IsDemolished, seconds: 1f);
    }

    [Scenario("guns-spawner")]
    public void TheSpawnerGunThrowsDucksAnvilsAndPeople()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        SpawnerGun gun = game.Ready<Core.Systems.InteractableSystem.SpawnerGun.SpawnerGun>(SpawnerGuns.SpawnerGun);
        game.AimAt(game.Ahead(30f) + Vector3.Up * 6f);
        // Three ducks in 0.68 seconds, the first at once, means an interval between about 0.23 and
        // 0.34 seconds.
        game.Hold(MouseButton.Left, seconds: 0.68f);
        game.Picture("ducks");
        List<InteractableObject> ducks = Scene.FindAll<InteractableObject>().FindAll(entity => entity.ResourceID == SpawnerGuns.Duck.ID);
        Assert.Equal(3, ducks.Count);
        Assert.All(ducks, duck => Assert.InRange(duck.Rigidbody!.Velocity.Length(), 20f, 26f));

        gun.InjectSpawningResource(Clutter.Anvil);
        // The stance is noted before the shot because the heavy anvil must fly off without pushing
        // the player more than 0.1.
        Vector3 stand = game.PlayerPosition;
        game.Press(MouseButton.Left);
        game.Run(0.5f);
        Assert.True(Vector3.Distance(PlayedGame.EntitiesOf(Clutter.Anvil.ID).Single().Transform.Position, stand) > 8f);
        VectorAssert.Near(stand, game.PlayerPosition, within: 0.1f);

        gun.InjectSpawningResource(CharactersContent.Chef);
        game.Press(MouseButton.Left);
        game.Run(0.7f);
        Humanoid chef = Scene.FindAll<Humanoid>().Single(person => person.ResourceID == CharactersContent.Chef.ID);
        Assert.True(Vector3.Distance(chef.PlaceOf(HumanBone.Hips), game.PlayerPosition) > 8f);
    }

    [Fact]
    public void DeletingAGunItsHolderOrItsTargetInMidActionLogsNoError()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        WeaponEntity[] kinds = new[]
        {
            Firearms.Rifle, GravityGuns.GravityGun, PortalGuns.PortalGun, BubbleGuns.BubbleGun, BalloonGuns.BalloonGun,
                SpawnerGuns.SpawnerGun,
        };

        foreach (WeaponEntity kind in kinds)
        {
            // The first index rotates the order of destruction: 0 gives gun, holder, target; 1
            // gives holder, target, gun; 2 gives target, gun, holder. With six guns that makes 18
            // rounds.
            for (int first = 0; first < 3; first++)
            {
                (Humanoid holder, Humanoid target) = (game.Bystander(game.Ahead(30f)), game.Bystander(game.Ahead(27f)));
                RangeWeapon gun = game.Spawn<RangeWeapon>(kind, game.Ahead(30f, right: 1f));
                holder.GrabItem(gun);
                holder.SetCombatMode(CombatMode.Concentrated, true);
                holder.SetAimingMode(AimingMode.FullAim, true);
                holder.LookAtPoint(target.PlaceOf(HumanBone.Hips));
                game.Run(0.3f);
                holder.Shot();
                game.Run(0.35f);

                InteractableObject[] all = [gun, holder, target];
                for (int i = 0; i < all.Length; i++)
                {
                    // Destroying the holder can take the gun along, so each is checked for being
                    // alive. The short run after it lets the survivors update without the one that
                    // is gone.
                    all[(first + i) % all.Length].IfAlive()?.DestroySelf();
                    game.Run(0.1f);
                }
            }
        }
    }
}
