/*
 * Registers a builder for the title and for each mission's briefing and battle, and builds the
 * battles. A battle starts from its field, whose sun is then fitted out and, at night, dimmed; the
 * HUD, controllers, cameras and fade follow. The mission's script runs last, when the objects its
 * tanks and events play among are in place.
 */
namespace Tarnwick.Data.Demos.Tanks;

using Pelloran.Ironrut;
using Tarnwick.Data.App;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.UI;

/// <summary>The tank kit's own scenes: a title, and a briefing and a battle for each mission.</summary>
internal static class TankDemo
{
    public const string TitleScene = "tank-demo";

    private const float FlareHeight = 26f;

    private static readonly Vector3[] FieldCameras = [new(16f, 9f, -66f), new(-12f, 12f, -6f), new(10f, 9f, 62f), new(66f, 9f, -20f)];
    private static readonly Vector3[] Flares = [new(-16f, FlareHeight, 4f), new(20f, FlareHeight, 50f), new(4f, FlareHeight, -34f)];

    /// <summary>
    /// Made on first use and then kept, so night battles share one material.
    /// </summary>
    private static SkyMaterial Night => field ??= new SkyMaterial
    {
        AssetName = "Night",
        Zenith = Color.Hex(0x0A1230),
        Horizon = Color.Hex(0x2C3C68),
        Nadir = Color.Hex(0x1B2440),
        CloudColor = Color.Hex(0x3A4668),
        CloudCover = 0.2f,
        Stars = 1f,
        AmbientAbove = new Color(0.34f, 0.39f, 0.58f),
        AmbientBelow = new Color(0.25f, 0.27f, 0.36f),
    };

    public static void Register()
    {
        SideScenes.Register(TitleScene, TankMenus.Title);
        // Each lambda captures its own mission, so the briefing and the battle work on the same
        // brief and the same cached places.
        foreach (MissionBrief mission in TankMissions.All)
        {
            // The title's buttons build their scene names with the same MenuOf call, so the two
            // must stay in step.
            SideScenes.Register(BattleScenes.MenuOf(mission.Scene), () => TankMenus.Briefing(mission));
            SideScenes.Register(mission.Scene, () => Battle(mission));
        }
    }

    private static void Battle(MissionBrief mission)
    {
        SceneObject field = mission.Field.Build();
        // Takes the first light below the field, so it must run before BringNight, which hangs
        // more lights under the same object. A field without a light fails on the next line.
        Light sun = field.GetInChildren<Light>(includeInactive: true)!;
        sun.SceneObject.Add(new Main_Light_Control_Unit());
        if (mission.IsAtNight)
            BringNight(field, sun);

        var hud = new BattleHud();
        AddControllers();
        AddFieldCamera();
        TankMenus.AddFade();
        mission.Script(new Mission(hud), mission.Places);
    }

    private static void AddControllers()
    {
        var controllers = new SceneObject("Game_Controller");
        controllers.Add(new Input_Type_Manager_Unit());
        controllers.Add(new ID_Manager_Unit());
        controllers.Add(new AI_Headquaters_Unit { Order_Interval = 1.5f });
        controllers.Add(new SoundListener());
        controllers.Add(new Dummy_Audio_Listener_Unit());
        controllers.Add(new UI_Position_Marker_Control_Unit
        {
            Marker_Prefab = BattleHud.Marker,
            Friend_Color = Theme.Info,
            Hostile_Color = Theme.Danger,
            Landmark_Color = Theme.Success,
            Defensive_Alpha = 0.75f,
            Side_Offset = 40f,
        });

        Game_Controller_Unit game = controllers.Add(new Game_Controller_Unit());
        // The controller and its pause screen need each other: the Resume button calls the
        // controller, so the controller is made first and gets its canvas afterwards.
        game.Pause_Canvas = TankMenus.Pause(game);
    }

    private static void AddFieldCamera()
    {
        var places = new SceneObject("Field camera places");
        // The children keep the order of FieldCameras, and their parent is what the camera unit
        // receives as its pack.
        Array.ForEach(FieldCameras, place => places.AddChild("Place", place));

        var view = new SceneObject("RC_Camera");
        // The camera and its listener start disabled, so this view neither draws nor hears until
        // something enables it. The listener on Game_Controller starts enabled.
        view.Add(new Camera { IsEnabled = false, FieldOfView = 35f });
        view.Add(new SoundListener { IsEnabled = false });
        view.Add(new RC_Camera_Unit { Position_Pack = places.Transform, Min_FOV = 8f, Use_Analog_Stick = true });
    }

    /// <summary>
    /// Keeps the sun as a dim, bluish light in place of moonlight, and adds a flare at each place,
    /// parented to the field.
    /// </summary>
    private static void BringNight(SceneObject field, Light sun)
    {
        (sun.Color, sun.Intensity) = (Color.Hex(0xA9BFFF), 0.4f);
        field.Require<Atmosphere>().Sky = Night;
        foreach (Vector3 place in Flares)
        {
            // Faces down so that the fire drifts towards the ground. At a speed of 0.8 for 9
            // seconds a particle covers 7.2, so from a height of 26 it ends near 19.
            SceneObject flare = field.AddChild("Flare", place, Quaternion.Looking(Vector3.Down));
            flare.Add(new Light { Kind = LightKind.Point, Color = Palette.Lamp, Intensity = 1.3f, Range = 75f });
            flare.Add(new ParticleEmitter
            {
                Material = ParticleMaterials.Fire,
                Burst = 2,
                Duration = 0,
                ConeAngle = 1,
                Color = Palette.Lamp,
                Size = (2f, 3f),
                Speed = (0.8f, 0.8f),
                Lifetime = (9f, 9f),
            });
            flare.Add(new Flare_Control_Unit { Min_Interval = 0.5f, Max_Interval = 3f });
        }
    }
}
