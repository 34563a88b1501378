/*
 * Plays an older kind of ragdoll character through fighting, carrying, shooting, moving, driving
 * and sitting, and adds two automatons and an area knockout. The constructor loads the scene,
 * spawns the hero at Spot and points the camera at it; xUnit makes a new instance for each test,
 * so no state passes between them, and Dispose ends the game. Tests call the hero's methods, let
 * game time run, and then assert on balance, health, position or what is held. Actions take effect
 * partway through their animation, so the waits between calls are part of what is tested. Rifle
 * and Bench supply a weapon and a seat built in code.
 */
namespace Tarnwick.Scenarios.Older;

using Game.Character;
using Game.DamageSystem;
using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Puppets;

public sealed class CharacterScenarios : IDisposable
{
    /// <summary>
    /// The hero's starting place, from which victims, props and cameras are laid out. Tests also
    /// measure how far things have moved from it.
    /// </summary>
    private static readonly Vector3 Spot = new(6f, 0f, -12f);

    private readonly PlayedGame _game = PlayedGame.StartAt("older-plane");
    private readonly RagdollCharacterController _hero;

    public CharacterScenarios()
    {
        _hero = _game.SpawnCharacter(OlderCharacters.Fighter, Spot);
        // The tests must not begin while the loading window is still up, so up to 5 seconds are
        // given for it to go.
        _game.RunUntil(() => Scene.Find<Game.Older.UILoadingWindow>() is null, seconds: 5f);
        WatchFromTheSide(Spot);
    }

    /// <summary>
    /// Read anew from the puppet at each use, so it follows the hero, unlike Spot.
    /// </summary>
    private Vector3 Place => _hero.Puppet.Position;

    private Vector3 Head => _hero.CharacterAnimator.Animator.Bone(HumanBone.Head)!.Position;

    public void Dispose() => _game.Dispose();

    [Scenario("older-character-fight")]
    public void APunchHurtsAKickFellsAndTheDeadStayDown()
    {
        RagdollCharacterController victim = _game.SpawnCharacter(OlderCharacters.Dummy, Spot + Vector3.Forward * 0.95f, yaw: 180f);
        HealthContainer health = victim.GetInChildren<HealthContainer>()!;
        int deaths = 0;
        victim.HealthEnded += _ => deaths++;
        _game.Run(0.4f);

        _hero.Punch();
        Picture("punch", after: 0.38f);
        _game.Run(1.8f);
        Assert.Equal((88, true), (health.CurentHealth, victim.IsBalanced));

        // The punch may have shifted both figures, so the victim is set down again relative to
        // where the hero is now, just within reach of the kick.
        victim.Puppet.Teleport(Place + Vector3.Forward * 1.05f, Quaternion.FromAngles(0f, 180f, 0f));
        _game.Run(0.2f);
        _hero.Kick();
        Picture("kick", after: 0.5f);
        Assert.False(victim.IsBalanced);
        Assert.True(_hero.IsBalanced);
        // The victim has to be up again first, so that lying down at the end is the work of the
        // fatal shot and not of the kick.
        _game.RunUntil(() => victim.IsBalanced, seconds: 10f);

        // A shot to the head counts threefold.
        victim.GetInChildren<Head>()!.TakeDamage(new Damage(23f, DamageType.Shot, null));
        // The shot takes 23 x 3 = 69, which from the 88 left by the punch would still leave 19.
        // The death therefore also relies on what the kick and the fall took.
        Picture("dead", after: 4f);
        Assert.Equal((1, false, false), (deaths, victim.IsBalanced, victim.Detectable));
        Assert.InRange(victim.TargetAimRoot.Position.Y, 0f, 0.4f);
    }

    [Fact]
    public void NobodyIsFelledByTheirOwnPunchAndAPlacelessWoundIsHeldToo()
    {
        // Tries 16 placings of the victim. The sideways offset cycles through -0.1, 0 and 0.1
        // while the distance grows from 0.87 to 1.005; punch 4, for example, gives 0 and 0.906.
        for (int punch = 0; punch < 16; punch++)
        {
            // Without this the hero could drift between rounds and the offset would no longer be
            // the distance tested.
            _hero.Puppet.Teleport(Spot, Quaternion.Identity);
            Vector3 offset = new((punch % 3 - 1) * 0.1f, 0f, 0.87f + punch * 0.009f);
            RagdollCharacterController victim = _game.SpawnCharacter(OlderCharacters.Dummy, Spot + offset, yaw: 180f);
            _game.Run(0.3f);
            _hero.Punch();
            _game.Run(1.2f);
            Assert.True(_hero.IsBalanced, $"Fell over at {offset}.");
            // Removed so that the next victim does not spawn inside this one.
            victim.SceneObject.Destroy();
        }

        RagdollCharacterController bystander = _game.SpawnCharacter(OlderCharacters.Bystander, Spot + Vector3.Right * 5f);
        Muscle hips = bystander.Puppet.Hips;
        // This damage is given only an amount, with no position to reach for. The left hand must
        // then go to the hips that were hit, at full weight and within 0.3 units.
        hips.Require<HumanBodyPart>().TakeDamage(new Damage(1f));
        _game.Run(0.2f);
        Assert.Equal(1f, bystander._fullBodyIK.LeftHand.PositionWeight);
        Assert.InRange(Vector3.Distance(bystander._fullBodyIK.LeftHand.Target!.Position, hips.Target.Position), 0f, 0.3f);
    }

    [Scenario("older-character-hands")]
    public void ItCarriesThrowsAimsAndDropsWhatItHoldsWhenItFalls()
    {
        InteractableObject pin = _game.SpawnProp(OlderProps.BowlingPin, Spot + Vector3.Forward);
        _game.Run(0.5f);
        _hero.Grab();
        Picture("carry", after: 0.4f);
        _hero.LookAt(Place + new Vector3(0f, 3f, 10f));
        // Throw starts a wind-up and lets go later: 0.3 seconds on, the pin must still be in the
        // hand, and after one more second it must be 6 to 20 units ahead.
        _hero.Throw();
        Picture("throw", after: 0.3f);
        Assert.True(_hero.HasGrabbable);
        _game.Run(1f);
        Assert.InRange(pin.Place.Position.Z - Place.Z, 6f, 20f);

        (InteractableObject rifle, Firearm firearm) = Rifle();
        int shots = 0;
        firearm.Shoted += _ => shots++;
        _hero.Grab(rifle.GetInteractive<IGrabbable>());
        _hero.ApplyCharacterSetup(CharacterStandMode.FullRelax, CharacterMoveMode.Directional);
        Picture("lowered", after: 0.4f);
        Vector3 mark = Place + new Vector3(10f, 12f, 30f);
        _hero.ApplyCharacterSetup(CharacterStandMode.Combat, CharacterMoveMode.Strafe);
        _hero.LookAt(mark);
        Picture("raised", after: 0.8f);
        // Measured from the muzzle rather than the eyes, so the whole pose has to bring the barrel
        // to within 2 degrees of the mark.
        Assert.InRange(Maths.Angle(firearm.ShotPosition.Forward, mark - firearm.ShotPosition.Position), 0f, 2f);
        _hero.Aim(true);
        Picture("sighted", after: 0.4f);

        _hero.Shot();
        // A second call while the gun is already firing must not double the rate. One shot every
        // 0.1 seconds, as 600 a minute gives, makes about ten in 0.95 seconds.
        _hero.Shot();
        _game.Run(0.95f);
        // The fall must also end the shooting. If it went on through the next 0.5 seconds, the
        // count would pass the limit of 10.
        _hero.LoseBalanceByRagdoll();
        _game.Run(0.5f);
        Assert.InRange(shots, 8, 10);
        // A held rifle that stayed kinematic would hang in the air, so the drop has to give it
        // back to the physics.
        Assert.Equal((false, false, false), (_hero.HasGrabbable, _hero.IsAiming, rifle.Rigidbody!.IsKinematic));
    }

    [Scenario("older-character-moves")]
    public void ItRunsCrouchesJumpsAndWearsItsKit()
    {
        WatchFromTheSide(Spot + Vector3.Forward * 4f);
        // Even an input of length 0.1 must bring a run: the hero is expected 3 to 5.5 units along
        // after 0.8 + 0.3 = 1.1 seconds, punch included.
        _hero.Move(new Vector2(0f, 0.1f));
        _game.Run(0.8f);
        _hero.Punch();
        Picture("running-punch", after: 0.3f);
        Assert.InRange(Place.Z - Spot.Z, 3f, 5.5f);
        _hero.StopMoving();
        _hero.Crouch(true);
        Picture("crouch", after: 0.8f);
        // For comparison, the head of a standing character is about 1.57 above its feet.
        Assert.InRange(Head.Y, 0.8f, 1.3f);

        // The first Jump is called from a crouch and must leave the hero on the ground 0.4 seconds
        // later; only the second, from standing, has to lift it.
        _hero.Jump();
        _game.Run(0.4f);
        Assert.True(_hero.Motor.IsOnGround);
        _hero.Jump();
        _game.Run(0.35f);
        Assert.InRange(Place.Y, 0.6f, 2.5f);

        foreach ((int index, SkinID kit) in SkinKits.All.Keys.Index())
        {
            // Sets the kits in two staggered rows. Index 3, for example, stands 1.35 to the side
            // and 5.2 back, while even indexes stand 4 back.
            Vector3 place = Spot + new Vector3(index * 0.45f, 0f, -4f - index % 2 * 1.2f);
            RagdollCharacterController model =
                _game.SpawnCharacter(kit == SkinID.Zombie ? OlderCharacters.Zombie : OlderCharacters.Dummy, place);
            model.Require<ChangeSkin>().SetSkinByNumber(kit);
            // Changing the skin has to replace the one before it, so exactly one may be found.
            Assert.Single(model.GetAllInChildren<Skin>());
        }

        _game.Watch(Spot + new Vector3(2.9f, 2.4f, -0.4f), Spot + new Vector3(2.9f, 0.9f, -4.6f));
        _game.Picture("kits");
    }

    [Fact]
    public void WhatIsDestroyedInMidActionLeavesTheOtherUsable()
    {
        (InteractableObject rifle, _) = Rifle();
        _hero.Grab(rifle.GetInteractive<IGrabbable>());
        // The rifle fires automatically, so it is destroyed while shooting is still going on, and
        // the hero must let go of it without help.
        _hero.Shot();
        rifle.Destroy();
        _game.Run(0.3f);
        Assert.False(_hero.HasGrabbable);

        // A fall swallows the throw's release, which must not block later throws.
        IGrabbable pin = _game.SpawnProp(OlderProps.BowlingPin, Spot + Vector3.Right * 3f).GetInteractive<IGrabbable>()!;
        _hero.Grab(pin);
        _hero.Throw();
        _hero.LoseBalanceByRagdoll();
        // Long enough to get up again; the second grab and throw must start from a balanced hero.
        _game.RunUntil(() => _hero.IsBalanced, seconds: 10f);
        _hero.Grab(pin);
        _hero.Throw();
        // The pin was still held 0.3 seconds into a throw in the carrying test, and here it must
        // be gone by 0.6, so the release falls between the two.
        _game.Run(0.6f);
        Assert.False(_hero.HasGrabbable);

        // Nor does a throw pass on to what is picked up during its wind-up.
        _hero.Grab(pin);
        _hero.Throw();
        // A wait of 0.1 seconds is well inside the wind-up. The full second after the swap
        // outlasts it, so a throw still pending would have cost the hero the rifle.
        _game.Run(0.1f);
        _hero.Grab(Rifle().Entity.GetInteractive<IGrabbable>());
        _game.Run(1f);
        Assert.True(_hero.HasGrabbable);

        _hero.Grab(pin);
        _hero.Require<InteractableObject>().Destroy();
        _game.Run(0.2f);
        // When the holder is destroyed, the pin must outlive it, count as free and move by physics
        // again.
        Assert.True(pin.VisualRoot.IsAlive() && !pin.IsGrabbed && !pin.GrabbableRigidbody.IsKinematic);
    }

    [Fact]
    public void SwitchedOffAndOnItIsStillThereAndSeen()
    {
        _hero.SceneObject.SetActive(false);
        _game.RunFrames(2);
        _hero.SceneObject.SetActive(true);
        _game.Run(0.3f);
        Assert.InRange(Vector3.Distance(Place, Spot), 0f, 0.2f);
        Assert.True(Assert.Single(_hero.GetAllInChildren<Skin>()).IsActive);
    }

    [Fact]
    public void ADriverLeavesItsSeatStandingOrFlying()
    {
        Vector3 door = Spot + Vector3.Left * 6f;
        _hero.Drive(DriverDriveArgs.Make(null));
        _game.Run(0.3f);
        // While driving, the character's visible body is switched off; StopDrive has to bring it
        // back.
        Assert.False(_hero.AnimatorRoot.SceneObject.IsActive);
        _hero.StopDrive(DriverStopDriveArgs.Make(null).WithPosition(door));
        _game.Run(1f);
        Assert.True(_hero.IsBalanced);
        // The door position is where the feet go, so a standing head belongs about 1.57 above it.
        Assert.InRange(Vector3.Distance(Head, door + Vector3.Up * 1.57f), 0f, 0.3f);

        _hero.Drive(DriverDriveArgs.Make(null));
        // Leaving with a velocity throws the driver out as a ragdoll. At 10 units a second for 0.6
        // seconds it would cover 6, inside the range of 3 to 8 that allows for drag and tumbling.
        _hero.StopDrive(DriverStopDriveArgs.Make(null).WithPosition(door + Vector3.Up).WithUnpinAndVelocity(Vector3.Back * 10f));
        _game.Run(0.6f);
        Assert.False(_hero.IsBalanced);
        Assert.InRange(door.Z - Head.Z, 3f, 8f);
    }

    [Scenario("older-character-seat")]
    public void ItSitsWithItsLimbsOnTheSeatsTargetsAndRidesAlong()
    {
        var bench = new Bench(Spot + new Vector3(0f, 0.1f, 0.5f));
        _hero.Drive(DriverDriveArgs.Make(bench));
        _game.Run(0.2f);
        // The seat moves only after the hero has sat down, so limbs placed once at the start would
        // be left 0.5 units behind.
        bench.DriverData.Parent.Position += Vector3.Forward * 0.5f;
        Picture("seated", after: 0.2f);
        // Fetched before the hero is destroyed, because the last check needs a reference to the
        // body that does not go through the hero.
        RigAnimator figure = _hero.CharacterAnimator.Animator;
        Assert.InRange(Vector3.Distance(figure.Bone(HumanBone.LeftHand)!.Position, bench.DriverData.LeftHandIK.Position), 0f, 0.03f);
        Assert.InRange(Vector3.Distance(figure.Bone(HumanBone.RightFoot)!.Position, bench.DriverData.RightFootIK.Position), 0f, 0.03f);

        // Deleted in the seat, the driver takes its body along.
        _hero.SceneObject.Destroy();
        _game.RunFrames(2);
        Assert.False(figure.IsAlive());
    }

    [Scenario("older-automatons")]
    public void TheWalkerWalksAndJumpsAndTheSparringDummyHitsWhoeverStandsBeforeIt()
    {
        InteractableObject sparring = _game.SpawnProp(Automatons.SparringDummy, Spot + Vector3.Forward * 1.1f, yaw: 180f);
        _game.RunUntil(() => _hero.Require<CharacterDamageSystem>().LastDamageSender is not null, seconds: 4f);
        Picture("sparring", after: 0.05f);
        // The sender is compared by hierarchy, since the blow may be credited to a part of the
        // dummy, such as a limb, and not to its root.
        Assert.True(_hero.Require<CharacterProxyData>().LastDamageSender!.IsWithin(sparring.Root));
        Assert.False(_hero.GetInChildren<Skin>()!.Paintable!.Visual!.Paint.IsEmpty);
        sparring.Destroy();

        InteractableObject walker = _game.SpawnProp(Automatons.Walker, Spot + new Vector3(-1f, 0f, -1.5f), yaw: 90f);
        CharacterMovement legs = walker.GetInteractive<CharacterMovement>()!;
        // The direction is in world space, so the walker goes along Z although it is turned 90
        // degrees. From -1.5 to between 1.2 and 1.8 is 2.7 to 3.3 units in 1 second, and the 5
        // upward must not slow it.
        legs.Move(new Vector3(0f, 5f, 1f), local: false);
        Picture("walker", after: 1f);
        Assert.InRange(walker.Place.Position.Z - Spot.Z, 1.2f, 1.8f);
        Assert.Equal(MovementState.Walking, legs.CurentMovementState);

        int jumps = 0;
        legs.Jumped += () => jumps++;
        legs.Crouch(true);
        // Three calls with no time between them must make one jump, and that jump has to end the
        // crouch.
        for (int i = 0; i < 3; i++)
            legs.Jump();

        _game.Run(0.25f);
        Assert.Equal((1, false, MovementState.Jumping), (jumps, legs.IsCrouching, legs.CurentMovementState));
        walker.GetInteractive<IHealth>()!.EndHealth();
        Assert.False(walker.GetInteractive<ITarget>()!.Detectable);
    }

    [Fact]
    public void ASuperhumansBurstFellsAPuppetAndTossesIt()
    {
        // The burst is used without any character around it: Construct gets a bare animator 1 unit
        // to the hero's left as its source.
        var burst = new Core.Systems.InteractableSystem.SupermanAreaKnockout { _forceScale = 3f };
        RigAnimator source = new SceneObject("Source") { Transform = { Position = Spot + Vector3.Left } }.Add<RigAnimator>();
        burst.Construct(source.Transform, source);
        burst.Knockout();
        _game.Run(0.4f);
        Assert.False(_hero.IsBalanced);
        Assert.InRange(_hero.Puppet.Hips.Body.Position.Y, 1.3f, 5f);
    }

    /// <summary>
    /// Builds an automatic rifle as a template and returns an instance lying 2 units to the right
    /// of Spot. Each call makes a separate weapon, so a test may destroy one and ask for another.
    /// </summary>
    private static (InteractableObject Entity, Firearm Firearm) Rifle()
    {
        Shape shape = GunParts.Grip(Palette.Charcoal) + GunParts.Stock(Palette.Wood) + GunParts.Barrel(-0.06f, 0.55f, 0.02f);
        InteractableObject template = Template.Build(() =>
        {
            InteractableObject gun = new EntityTemplate("Rifle", shape) { Mass = 3f, IsGrabbable = true }.BuildOlder();
            Grabbable grabbable = gun.GetInteractive<Game.InteractiveSystem.Grabbable>()!;
            // The muzzle, sight and support hand are children of the visual model, so they stay in
            // place on the gun however it is carried.
            SceneObject model = grabbable.VisualRoot.SceneObject;
            grabbable.GrabbableParameters = Holds.Rifle;
            grabbable.RightHandHandle.LocalPosition = GunParts.GripCentre;
            var firearm = new Firearm { ShotPosition = model.AddChild("Muzzle", new Vector3(0f, GunParts.Bore, 0.56f)).Transform };
            firearm.FirearmParameters = new FirearmParameters
            {
                ShotingType = ShotingType.Auto,
                Firerate = 600f,
                Scopes = [model.AddChild("Sight", Vector3.Up * 0.11f).Transform],
                AnimData = { LeftHandTarget = model.AddChild("Support", new Vector3(-0.05f, 0f, 0.16f)).Transform },
            };
            return gun.With(firearm);
        });
        InteractableObject rifle = template.Instantiate(Spot + Vector3.Right * 2f, Quaternion.Identity);
        return (rifle, rifle.GetInteractive<Firearm>()!);
    }

    private void WatchFromTheSide(Vector3 spot) =>
        _game.Watch(spot + new Vector3(2.4f, 1.4f, 1.3f), spot + new Vector3(0f, 0.95f, 0.7f));

    /// <summary>
    /// Game time runs before the picture is taken, so the delay counts towards the timing of the
    /// assertions that follow.
    /// </summary>
    private void Picture(string name, float after)
    {
        _game.Run(after);
        _game.Picture(name);
    }

    /// <summary>A vehicle that is nothing but a seat.</summary>
    private sealed class Bench : Capability, IVehicle
    {
        /// <summary>
        /// The limb targets are children of the seat, so moving the seat moves them all. The seat
        /// also serves as both target roots.
        /// </summary>
        public Bench(Vector3 place)
        {
            var seat = new SceneObject("Seat") { Transform = { Position = place } };
            TargetRoot = TargetAimRoot = seat.Transform;
            DriverData = new DriverData
            {
                Parent = seat.Transform,
                BodyIK = At(0f, 0.45f, 0f),
                LeftHandIK = At(-0.15f, 0.85f, 0.4f),
                RightHandIK = At(0.15f, 0.85f, 0.4f),
                LeftFootIK = At(-0.12f, 0.1f, 0.6f),
                RightFootIK = At(0.12f, 0.1f, 0.6f),
            };

            Transform At(float x, float y, float z) => seat.AddChild("Target", new Vector3(x, y, z)).Transform;
        }

        /// <summary>
        /// The empty accessors let a driver subscribe and unsubscribe, but nothing is stored and
        /// the events are never raised.
        /// </summary>
        public event Action<IDriver>? DriverSatDawn { add { } remove { } }

        public event Action<IDriver>? DriverOut { add { } remove { } }

        public event Action<IDriver>? DriverKnockedOut { add { } remove { } }

        public override string Name => "BENCH";

        public DriverData DriverData { get; }

        public Transform TargetRoot { get; }

        public Transform TargetAimRoot { get; }

        public bool Detectable { get; set; }

        public List<TargetTag> TargetTags { get; set; } = [];

        /// <summary>
        /// Stays null even while someone sits here, because the bench does not keep track of its
        /// driver.
        /// </summary>
        public IDriver? CurrentDriver => null;

        /// <summary>
        /// From here on, members that throw mark what sitting must not touch: a character that
        /// begins to use one makes the seat test fail with an exception.
        /// </summary>
        public Tarnwick.Engine.Physics.Body Rigidbody => throw new NotSupportedException();

        public ObserveSetup FPPSetup => throw new NotSupportedException();

        public ObserveSetup TPPSetup => throw new NotSupportedException();

        public void PutDriver(IDriver driver) => throw new NotSupportedException();

        public void OutDriver(IDriver driver) => throw new NotSupportedException();

        public void Move(Vector3 direction, bool local) => throw new NotSupportedException();

        public void Move(Vector2 input) => throw new NotSupportedException();

        public void StopMoving() => throw new NotSupportedException();
    }
}
