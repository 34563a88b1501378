/*
 * Builds four stands for ragdolls that muscles hold to an animated figure. Three of them pose an
 * animated rig first, make muscles or a second, physical skeleton from its bones, and then add the
 * components that hurt, relax or release the result; the fourth has a factory create its
 * characters. Control then comes from the stand's buttons, which call those components directly or
 * hurl balls that carry their own reactions to a hit. Muscles are addressed by index, so LowerBody
 * and UpperBody have to agree with the order in which PersonPuppet makes them.
 */
namespace Tarnwick.Data.Demos.Exhibits;

using Game.AI;
using Game.AI.Physics;
using Game.DamageSystem;
using Game.InteractiveSystem;
using Game.RelaxSystem;
using Tarnwick.Data.Older;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Data.Older.Puppets;
using Tarnwick.Data.People;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Painting;
using Tarnwick.Toolkit.Puppets;
using Tarnwick.Toolkit.Ragdolls;
using static Tarnwick.Data.Demos.Exhibits.Pieces;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

// The figures that are held up by muscles, and can be let fall.
internal static partial class PuppetLab
{
    /// <summary>
    /// Together these cover indexes 0 to 15 once each. BuildBalance also cuts its list of senders
    /// at LowerBody.Length, which is 7, so the lower body has to stay first and without gaps.
    /// </summary>
    private static readonly int[] LowerBody = [0, 1, 2, 3, 4, 5, 6], UpperBody = [7, 8, 9, 10, 11, 12, 13, 14, 15];
    private static readonly Vector3 Thrower = V(2.5f, 1.35f, 0f), Throw = V(-9f, 1.2f, 0f);

    private static void BuildSparring(Stand stand)
    {
        SceneObject root = Place("Sparring puppet", Vector3.Zero, FacingVisitor);
        RigAnimator figure = Figure(root, SkinID.Fighter, ExhibitMotions.Sparring);
        ActiveRagdoll muscles = root.Add(new ActiveRagdoll
        {
            puppetLite = PersonPuppet.AddMuscles(root, figure.Transform, figure),
            _unpinWhenHit = 0.3f,
            muscleGroups = [new("Legs", LowerBody), new("Upper body", UpperBody) { PinMultiplier = 0.8f }],
        });
        HealthSystem health = root.Add<HealthSystem>();
        health.OnDead.Wire(muscles, static (ragdoll, _) => ragdoll.DeactivateRagdoll());
        Transform light = Marker(V(0f, 1.4f, -1.6f), Yellow).Circling(stand, V(1.8f, 0f, 0f), V(0f, 0f, 0.3f), seconds: 12f);
        root.Add(new CharacterTransformRotator { _root = figure.Transform, _target = light, _smooth = true, lerp = 4f });

        CharacterAnimator moves = root.Add(new CharacterAnimator
        {
            _animator = figure,
            _fullBodyActionsLayer = ExhibitMotions.BlowLayer,
            _punchID = "PunchID",
            _punchTrigger = "Punch",
            _handlingID = "Handling",
        });
        // Links two events: the state that the character's animator announces is kept here, and a
        // later clip event is reported together with the latest one. Both lambdas share this
        // captured variable.
        string lastState = "";
        moves.AnimatorEventHappened += state => lastState = state;
        figure.SceneObject.Add<AnimatorEventHandler>().AnimationEvent += clipEvent => stand.Report($"{lastState}: {clipEvent}");
        stand.Offer("Punch", () => With(HandlingType.Fists).RandomPunch());
        stand.Offer("Kick", () => With(HandlingType.Fists).RandomKick());
        stand.Offer("Swing", () => With(HandlingType.Fists).Hit(HitType.Cross));
        stand.Offer("Shoot", () => With(HandlingType.Pistol).Shot(RecoilType.Powerful));
        stand.Offer("Wound", () =>
        {
            (health.curentHealth, muscles.timer) = (health.curentHealth - health._health / 2f, muscles._retriveUnpinTime);
            // The health was written directly rather than through a damage call, so the death is
            // announced here by hand, which deactivates the ragdoll through the handler above.
            if (health.IsDead)
                health.OnDead.Invoke(health);
        });
        stand.Offer("Start again", root.Add<ResetScene>().ResettScene);

        // Sets the handling before the blow is asked for, so each button works whichever was
        // pressed last: Shoot straight after Punch goes from fists to pistol.
        CharacterAnimator With(HandlingType handling)
        {
            moves.SetHandlingType(handling);
            return moves;
        }
    }

    private static void BuildSecondSkeleton(Stand stand)
    {
        SceneObject root = Place("Boxer", V(0.8f, 0f, 0f), FacingVisitor);
        RigAnimator figure = Figure(root, SkinID.Dummy, ExhibitMotions.ShadowBoxing);
        SceneObject physical = root.AddChild("Physical skeleton");
        PhysicalSkeletonData skeleton = physical.Add(new PhysicalSkeletonData { _animator = figure, _modelRoot = figure.Transform });
        // Each step feeds the next: the bones have to be made and the meshes found before the
        // meshes can be tied to the physical bones.
        skeleton.CreatePhysicalSkeletonByAnimatorBones();
        skeleton.FindAllSkinnedMeshes();
        skeleton.BindMeshesToPhysicalBones();

        // Fingers have no twins, and would be left behind with the animated skeleton.
        var hands = skeleton.BonesPairs.Where(pair => pair.BoneType is HumanBone.LeftHand or HumanBone.RightHand)
            .Select(pair => (Pair: pair, Fingers: pair.AnimatorTransform.Children[0])).ToList();
        // ToList fixed these pairs before any finger moved. A lazy query would look up Children[0]
        // of the animated hand again after its fingers had left it, here and in "Hand back".
        hands.ForEach(hand => hand.Fingers.SetParent(hand.Pair.PhysicalTransform));

        BipedRagdollMaker maker = physical.Add<BipedRagdollMaker>();
        physical.Add(
            new PhysicalSkeletonDataToRagdolCreatorTransfer { _physicalSkeletonData = skeleton, _ragdollCreator = maker }).TransferData();
        // Needs the bones that TransferData has just handed to the maker. The blender is given the
        // keys of Bones afterwards, so this has to come before it.
        maker.Make(PersonRagdoll.Plan);
        PhysicalBonesBlender blender = AddBlender(physical, figure, [.. maker.Bones.Keys]);
        physical.Add(new IgnoreCollidersBetweenSelf { _collidersContainer = Group(physical, physical.GetAllInChildren<Collider>()) });

        // Moved only now, when the physical skeleton has been built on its bones. The root stands
        // at x = 0.8, so the animated figure ends up at -0.8 and the two can be compared side by
        // side.
        figure.Transform.Position += Vector3.Left * 1.6f;
        physical.Add(new PhysicalSkeletonVisualizer
        {
            _physicalSkeleton = skeleton,
            _drawAnimatorBones = true,
            _animatorBonesColor = Navy,
            _animatorBonesSphereColor = Orange,
            _animatorBonesSphereRadius = 0.035f,
        });
        stand.Offer("Let go", blender.StopPinning);
        // Both steps are needed: the "Limp" setup drops the spring from 900 to 4, but the pin is a
        // separate force that would go on holding the bones.
        stand.Offer("Go limp", () =>
        {
            blender.StopPinning();
            blender.ApplySetupParametersToPjysicalMusclesBySetupName("Limp");
        });
        // The fingers must follow the meshes back. With keepWorldPose off they keep their local
        // pose, and so sit on the animated hand instead of staying where the physical one was.
        stand.Offer("Hand back", () =>
        {
            blender.TeleportHips();
            skeleton.BindMeshesToAnimatorBones();
            hands.ForEach(hand => hand.Fingers.SetParent(hand.Pair.AnimatorTransform, keepWorldPose: false));
        });
        stand.Offer("Start again", root.Add<ResetScene>().ResettScene);
    }

    /// <summary>
    /// Makes the muscles from the given bones, with the arms set apart in a lighter group: the
    /// multiplier of 0.3 brings the mass of an arm bone from 4 to 1.2 in either setup.
    /// </summary>
    private static PhysicalBonesBlender AddBlender(SceneObject physical, RigAnimator figure, HumanBone[] bones)
    {
        // Takes each id between the two ends, so it relies on HumanBone listing both arms in one
        // unbroken run.
        HumanBone[] arms = Array.FindAll(bones, id => id is >= HumanBone.LeftUpperArm and <= HumanBone.RightHand);
        PhysicalBonesBlender blender = physical.Add(new PhysicalBonesBlender
        {
            animator = figure,
            _allowedBones = bones,
            _pin = true,
            _pinForce = 1.6f,
            _parametersSetups =
            [
                new() { _setupName = "Firm", _linearSSpring = 900f, _massScale = 1f, _rigidbodyMass = 4f },
                new() { _setupName = "Limp", _linearSSpring = 4f, _linearSDumper = 0.6f, _massScale = 1f, _rigidbodyMass = 4f },
            ],

            // The hips are in no group, as a setup would lock their joint to the world.
            _muscleGroups =
            [
                new() { BonesInGroup = [.. bones.Except([HumanBone.Hips, .. arms])] },
                new()
                {
                    BonesInGroup = arms,
                    MuscleParameretsMultipliers = { _rigidbodyMassMultiplier = 0.3f, _linearSDumperMultiplier = 0.3f },
                },
            ],
        });
        blender.CreatePhysicalMuscules();
        blender.BindBonesWithMuscleGroups();
        // Setups are looked up by name, so this string and the one in "Go limp" must match a
        // _setupName. It comes after the binding, because a setup reaches the muscles through
        // their groups.
        blender.ApplySetupParametersToPjysicalMusclesBySetupName("Firm");
        // The hips get no mass from a setup, so it is given here by hand, and a later change of
        // setup leaves it alone. Muscle 0 is taken to be the hips.
        blender._physicalMuscles[0].rigidbody.Mass = 8f;
        blender._physicalMuscles.ForEach(static muscle => muscle.rigidbody.MaxSpin = 20f);
        return blender;
    }

    private static void BuildBalance(Stand stand)
    {
        SceneObject root = Place("Balancing puppet", Vector3.Zero, FacingVisitor);
        RigAnimator figure = Figure(root, SkinID.Driver, PuppetMotions.Standard);
        Puppet puppet = PersonPuppet.AddMuscles(root, figure.Transform, figure);
        CharacterActiveRagdoll ragdoll = root.Add(Balance(root, figure, puppet));
        HealthContainer health = CharacterTemplate.AddHealth(root, 100);
        // One sender for each muscle, in the same order, so a position in this list is also a
        // muscle's index. The slices below rest on that: the first 7 go to the lower body, the
        // rest to the upper.
        List<RelaxSender> senders = puppet.Muscles.ConvertAll(static muscle => muscle.SceneObject.Add<RelaxSender>());
        root.Add(new RelaxSystem
        {
            _healthContainer = health,
            _characterActiveRagdoll = ragdoll,
            _muscleRelaxByHealths = [new(50f, 1f), new(100f, 0.8f)],
            _upperBodyRelaxSenders = senders[LowerBody.Length..],
            _lowerBodyRelaxSenders = senders[..LowerBody.Length],
        });
        DamageSender hips = puppet.Hips.SceneObject.Add<DamageSender>();
        root.Add(new DamageSystem { _healthContainer = health, _characterActiveRagdoll = ragdoll, _damageSenders = [hips] });
        SoundSource mouth = root.Add<SoundSource>();
        root.Add(new AudioFallingReaction { _characterActiveRagdoll = ragdoll, _fallScreams = BodySounds.FallScreams, _mouth = mouth });
        ragdoll.StateChanged += state => stand.Report($"{state}");

        stand.Offer("Soft ball", () =>
        {
            SceneObject ball = Hurl(Sky, Thrower, Throw, mass: 3f);
            ball.Add(new CollisionObserver { collidingLayerMask = Flesh });
            ball.Add(new RelaxCollisionApplyer { _relaxInfo = new RelaxInfo(0.7f) });
        });
        stand.Offer("Hard ball", () =>
        {
            SceneObject ball = Hurl(Red, Thrower, Throw, mass: 8f);
            var push = new ForceParameters { _force = 30f, _forceMode = ForceKind.Impulse };
            ball.Add(new TestCharacterKnockOuter { _collisionObserver = ball.Add<CollisionListener>(), _forceParameters = push });
        });
        stand.Offer("Wound", () => hips.TakeDamage(new Damage(20f)));
        stand.Offer("Start again", root.Add<ResetScene>().ResettScene);
    }

    /// <summary>
    /// A holder can get several containers, as the barbed ball does, so callers keep the returned
    /// one instead of looking it up by type.
    /// </summary>
    private static CollidersContainer Group(SceneObject holder, List<Collider> colliders) =>
        holder.Add(new CollidersContainer { _collidersInContainer = colliders });

    /// <summary>
    /// Returns the component unattached but with its fields set, so that they are in place when the
    /// caller adds it. The container of colliders, however, is put on the root here.
    /// </summary>
    private static CharacterActiveRagdoll Balance(SceneObject root, RigAnimator figure, Puppet puppet) => new()
    {
        _animator = figure,
        _puppet = puppet,
        _ragdollColliders = Group(root, puppet.Muscles.ConvertAll(muscle => muscle.Collider)),
        _upperBodyMuscles = UpperBody,
        _lowerBodyMuscles = LowerBody,
        _upperBodyPinWeight = 1f,
        _lowerBodyPinWeight = 1f,
        _pinRestoreSpeed = 0.4f,
        _maxPelvisVelocity = 20f,
        _pelvisUnpinValue = 0.4f,
        _footsUnpinValue = 0.6f,
        _fadeInPinWeightSpeed = 1.5f,
        _fadeInMuscleWeightSpeed = 2f,
        _fadeOutMuscleWeightSpeed = 1.2f,
        _deathRandomBlendValue = new Vector2(0.3f, 0.7f),
        _loseBalanceMuscleWeight = 0.1f,
        _autoStandup = true,
        _groundLayerMask = Ground,
    };

    private static void BuildOlderCharacters(Stand stand)
    {
        SceneObject installers = OlderScenes.AddFactories(Pose.Identity);
        TestInjectSpawner spawner = installers.Add<TestInjectSpawner>();
        TestGrab grab = installers.Add<TestGrab>();
        // Waits for the start because Populate resolves the factory from the scene's container.
        // The task is not awaited, so the stand goes on at once, and grab gets its two ends when
        // the lantern and the character have been created.
        stand.WhenStarted(() => Populate().Unawaited());
        stand.View(V(-1f, 1.9f, 4.4f), V(0f, 1.1f, 0f));

        async Task Populate()
        {
            EntitiesFactory factory = SceneDirector.SceneContainer.Resolve<EntitiesFactory>();
            grab.Grabbable = await factory.CreateProp(OlderProps.Lantern.ID, V(0.7f, 0.3f, 0.6f), Quaternion.Identity);
            await spawner.SpawnEntity(OlderCharacters.Dummy.ID);
            // Found by a search of the scene, so the spawn above must have finished first.
            grab.Grabber = Scene.Find<RagdollCharacterController>()!.Require<InteractableObject>();
        }

        stand.Offer("Take the lantern", grab.Grab);
        stand.Offer("Drop it", grab.Ungrab);
        stand.Offer("Bowl over", () =>
        {
            SceneObject ball = Hurl(Red, Thrower, Throw, mass: 1f);
            ball.Add(new CollisionObserver { collidingLayerMask = Flesh | LayerMask.Of(Layers.Character) });
            ball.Add<RelaxOnCollision>();
        });
        stand.Offer("Barbed ball", () =>
        {
            SceneObject ball = Hurl(Charcoal, Thrower, Throw, mass: 1f);
            CollisionObserver touch = ball.Add(new CollisionObserver { collidingLayerMask = Flesh });
            ball.Add(new CollisionPainter { _collisionObserver = touch, _bloodDecals = [new(Blood, radius: 0.1f)], _damage = 10 });
            ball.Add<DismemberOnCollision>();

            // The capsule of someone who stands would keep it off the limbs, and those are solid only while they are simulated.
            List<RagdollCharacterController> people = Scene.FindAll<RagdollCharacterController>();
            people.ForEach(person => person.Puppet.Mode = PuppetMode.Active);
            // Lists those who are present at the press; with nobody there it is empty and no
            // capsule is ignored. The type argument yields a List<Collider>, which is what Group
            // accepts.
            List<Collider> capsules = people.ConvertAll<Collider>(person => person._characterCollider);
            ball.Add(new IgnoreColliders
            {
                _firstCollidersContainer = Group(ball, [ball.Require<Collider>()]),
                _secondCollidersContainer = Group(ball, capsules),
            });
        });
        stand.Offer("Start again", installers.Add<ResetScene>().ResettScene);
    }
}
