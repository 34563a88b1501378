/*
 * Plays guns and melee weapons through simulated keys and mouse, then checks shot counts, health,
 * ragdoll state, paint and positions. A test starts its own PlayedGame, arms the player through
 * PickUp, Ready or GrabItem, and stages targets relative to the player with game.Ahead. Forward is
 * towards smaller Z, so a thing knocked away from the shooter loses Z and a wall's near face has
 * the larger Z. Positions that a later check compares with are read before the shots that move
 * things.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Props;
using Tarnwick.Data.Weapons;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;

public sealed class FirearmScenarios
{
    [Scenario("guns-rifle")]
    public void ARifleIsRaisedFiresTenRoundsASecondKicksEmptiesAndReloads()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        Shooting.Wall(game.Ahead(9f));
        RangeWeapon rifle = game.PickUp<RangeWeapon>(Firearms.Rifle);
        List<float> shots = [];
        rifle.Shoted += _ => shots.Add(Clock.Time);
        game.Picture("carried");

        // The first click on a lowered gun only raises it, so no shot may have been recorded after
        // 0.6 seconds.
        game.Press(MouseButton.Left);
        game.Run(0.6f);
        Assert.Empty(shots);

        game.AimAt(game.Ahead(8.5f) + Vector3.Up);
        float pitch = game.View.Forward.Y;
        // At 0.1 seconds a round, shots fall at 0, 0.1 and so on to 0.9, so 0.91 seconds takes in
        // the tenth and stops short of an eleventh.
        game.Hold(MouseButton.Left, seconds: 0.91f);
        game.Picture("firing");
        Assert.Equal(10, shots.Count);
        Assert.Equal(0.9f, shots[^1] - shots[0], tolerance: 0.02f);
        Assert.True(game.View.Forward.Y > pitch + 0.04f);
        Assert.Equal(10, Scene.FindAll<ImpactDecal>().Count);
        Assert.True(game.Sees("20 / 30"));

        // The 20 rounds left last about 2 seconds, so the magazine runs dry inside this hold. With
        // the button still down, the rest of it must show a reload and no 31st shot.
        game.Hold(MouseButton.Left, seconds: 2.8f);
        Assert.Equal((30, true), (shots.Count, game.Player.ReloadIsPlaying()));
        game.Picture("reloading");
        game.RunUntil(() => rifle.CurrentAmmoCount == 30, seconds: 2f);
        Assert.Equal(Humanoid.ReferenceHealth, game.Player.Health());
    }

    [Fact]
    public void ARoundGoesToTheCrosshairHoweverFastThatGotThere()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Ready<RangeWeapon>(Firearms.Pistol);
        foreach (float yaw in (float[])[-50f, 50f])
        {
            Humanoid person = game.Bystander(game.Ahead(8f));
            game.AimAt(person.PlaceOf(HumanBone.UpperChest));
            // The view swings away, settles for half a second and swings back, and the click
            // follows with no run in between. A round sent along the gun's earlier direction would
            // miss the person.
            game.Look(yaw: -yaw);
            game.Run(0.5f);
            game.Look(yaw: yaw);
            game.Press(MouseButton.Left);
            Assert.InRange(person.Health(), 0, 99);
            person.DestroySelf();
        }
    }

    [Scenario("guns-wounds")]
    public void ShotsWoundPushAndKillPeopleStandingOrFallenAndAHeadShotKillsAtOnce()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Ready<RangeWeapon>(Firearms.Pistol);
        (Humanoid first, Humanoid second) = (game.Bystander(game.Ahead(5f)), game.Bystander(game.Ahead(5f, right: 2.5f)));
        Body crate = game.Crate(game.Ahead(5f, right: -2.5f));
        (Vector3 stood, Vector3 lay) = (first.PlaceOf(HumanBone.Hips), crate.Position);

        game.FireAt(stood + Vector3.Up * 0.3f);
        game.Picture("hit");
        game.Run(1f);
        // One body hit must wound yet leave at least 50 health, whereas the head shot on the
        // second person must kill with one round.
        Assert.InRange(first.Health(), 50, 99);
        Assert.True(first.IsRagdollFalling && first.PlaceOf(HumanBone.Hips).Z < stood.Z - 0.2f);
        Assert.False(first._skinMeshRenderer!.Paint.IsEmpty);
        // The hips are located again for each shot because the falling body moves. The loop ends
        // at death or after eight rounds.
        for (int shot = 0; shot < 8 && !first.IsDead; shot++)
            game.FireAt(first.PlaceOf(HumanBone.Hips));
        Assert.True(first.IsDead);

        game.FireAt(second.PlaceOf(HumanBone.Head));
        Assert.True(second.IsDead);
        game.FireAt(lay);
        game.Run(0.8f);
        Assert.True(crate.Position.Z < lay.Z - 0.15f);
        game.Picture("after");

        // The view comes round the side of somebody so close.
        Humanoid third = game.Bystander(game.Ahead(0.5f));
        // Aiming moves the view, which in turn shifts the line to so near a head, so the aim is
        // repeated to let it settle before the shot.
        for (int turn = 0; turn < 3; turn++)
            game.AimAt(third.PlaceOf(HumanBone.Head));
        game.FireAt(third.PlaceOf(HumanBone.Head));
        Assert.True(third.IsDead);
        third.DestroySelf();

        game.Press(Key.X);
        Humanoid fourth = game.Bystander(game.Ahead(1f));
        game.FireAt(fourth.PlaceOf(HumanBone.Head));
        Assert.True(fourth.IsDead);
    }

    [Scenario("guns-swap")]
    public void FiveGunsAreSwappedByTheirKeysAndOneStowedInItsPauseStillFires()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        WeaponEntity[] kinds = [Firearms.SniperRifle, Firearms.Pistol, Firearms.Rifle, Firearms.Shotgun, Firearms.MachineGun];
        // Guns are readied in slot order, so guns and keys share an index: the sniper rifle
        // answers to Digit1 and the machine gun to Digit5.
        RangeWeapon[] guns = [.. kinds.Select(kind => game.Ready<RangeWeapon>(kind))];
        Key[] keys = [Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4, Key.Digit5];

        // Slot 0 comes twice with only the pistol between, so the sniper rifle is put away
        // straight after its shot and must fire again on its return.
        foreach (int slot in (int[])[0, 1, 0, 2, 3, 4])
        {
            game.Press(keys[slot]);
            Assert.Same(guns[slot], game.Player.CurrentGrabbedObject);
            // In Relax mode a click raises the gun instead of firing. Rounds are counted after
            // this, so the raising click cannot be mistaken for the shot.
            if (game.Player.CombatMode == CombatMode.Relax)
                game.Press(MouseButton.Left);
            game.Run(0.3f);

            int rounds = guns[slot].CurrentAmmoCount;
            game.Press(MouseButton.Left);
            game.Picture($"firing-{slot}");
            Assert.Equal(rounds - 1, guns[slot].CurrentAmmoCount);
        }

        game.Press(Key.P);
        game.Run(1.5f);
        Assert.Null(game.Player.CurrentGrabbedObject);
        Assert.InRange(guns[4].Transform.Position.Y, 0f, 0.3f);
    }

    [Fact]
    public void AGunPressedAgainstAWallNeitherShootsNorDropsThroughIt()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        RangeWeapon gun = game.Ready<RangeWeapon>(Firearms.SniperRifle);
        Vector3 wall = game.Ahead(2f);
        Shooting.Wall(wall);
        game.Hold(Key.W, seconds: 1.5f);
        // The near face lies 0.5 towards the player from the wall's centre. A shot point within
        // 0.05 of it shows that the round met the wall and did not start beyond it.
        float face = wall.Z + 0.5f, struck = 0f;
        gun.Shoted += shot => struck = shot.ShotPoint.Z;
        game.Press(MouseButton.Left);
        Assert.Equal(face, struck, tolerance: 0.05f);

        game.Press(Key.P);
        game.Run(1f);
        Assert.True(gun.Transform.Position is { Y: < 0.3f } place && place.Z > face);
    }

    [Fact]
    public void AGiantShootsWhatStandsBeforeHimAndAGunThatFellsHimStopsFiring()
    {
        using var game = PlayedGame.StartIn();
        Humanoid giant = game.Become(CharactersContent.Citizen, new Vector3(0f, 0f, -60f));
        giant.SetSize(HumanoidSize.Giant);
        RangeWeapon rifle = game.Spawn<RangeWeapon>(Firearms.Rifle, game.Ahead(3f));
        giant.GrabItem(rifle);
        game.Press(Key.V);
        Humanoid victim = game.Bystander(game.Ahead(6f));
        game.Run(1f);
        game.FireAt(victim.PlaceOf(HumanBone.Hips));
        game.Run(0.5f);
        Assert.True(victim.IsDead && !giant.IsRagdollFalling);

        int rounds = rifle.CurrentAmmoCount;
        // The knockout happens inside the first shot's event. A rifle held for a second would
        // otherwise spend about ten rounds, so exactly one spent shows that falling stops the
        // fire.
        rifle.Shoted += _ => giant.RagdollKnockout();
        game.Hold(MouseButton.Left, seconds: 1f);
        Assert.Equal(rounds - 1, rifle.CurrentAmmoCount);
    }

    [Fact]
    public void WoundsShowOnClothesAndOnALimbThatComesOff()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Ready<RangeWeapon>(Firearms.Pistol);
        Humanoid soldier = game.Spawn<Humanoid>(CharactersContent.Soldier, game.Ahead(4f));
        game.Run(0.5f);
        game.FireAt(soldier.PlaceOf(HumanBone.UpperChest));
        // The body's own renderer is excluded, so the paint must be on another mesh the soldier
        // wears.
        Assert.Contains(soldier.GetAllInChildren<SkinnedVisual>(), mesh => mesh != soldier._skinMeshRenderer && !mesh.Paint.IsEmpty);

        soldier.DetachLeftLeg();
        game.Run(3f);
        game.FireAt(soldier.PlaceOf(HumanBone.LeftLowerLeg));
        Assert.Contains(soldier.InjuryLimbs, limb => !limb.SkinnedMeshRenderer!.Paint.IsEmpty);
    }

    [Scenario("guns-melee")]
    public void TheBatFellsOnceASwingAndTheSwordSevers()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Hold(Key.W, seconds: 1f);
        game.Run(0.6f);

        Humanoid batted = Swing(MeleeWeapons.Bat);
        Assert.Equal(65, batted.Health());
        Assert.True(batted.IsRagdollFalling);
        batted.DestroySelf();

        Humanoid cut = Swing(MeleeWeapons.Sword);
        Assert.Contains(cut.InjuryLimbs, limb => limb.Detached);
        cut.DestroySelf();

        InteractableObject melon = game.Spawn(Breakables.Melon, game.Ahead(0.9f));
        bool isReached = false;
        ((MeleeWeapon)game.Player.CurrentGrabbedObject!).Hitted += hit => isReached |= hit.Collider!.Body == melon.Rigidbody;
        game.Press(MouseButton.Left);
        game.RunUntil(() => isReached, seconds: 1f);
        game.Picture("reaches-the-ground");
        Assert.Equal(Humanoid.ReferenceHealth, game.Player.Health());

        // Arms the player, stages a fresh person 1.4 ahead and strikes once, returning the victim
        // for the caller to check and destroy. Only hits on that person's colliders are counted.
        Humanoid Swing(WeaponEntity kind)
        {
            MeleeWeapon weapon = game.PickUp<MeleeWeapon>(kind);
            Humanoid victim = game.Bystander(game.Ahead(1.4f));
            int blows = 0;
            weapon.Hitted += hit => blows += hit.Collider!.GetInParents<Humanoid>() == victim ? 1 : 0;
            game.Look(yaw: -70);
            game.Picture($"{kind.Name}-held");
            game.Look(yaw: 70);
            game.Press(MouseButton.Left);
            game.RunUntil(() => blows > 0, seconds: 1f);
            game.RunFrames(3);
            game.Picture($"{kind.Name}-lands");
            // The swing is run out after first contact, so a second hit from it would make the
            // count 2 and fail the check.
            game.Run(0.8f);
            Assert.Equal(1, blows);
            return victim;
        }
    }

    [Fact]
    public void ASwordCutsSomeoneWhoseShoulderItsHolderTouchesOrWhoIsRunAt()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.PickUp<MeleeWeapon>(MeleeWeapons.Sword);
        // This is about 0.63 from the player and mostly to the side, so the victim is beside the
        // holder rather than in front.
        Humanoid victim = game.Bystander(game.Ahead(0.3f, right: 0.55f));
        game.FireAt(victim.PlaceOf(HumanBone.UpperChest));
        game.Run(0.8f);
        Assert.True(victim.Health() < Humanoid.ReferenceHealth);
        victim.DestroySelf();

        // The crosshair slips off them before the blow lands.
        victim = game.Bystander(game.Ahead(5f));
        game.AimAt(victim.PlaceOf(HumanBone.UpperChest));
        // W stays down through the blow, so the player is still running while the sword swings.
        game.KeyDown(Key.W);
        game.RunUntil(() => Vector3.Distance(game.PlayerPosition, PlayedGame.PositionOf(victim)) < 1.2f);
        game.Press(MouseButton.Left);
        game.Run(0.8f);
        Assert.True(victim.Health() < Humanoid.ReferenceHealth);
    }
}
