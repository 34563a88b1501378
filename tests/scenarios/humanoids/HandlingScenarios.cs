/*
 * Checks what people hold, wear, sit in and aim at, and that they cope with being hidden,
 * destroyed or built from catalogue entries. Most scenarios use a Gym, while the factory scenario
 * needs a PlayedGame because it spawns by entity. Garment and Gun at the end build the simplest
 * clothes and weapon that work, wiring by hand the references that the components read. Several
 * checks depend on what was done just before, so steps within a scenario cannot be reordered
 * freely.
 */
namespace Tarnwick.Scenarios.Humanoids;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using Tarnwick.Data.People.Clips;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

public sealed class HandlingScenarios
{
    [Fact]
    public void SlotsFollowWhatTheHandsDo()
    {
        using var gym = new Gym();
        Humanoid person = gym.Person();
        RangeWeapon[] guns = [.. Enumerable.Range(0, 6).Select(_ => Template.Build(Gun).Instantiate().Require<RangeWeapon>())];
        // One letter per slot, from the state's name: E for Empty, H for Hided, S for Selected.
        string Slots() => string.Concat(person.InventorySlots.Select(slot => slot.State.ToString()[0]));

        Array.ForEach(guns, person.GrabItem);
        // Five slots take the first five guns. The sixth finds no room, so it replaces the gun in
        // the selected slot, and guns[4] is left without a parent.
        Assert.Equal(("HHHHS", guns[5], null), (Slots(), person.InventorySlots[4].InteractableObject, guns[4].Transform.Parent));
        // Guns put away stop running; the dropped one and the one in the hands run.
        Assert.Equal([false, false, false, false, true, true], guns.Select(gun => gun.IsRunning));

        person.GrabObjectFromInventory(1);
        person.Throw();
        // Selecting slot 1 hides slot 4, and the throw then empties slot 1.
        Assert.Equal("HEHHH", Slots());

        person.GrabObjectFromInventory(2);
        // Another person takes the gun straight out of this one's hands, and the next line
        // destroys one that is put away. Both slots, 2 and 3, must notice and become empty.
        gym.Person(Vector3.Right * 3f).GrabItem(guns[2]);
        guns[3].SceneObject.DestroyNow();
        Assert.Equal(("HEEEH", false), (Slots(), person.HasGrabbedObject));

        person.GrabObjectFromInventory(0);
        person.Kill();
        person.GrabObjectFromInventory(4);
        // Death drops the gun in slot 0, and a dead person can no longer draw the one in slot 4,
        // which stays hidden.
        Assert.Equal(("EEEEH", false), (Slots(), person.HasGrabbedObject));
    }

    [Scenario("humanoid-gun")]
    public void AimsReloadsAndDropsAGunInMidSwitch()
    {
        using var gym = new Gym();
        Humanoid person = gym.Person();
        RangeWeapon gun = Template.Build(Gun).Instantiate().Require<RangeWeapon>();
        person.GrabItem(gun);
        gym.Engine.Run(0.3f);
        gym.Picture("lowered", person, new Vector3(2f, 0.6f, 2f));
        // Captures where the gun really hangs relative to the same bone, which must agree with the
        // pose that was asked for. The bone has to be set before the capture.
        var measured = new HandlingPose { TargetBone = gun.RelaxPose.TargetBone };
        measured.CapturePose(gun);
        VectorAssert.Near(gun.RelaxPose.Position, measured.Position, within: 0.01f);
        VectorAssert.Near(gun.RelaxPose.Rotation, measured.Rotation, within: 1f);

        var mark = new Vector3(8f, 5f, 20f);
        person.SetMovementMode(MovementMode.Strafing);
        person.SetCombatMode(CombatMode.Concentrated, immediate: false);
        person.SetAimingMode(AimingMode.FullAim, immediate: false);
        person.LookAtPoint(mark);
        gym.Engine.Run(0.6f);
        gym.Picture("aimed", person, new Vector3(2.6f, 0.6f, 0.6f));
        // The muzzle itself must point at the mark to within half a degree, so it is not enough
        // for the person to look there.
        Assert.InRange(Maths.Angle(gun.ShotPosition.Forward, mark - gun.ShotPosition.Position), 0f, 0.5f);
        Assert.InRange(Vector3.Distance(person.Animator.Bone(HumanBone.RightHand)!.Position, gun.RightHandIK.Position), 0f, 0.02f);

        person.Shot();
        person.PlayReload();
        gym.Engine.Run(0.5f);
        person.SetCombatMode(CombatMode.Concentrated, immediate: false);
        // One shot leaves 29 of 30. Changing the combat mode 0.5 s into the reload cancels it, so
        // no ammunition may have been added.
        Assert.Equal((29, false), (gun.CurrentAmmoCount, person.ReloadIsPlaying()));

        person.PlayReload();
        gym.Engine.Run(0.7f);
        gym.Picture("reloading", person, new Vector3(2f, 0.6f, 2f));
        gym.Engine.Run(1.3f);
        // Left alone for 2 s the reload completes, and the gun must also be back on its usual
        // handle.
        Assert.Equal((30, person._weaponHandle.Handle), (gun.CurrentAmmoCount, gun.Transform.Parent));

        person.SetCombatMode(CombatMode.Concentrated, immediate: false);
        // Two frames are too few for the change of mode to finish, so the throw comes in the
        // middle of it.
        gym.Engine.RunFrames(2);
        person.Throw();
        gym.Engine.Run(1.5f);
        Assert.InRange(gun.Transform.Position.Y, -0.1f, 0.15f);
        Assert.Equal(1.3f, gun.Transform.Position.Horizontal.Length(), 0.2f);
    }

    [Fact]
    public void NewClothesReplaceThoseOnTheSameParts()
    {
        using var gym = new Gym();
        Humanoid person = gym.Person();
        Cloth Wear(params ClothPart[] parts)
        {
            // Each call makes a new garment and puts it on at once.
            Cloth cloth = Template.Build(() => Garment(parts)).Instantiate().Require<Cloth>();
            person.EquipItem(cloth);
            return cloth;
        }

        (Cloth hat, Cloth shirt) = (Wear(ClothPart.Hat), Wear(ClothPart.Shirt));
        Cloth overalls = Wear(ClothPart.Shirt, ClothPart.Pants);
        person.EquipItem(hat);
        gym.Engine.RunSteps(3);
        // The overalls cover the shirt's part and so push it off, while the hat shares no part
        // with them. Wearing the hat a second time neither adds it again nor changes the order.
        Assert.Equal([hat, overalls], person.EquippedClothes);
        // Clothes taken off become loose objects again, moved by physics.
        Assert.Equal((false, false), (shirt.IsEquipped, shirt.Rigidbody!.IsKinematic));
        Assert.Equal(1.3f, shirt.Transform.Position.Z, 0.05f);
        // One mesh for each garment still worn; one left over from the shirt would make it three.
        Assert.Equal(2, person._meshesRoot.Children.Count(child => child.Name.EndsWith("_enquiped", StringComparison.Ordinal)));

        person.DestroySelf();
        gym.Engine.RunFrames();
        // Worn clothes go with their owner, and only the shirt, which was already on the ground,
        // is left.
        Assert.Equal([shirt], Scene.FindAll<Cloth>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void RidesInASeatAndLeavesIt(bool isThrownOut)
    {
        using var gym = new Gym();
        Humanoid driver = gym.Person();
        Vehicle cart = new SceneObject("Cart").Add(new CodeBase.Gameplay.Entities._Base.Vehicle());
        var seat = new DriverSetup
        {
            PelvisRoot = cart.SceneObject.AddChild("Seat", Vector3.Up * 1.5f).Transform,
            LeftHandIKRoot = cart.SceneObject.AddChild("Wheel", new Vector3(-0.2f, 1.7f, 0.25f)).Transform,
            ExitPoint = cart.SceneObject.AddChild("Exit", Vector3.Left * 2f).Transform,
        };
        int exits = 0;
        driver.DriveBreaked += () => exits++;
        driver.Drive(seat, cart);
        // The cart jumps 30 m after boarding, so the checks below pass only if the driver is
        // carried along with the seat.
        cart.Transform.Position = Vector3.Forward * 30f;
        gym.Engine.Run(2f);
        Assert.InRange(Vector3.Distance(driver.Animator.Bone(HumanBone.LeftHand)!.Position, seat.LeftHandIKRoot.Position), 0f, 0.02f);
        Assert.InRange(Vector3.Distance(driver.RagdollAnimator.Anchor.Body.Position, seat.PelvisRoot.Position), 0f, 0.25f);

        (driver.StopDriveRagdollIsEnabled, driver.StopDriveRagdollVelocity) = (isThrownOut, Vector3.Forward * 10f);
        // How the driver leaves is read from the two properties set just before, so they have to
        // be in place by now.
        driver.StopDrive(activateAI: false);
        gym.Engine.Run(0.5f);
        // The event is raised once in both cases. Someone who climbed out can drive again at once,
        // but someone thrown out is still falling and cannot.
        Assert.Equal((1, isThrownOut, !isThrownOut, null), (exits, driver.IsRagdollFalling, driver.CanDrive, driver.Transform.Parent));
        // Stepping out leaves the driver beside the cart at 30, while being thrown at 10 m/s
        // carries them about 4 m further in half a second.
        Assert.Equal(isThrownOut ? 34f : 30f, driver.Transform.Position.Z, 0.8f);
    }

    [Fact]
    public void TheSensorFollowsTheNearestTargetAndForgetsADestroyedOne()
    {
        using var gym = new Gym();
        Humanoid[] people = [.. new[] { 0f, 2f, 8f, 5f }.Select(x => gym.Person(Vector3.Right * x))];
        (people[2].ResourceID, people[3].ResourceID) = ("far", "near");
        AimTargetsSensor sensor = people[0].AimTargetsSensor;
        sensor.Tags = AimTargetTag.LivingBeing;
        sensor.Activate();
        gym.Engine.Run(0.5f);
        Assert.Same(people[3], sensor.NearestTarget);

        people[3].DestroySelf(5f);
        gym.Engine.Run(0.6f);
        // The sensor must let go within 0.6 s and fall back on the one target that remains.
        Assert.Equal([people[2]], sensor.Targets);
        Assert.Same(people[2], sensor.NearestTarget);
    }

    [Fact]
    public void SurvivesBeingHiddenOrDestroyedAtAnyMoment()
    {
        using var gym = new Gym();
        // Destroyed before a single frame has run, so with its initialization not yet finished.
        Template.Build(() => PersonTemplate.Build(Gym.Hero)).Instantiate().DestroyNow();
        Humanoid person = gym.Person();
        person.SetSize(HumanoidSize.Gnome);
        // Hidden straight after the change of size, so that both have to come through the second
        // activation.
        person.Deactivate();
        person.Activate();
        gym.Engine.RunUntil(() => person.IsInitialized);
        // Equal counts show that activating again did not give the limbs a second set of parts.
        Assert.Equal(person.RagdollRigidbodies.Count, person.GetAllInChildren<LimbPart>().Count);
        Assert.All(person.RagdollColliders, collider => Assert.NotNull(collider.Get<IDamageable>()));
        person.RagdollAnimator.Anchor.Require<LimbPart>().TakeDamage(new Damage(12.9f));
        // Only whole points are taken: 12.9 costs 12, which leaves 88 and not 87.
        Assert.Equal((88, HumanoidSize.Gnome), (person.HealthContainer.CurentHealth, person.Size));

        (Humanoid carrier, Humanoid other) = (gym.Person(Vector3.Back), gym.Person(Vector3.Right));
        carrier.GrabCharacter(other);
        gym.Engine.Run(0.2f);
        // First the one being carried disappears, then, with the next person, the carrier. Neither
        // may leave the other stuck, so the person has to get up at the end.
        other.DestroySelf();
        gym.Engine.Run(0.5f);
        carrier.GrabCharacter(person);
        carrier.DestroySelf();
        gym.Engine.RunUntil(() => person.IsGettingUp, 15f);
    }

    [Fact]
    public void TheFactoryDressesArmsAndSkinsAPerson()
    {
        using var game = PlayedGame.StartIn("Plane");
        ClothEntity hat = Catalogue.Entry(new ClothEntity { ID = "test hat", Name = "Hat" }, () => Garment(ClothPart.Hat));
        ResourceEntity gun = Catalogue.Entry(new ResourceEntity { ID = "test gun", Name = "Gun" }, Gun);
        CharacterEntity guard = Catalogue.Entry(
            new CharacterEntity
            {
                ID = "test guard",
                Name = "Guard",
                Clothes = [hat],
                WeaponsInToolbarSlots = [gun, gun],
                RandomRaces = [Race.Euro],
            },
            () => PersonTemplate.Build(Gym.Plain with { Skins = [(Race.None, Mannequin.Plain), (Race.Euro, Gym.Hero.Mannequin)] }));
        // Has to happen before the spawn. The guard's only race is Euro, so the random choice
        // always gives the same skin.
        Catalogue.Register(hat, gun, guard);

        Humanoid person = game.Spawn<Humanoid>(guard, Vector3.Back * 10f);
        Assert.Equal(("Guard", 1), (person.SceneObject.Name, person.EquippedClothes.Count));
        // Two guns are listed: the first is taken in hand, the second put away, and the third slot
        // stays empty.
        Assert.Equal([SlotState.Selected, SlotState.Hided, SlotState.Empty], person.InventorySlots.Take(3).Select(slot => slot.State));
        Assert.Same(Gym.Hero.Mannequin.Limb(PersonLimb.Head).Mesh, person.InjuryLimbs[4].SkinnedMeshRenderer!.Mesh);

        person.SetStickmanAll(new Guid("0123456789abcdef0123456789abcdef"), "Bob", new Texture(200, 100), null);
        Assert.Equal("SM+Bob+01234567-89ab-cdef-0123-456789abcdef", person.MakeStickmanFullName());
        // The face takes the proportions of its texture: 100 high by 200 wide gives 0.5.
        Assert.Equal(0.5f, person._faceTransform.LocalScale.Y / person._faceTransform.LocalScale.X);
    }

    private static SceneObject Garment(params ClothPart[] parts)
    {
        Cloth cloth = new EntityTemplate("Garment", Shapes.Box(0.3f, 0.1f, 0.3f)).Build(new Cloth { ClothData = { Parts = [.. parts] } });
        // The cloth reads its body from this field, so it must be filled in here before anyone
        // wears or drops it.
        cloth._rigidbody = cloth.Require<Body>();
        return cloth.SceneObject;
    }

    private static SceneObject Gun()
    {
        RangeWeapon gun = new EntityTemplate("Gun", Shapes.Box(0.05f, 0.08f, 0.6f).At(0f, 0.06f, 0.15f)).Build(new RangeWeapon
        {
            RelaxPose = Hold(new Vector3(0.1f, -0.15f, 0.25f), new Vector3(20f, -45f, 0f)),
            AimPose = Hold(new Vector3(0.14f, 0.06f, 0.28f), Vector3.Zero),
            _reloadAction = CharacterAction.Of(HandlingClips.ReloadLongGun),
        });
        SceneObject root = gun.SceneObject;
        gun._rigidbody = root.Require<Body>();
        // The box is 0.6 long and centred at 0.15, so its front end is at 0.15 + 0.3 = 0.45, level
        // with its middle at a height of 0.06.
        gun._shotPosition = root.AddChild("Muzzle", new Vector3(0f, 0.06f, 0.45f)).Transform;
        gun.RightHandIK = root.AddChild("Grip", new Vector3(0.03f, 0f, -0.07f)).Transform;
        gun.LeftHandIK = root.AddChild("Fore grip", new Vector3(-0.04f, 0f, 0.1f)).Transform;
        return root;

        // Both poses hang from the upper chest and pull both hands to the gun, so they differ only
        // in position and rotation.
        static HandlingPose Hold(Vector3 position, Vector3 rotation) => new()
        {
            TargetBone = HumanBone.UpperChest,
            Position = position,
            Rotation = rotation,
            EnableLeftHandIK = true,
            EnableRightHandIK = true,
        };
    }
}
