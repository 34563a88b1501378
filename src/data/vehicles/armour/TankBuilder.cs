/*
 * Assembles a tank template on one root object, which is made along with the builder. BuildHull
 * adds the model, collider, drive, running gear, turret, damage and noise; Build calls it and then
 * adds what the game needs, such as the seat, the autopilot and the sight. The order matters,
 * because later steps look up what earlier ones made, such as the road wheels and the Engine
 * child. A builder serves for one template: a second call would add the parts to the same root
 * again.
 */
namespace Tarnwick.Data.Vehicles.Armour;

using CodeBase.Gameplay.Entities._Base;
using Pelloran.Ironrut;
using Tarnwick.Data.Behaviours;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;
using static Tarnwick.Data.Modelling.Shapes;
using TankAim = Game.InteractiveSystem.TankAim;
using TankInput = Game.InteractiveSystem.TankInput;

/// <summary>
/// Makes a tank's template from its design. The root is the hull, so that the game moves, saves and freezes it like any body.
/// </summary>
internal partial class TankBuilder(TankDesign design)
{
    /// <summary>
    /// It is the root body's mass and also sets the suspension, since AddArm works out its springs
    /// from it. Torque and recoil are fixed numbers and do not follow it.
    /// </summary>
    private const float HullMass = 5000f;
    private const float FieldOfView = 60f;

    /// <summary>
    /// Slippery, so that a tank resting on its belly can slide off instead of hanging there. Under
    /// the minimum rule, contact with a surface of 0.6 gets 0.25.
    /// </summary>
    private static readonly PhysicsMaterial Belly = new() { Friction = 0.25f, FrictionMix = MixRule.Minimum };

    /// <summary>
    /// Hips, wrist and ankle are set from the hatch and move with it. The exit is in the hull's own
    /// space, 2.4 to the left, and has to be moved by hand if the tank grows wider.
    /// </summary>
    protected static readonly Seating Seating = new(
        Hips: TankParts.Hatch + V(0, -0.55f, -0.03f), Wrist: TankParts.Hatch + V(0.18f, -0.3f, 0.3f),
        Ankle: TankParts.Hatch + V(0.11f, -0.85f, 0.6f), Exit: V(-2.4f, 0.1f, 1.2f));

    protected readonly SceneObject _root = VehicleTemplate.Root(design.Name, HullMass);

    /// <summary>
    /// The pairs are distance forward and height: a side view, stretched 3 across. Keep the outline
    /// free of dents, since its mesh goes into a convex collider.
    /// </summary>
    public static Shape HullShape => ExtrudeX(
        [(-2.1f, 0.42f), (2.05f, 0.42f), (2.85f, 1f), (2.85f, 1.3f), (1.8f, TankParts.Deck), (-2.7f, TankParts.Deck), (-2.8f, 1f)], 3f, 0);

    private static Mesh HullSolid => field ??= HullShape.ToMesh();

    /// <summary>The machine alone: all that the kit needs, and nothing of the game's.</summary>
    public SceneObject BuildHull()
    {
        design.Hull.AddTo(_root.AddChild(EntityTemplate.ModelName)).AddBlobShadow();
        _root.Add(new MeshCollider { Mesh = HullSolid, IsConvex = true, Material = Belly });
        AddDrive();
        AddRunningGear();
        // The turret is made first, as the argument, because the damage units need its transform.
        AddDamage(AddTurret());
        AddNoiseAndDust();
        return _root;
    }

    public SceneObject Build()
    {
        _root.Add(new ID_Settings_Unit());
        BuildHull();

        // These values are worked out before Complete runs, and they rely on BuildHull. The Engine
        // child must be there, or building fails, and the locker lists the bodies that exist by
        // now, wheels and arms included, as ones to ignore. The magazine's blast names the tank's
        // own body as unmoved.
        Tank tank = VehicleTemplate.Complete(_root, new Tank
        {
            _input = _root.Add(new TankInput { BrakingTime = 0.15f }),
            _driverSetup = Seating.AddTo(_root),
            _engine = [.. _root.Transform.Find("Engine")!.GetAll<Component>()],
            _tags = AimTargetTag.Vehicle | AimTargetTag.Military,
            _explodeForce = 3f,
            _explosionFinalExplodeable =
                new Blast(8f) { Push = 4f, Unmoved = _root.Require<Body>() }.At(_root.AddChild("Magazine", V(0, 1.5f, 0))),
            _targetSensor = Lookout.AddTo(_root, V(0, 2.8f, 0), range: 70f),
            _aimTargetAllowedTags = Autopilot.Quarry,
            _attackTargetLocker = design.LocksOn ? AddLocker() : null,
        }).WithAutopilot();
        AddSight(tank);

        // This works on the list that the finished tank holds, so it comes after Complete. It
        // takes out the track targets and the engine cover by their layer, and the track pieces by
        // their disabled colliders.
        ForgetArmour(tank.CollidersContainers[0]);
        return _root;
    }

    // These come and go, and are for shells alone: the game's tools and weapons must not know of them.
    protected static void ForgetArmour(Game.InteractiveSystem.CollidersContainer colliders) =>
        colliders._collidersInContainer.RemoveAll(collider => collider.SceneObject.Layer == LayerUtility.TankArmorColliderLayer || !collider.IsEnabled);

    /// <summary>
    /// It alters the view it is given. The least magnification has the widest angle, so Min holds
    /// the larger number: zooming goes from 60 degrees to 10.
    /// </summary>
    protected static TankAim Sight(ObserveSetup view)
    {
        (view.FovOverrideEnabled, view.FovOverrideValue) = (true, FieldOfView);
        return new TankAim
        {
            ObserveSetup = view,
            MagnificationFovMin = FieldOfView,
            MagnificationFovMax = 10f,
            Sensitivity = 1f,
            MagnificationSensitivity = 0.2f,
            ReticleRotationTargetDistanceMax = 300f,
            ReticleRotationSpeed = 240f,
        };
    }

    private void AddDrive()
    {
        // A low centre of mass helps to keep the tank from tipping over on slopes and in turns.
        _root.Add(new MainBody_Setting_Unit { Mass_Center_Offset = V(0, 0.7f, 0) });
        // Only the top speed comes from the design. The rest is common to the tanks, so tune it
        // with both in mind.
        _root.Add(new Drive_Control_Unit
        {
            Max_Speed = design.TopSpeed,
            Torque = 3800f,
            Turn_Brake_Drag = 45f,
            Switch_Direction_Lag = 0.15f,
            Allow_Pivot_Turn = true,
            Pivot_Turn_Rate = 0.45f,
            Acceleration_Flag = true,
            Acceleration_Time = 1.8f,
            Deceleration_Time = 0.9f,
            Acceleration_Curve = Drive_Control_Unit.Create_Curve(),
            Parking_Brake_Velocity = 0.8f,
            Support_Turning_Force = 3000f,
        });
    }

    private void AddDamage(SceneObject turret)
    {
        _root.Add(new Damage_Control_01_MainBody_Unit());
        _root.Add(new Damage_Control_Center_Unit
        {
            MainBody_HP = design.HitPoints,
            Track_Repairing_Time = 8f,
            Destroyed_Effect = TankEffects.Wreck,
            Destroyed_Effect_Offset = TurretRing + V(0, 0.3f, 0),
            Turret_Props =
            [
                new TurretDamageControlProp
                {
                    turretBaseTransform = turret.Transform,
                    hitPoints = design.HitPoints,
                    damageThreshold = 100f,
                    blowOff = true,
                    mass = 900f,
                    destroyedEffect = TankEffects.TurretSmoke,
                },
            ],
        });

        // The box is 0.2 deep about z = -2.78, so its back is at -2.88, just behind the hull's
        // solid, which ends at -2.8: a shell from behind meets it first. Doubled, a square hit of
        // 1300 becomes 2600, more than the Hunter's 2400 but less than the Battle tank's 3000.
        SceneObject weakSpot = _root.AddChild("Engine cover", V(0, 1.3f, -2.78f));
        weakSpot.Layer = LayerUtility.TankArmorColliderLayer;
        weakSpot.Add(new BoxCollider { Size = V(1.9f, 0.7f, 0.2f) });
        weakSpot.Add(new Damage_Control_09_Armor_Collider_Unit { Damage_Multiplier = 2f });
    }

    private void AddNoiseAndDust()
    {
        _root.Add(new SoundSource { Clip = ArmourSounds.Bump, NearDistance = 12f });
        _root.Add(new Sound_Control_Impact_Unit { Min_Pitch = 0.75f, Min_Volume = 0.3f });
        // The engine has an object of its own, since the root already carries the source for
        // bumps. Build hands over whatever components sit here as the tank's engine, so anything
        // added to it joins that list.
        SceneObject engine = _root.AddChild("Engine", V(0, 1.2f, -1.8f));
        engine.Add(new SoundSource { Clip = ArmourSounds.Engine, PlaysWhenEnabled = true, NearDistance = 7f, FarDistance = 110f });
        engine.Add(new Sound_Control_Engine_Unit
        {
            Min_Engine_Volume = 0.25f,
            Max_Engine_Volume = 0.85f,
            Max_Engine_Pitch = 1.9f,
            Reference_Parent_Name_L = RoadWheels,
            Reference_Parent_Name_R = RoadWheels,
            Reference_Name_L = WheelName(isLeft: true, ReferenceWheel),
            Reference_Name_R = WheelName(isLeft: false, ReferenceWheel),
        });

        foreach (bool isLeft in Sides)
        {
            // It faces backwards and about 31 degrees up, from the rear of the track.
            SceneObject dust = _root.AddChild("Dust", V(SideOf(isLeft), 0.2f, -2.2f), Quaternion.Looking(V(0, 0.6f, -1f)));
            dust.Add(TankEffects.Dust());
            // The curve is 0 at 0, so a tank at rest raises no dust, but it climbs fast: at a
            // tenth of the scale it is already at 0.7.
            dust.Add(new Emission_Control_Unit
            {
                Reference_Parent_Name = RoadWheels,
                Reference_Name = WheelName(isLeft, 0),
                Curve = Curve.Linear((0f, 0f), (0.1f, 0.7f), (1f, 1f)),
                Max_Rate = 2.5f,
            });
        }
    }

    // Where the player's line of sight passes, so that it locks on what is under the crosshair.
    private CastAimTargetLocker AddLocker() => _root.AddChild("Lock-on", V(0, SightHeight, 0)).Add(new CastAimTargetLocker
    {
        LayerMask = GameLayers.Things,
        Radius = 2f,
        Distance = 250f,
        IgnoredRigidbodies = _root.GetAllInChildren<Body>(includeInactive: true),
    });

    private void AddSight(Tank tank)
    {
        // The offset uses the same height as the locker, and the camera the same angle that Sight
        // sets. Change the shared constants rather than one use, or the crosshair and the lock
        // will drift apart.
        SceneObject view = _root.AddChild("Look camera");
        view.SetActive(false);
        view.Add(new OrbitAim());
        view.Add(new FramingStage { TrackedOffset = Vector3.Up * SightHeight, Distance = 11f, Damping = 0.04f });
        view.Add(new TankSight { _tank = tank });
        tank._lookCamera = view.Add(new VirtualCamera { Follow = _root.Transform, FieldOfView = FieldOfView });
        tank._aim = Sight(new ObserveSetup(ObserveMode.TPP, _root.Transform));
    }
}
