/*
 * Turns a bare hull into a finished tank in three stages. The constructor does what every tank
 * shares: settings on the top object, the seating of the hull, shells, extra colliders and a
 * camera rig. Calls such as ForPlayer, ForAI or OnTyres then change the same tank and return the
 * builder, so they can be chained. Finish comes last and hands over the top object.
 */
namespace Tarnwick.Data.Demos.Tanks;

using Pelloran.Ironrut;
using Tarnwick.Data.Vehicles.Armour;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Paths;
using Tarnwick.Toolkit.UI;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Makes a hull into a tank of the kit's own layout: under a top object that outlasts it, with cameras and a crew.</summary>
internal sealed partial class KitTankBuilder
{
    /// <summary>The AI aims at a hull's origin, which therefore moves from the ground up into the hull.</summary>
    private const float Rise = 1f;

    private const float ObstacleSeconds = 20f;

    private readonly SceneObject _top;
    private readonly SceneObject _hull;
    private readonly Camera_Rotation_Unit _orbit;

    public KitTankBuilder(string name, SceneObject hull)
    {
        (_top, _hull) = (new SceneObject(name), hull);
        _top.Add(new Special_Settings_Unit());
        _top.Add(new ID_Settings_Unit());
        _top.Add(new Respawn_Controller_Unit());
        _top.Add(new AI_Headquaters_Helper_Unit { Visibility_Upper_Offset = 1f });
        // Goes before the steps that add children. SeatHull lowers every child the hull has, so a
        // fender or camera added earlier would end up Rise too low.
        SeatHull();
        Arm();
        AddFenders();
        _orbit = AddCameraRig();
    }

    /// <summary>
    /// The collision mesh is lowered like the hull's children, to stay in line with them. It is
    /// built once and shared between tanks.
    /// </summary>
    private static Mesh RaisedHull => field ??= TankBuilder.HullShape.At(0, -Rise, 0).ToMesh();

    private static SceneObject Agent => field ??= Template.Build(() =>
        new SceneObject("AI_Agent").Add(new RouteAgent { Radius = 3f, Height = 3f, StepHeight = 0.4f }).SceneObject);

    /// <summary>On a layer that meets nothing, so that only routes go round it.</summary>
    private static SceneObject Obstacle => field ??= Template.Build(() =>
    {
        var obstacle = new SceneObject("AI_Obstacle") { Layer = LayerUtility.TankReinforceLayer };
        // Fills the space from 5.5 to 8.5 m in front of its origin.
        obstacle.Add(new BoxCollider { Center = V(0, 1f, 7f), Size = V(3f, 4f, 3f) });
        return obstacle.Add(new Delete_Timer_Unit { Count = ObstacleSeconds }).SceneObject;
    });

    private SceneObject Gun => Part<Cannon_Fire_Unit>().SceneObject;

    public KitTankBuilder ForPlayer()
    {
        _hull.Add(new UI_Aim_Marker_Control_Unit());
        _hull.Add(new UI_Lead_Marker_Control_Unit { Right_Sprite = Icons.Target, Wrong_Sprite = Icons.Close });
        Gun.Add(new UI_Reloading_Circle_Unit());

        // Beside the muzzle, where the barrel is out of the picture. It sees nothing as near as its own smoke.
        SceneObject sight = Gun.AddChild("Gun_Camera", V(0.3f, 0.2f, 3.2f));
        sight.Add(new Camera { IsEnabled = false, Near = 6f });
        sight.Add(new Gun_Camera_Unit { Minimum_FOV = 7f, Maximum_FOV = 18f, AudioListenerEnabled = true });
        sight.Add(new Reticle_Control_Unit());
        sight.Add(new ReticleWheel_Control_Unit { Multiplier = 10f, Speed = 3000f });
        return this;
    }

    public KitTankBuilder ForAI()
    {
        // Goes on the top object, beside the other settings, and not on the hull.
        _top.Add(new AI_Settings_Unit());
        SceneObject brain = _hull.AddChild("AI_Core");
        // The hull's origin is already 1 m up, so the eye is 3 m above the ground.
        brain.AddChild(AI_Unit.EyeName, V(0, 2f, 0));
        brain.Add(new AI_Unit
        {
            NavMeshAgent_Prefab = Agent,
            Obstacle_Prefab = Obstacle,
            WayPoint_Radius = 8f,
            Min_Turn_Rate = 0.15f,
            Min_Speed_Rate = 0.3f,
            Min_Target_Angle = 4f,
            Fire_Count = 2.2f,
        });

        SceneObject hand = brain.AddChild("AI_Hand", V(0, 0.2f, 3.6f));
        hand.Layer = Layers.NoRay;
        // A trigger, so it can notice what is ahead without pushing it. It starts 3.1 m in front
        // of the hull's origin.
        hand.Add(new BoxCollider { Size = V(3f, 0.8f, 1f), IsTrigger = true });
        hand.Add(new AI_Hand_Unit { Max_Scale = 6f });
        return this;
    }

    public KitTankBuilder WithDemoCamera()
    {
        // Uses the rig that the constructor kept, so the demo view needs no camera of its own.
        _orbit.Use_Demo_Camera = true;
        _orbit.Transform.LocalAngles = V(0, 235f, 6f);

        // The menu is on the left.
        _orbit.Main_Camera!.Transform.LocalPosition = V(11f, -1.6f, -3f);
        return this;
    }

    public SceneObject Finish()
    {
        Part<Drive_Wheel_Parent_Unit>().SceneObject.Add(new Create_RoadWheel_Unit());
        // OnTyres destroys this object and OnChains removes the component, so finding nothing here
        // is normal.
        _hull.GetInChildren<Static_Wheel_Parent_Unit>(includeInactive: true)?.SceneObject.Add(new Create_SprocketWheel_Unit());
        Part<Damage_Control_02_Turret_Unit>().SceneObject.Layer = Layers.PhysicalObject;
        // Runs after the other parts are in place, so that the layer update meets the complete
        // tank.
        _top.Add(new Utility_Update_Layer_Settings_Unit()).Update_Layer_Settings();
        return _top;
    }

    /// <summary>
    /// Expects the hull to have the part: a missing one comes back as null and fails where the
    /// caller uses it. Parts that are switched off are found as well.
    /// </summary>
    private T Part<T>() where T : Component => _hull.GetInChildren<T>(includeInactive: true)!;

    private List<T> Parts<T>() where T : Component => _hull.GetAllInChildren<T>(includeInactive: true);

    private void SeatHull()
    {
        Vector3 rise = Vector3.Up * Rise;
        // Children go down by as much as the hull goes up, so nothing moves in the world: a part
        // at 1.5 m gets a local height of 0.5 and still sits at 1.5. The mesh, centre of mass and
        // effect offset below are measured from the same origin and need the same shift.
        foreach (Transform part in _hull.Transform.Children)
            part.LocalPosition -= rise;

        _hull.Name = "MainBody";
        _hull.Transform.SetParent(_top.Transform);
        _hull.Transform.LocalPosition = rise;
        _hull.Require<MeshCollider>().Mesh = RaisedHull;
        Part<MainBody_Setting_Unit>().Mass_Center_Offset -= rise;
        Part<Damage_Control_Center_Unit>().Destroyed_Effect_Offset -= rise;
        Part<Damage_Control_Center_Unit>().Destroyed_Effect = KitShells.BrewUp;
        Part<Damage_Control_01_MainBody_Unit>().ExplodeOnRolledOverEnabled = true;
    }

    private void Arm()
    {
        Bullet_Generator_Unit muzzle = Part<Bullet_Generator_Unit>();
        (muzzle.AP_Bullet_Prefab, muzzle.HE_Bullet_Prefab) = (KitShells.ArmourPiercing, KitShells.HighExplosive);
        // Both kinds of shell use one speed, the same that KitShells writes into the shells
        // themselves.
        muzzle.Initial_Velocity = muzzle.Initial_Velocity_HE = KitShells.Speed;
    }

    private void AddFenders()
    {
        // Wheels pass through other tanks, so this keeps the running gear of two of them apart.
        SceneObject fender = _hull.AddChild("Fender", V(0, -0.3f, 0));
        fender.Layer = LayerUtility.TankExtraColliderLayer;
        fender.Add(new BoxCollider { Size = V(3.3f, 0.6f, 5.2f) });
        fender.Add(new Extra_Collider_Unit());

        // Reaches from 2.9 to 3.3 m, ahead of the fender's front edge at 2.6 m, so it meets an
        // obstacle first. As a trigger it does not stop the tank.
        SceneObject ram = _hull.AddChild("Ram", V(0, 0, 3.1f));
        ram.Layer = Layers.PhysicalObject;
        ram.Add(new BoxCollider { Size = V(1.9f, 1f, 0.4f), IsTrigger = true });
        ram.Add(new Extra_Collider_Collision_Control_Unit { Collision_Impact_Force = 150f });
    }

    private Camera_Rotation_Unit AddCameraRig()
    {
        // The quarter turn points the pivot's X axis backwards, so the camera 11 m along it is
        // behind the tank, and its own turn of -90 degrees faces it to the pivot again. The tilt
        // of 8 degrees lifts it about 1.5 m.
        SceneObject pivot = _hull.AddChild("Camera_Pivot", V(0, 3f, 0), Quaternion.FromAngles(0, 90f, 8f));
        SceneObject view = pivot.AddChild("Main Camera", V(11f, 0, 0), Quaternion.FromAngles(0, -90f, 0));
        // Camera and listener start switched off because AI tanks carry this rig too; otherwise
        // each tank in a scene would bring a live view and a live ear.
        Camera camera = view.Add(new Camera { IsEnabled = false });
        view.Add(new SoundListener { IsEnabled = false });
        view.Add(new Camera_Zoom_Unit { Min_FOV = 12f });
        view.Add(new Camera_PopUp_Unit());
        view.Add(new Camera_Avoid_Obstacle_Unit());
        pivot.Add(new Camera_Points_Manager_Unit
        {
            Camera_Points =
            [
                Point("Chase view", V(0, 3f, 0), CameraPoint.ThirdPerson, fieldOfView: 50f),
                Point("Commander's view", V(0, 2.45f, -0.6f), CameraPoint.FirstPerson, fieldOfView: 55f),
                Point("Track view", V(-2.9f, 0.6f, -5.5f), CameraPoint.Fixed, fieldOfView: 60f),
            ],
        });
        return pivot.Add(new Camera_Rotation_Unit { Main_Camera = camera });
    }

    /// <summary>
    /// Places are counted from the raised origin, so a height of 2.45 is 3.45 m above the ground.
    /// </summary>
    private CameraPoint Point(string name, Vector3 place, int kind, float fieldOfView) =>
        new() { Camera_Point = _hull.AddChild(name, place).Transform, Rotation_Type = kind, FOV = fieldOfView };
}
