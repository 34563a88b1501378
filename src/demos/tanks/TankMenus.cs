/*
 * Builds the title and briefing scenes, and the canvases that a battle shows when it is paused,
 * won or lost. Title and Briefing each lay out a battlefield as a backdrop, add the cursor and
 * fade through SetUpMenuScene, and put their widgets on top. The interruption canvases share one
 * layout and start disabled, for their holder to enable. Buttons that change scene go through
 * Opens, which pairs a button with a Scene_Open_Unit.
 */
namespace Tarnwick.Data.Demos.Tanks;

using Pelloran.Ironrut;
using Tarnwick.Data.App;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The demo's title, its briefings, and the screens that interrupt a battle.</summary>
internal static class TankMenus
{
    private const int OverTheHud = 10;
    /// <summary>
    /// One above the popups, so that a fade to black also covers an open dropdown list.
    /// </summary>
    private const int OverEverything = Theme.PopupOrder + 1;
    private const float PanelWidth = 380f;
    private const float SymbolSize = 9f;

    /// <summary>By input type.</summary>
    private static readonly string[] Controls = ["Keyboard, in gears", "Keyboard", "Pad, one stick", "Pad, two sticks", "Pad, triggers"];

    public static void Title()
    {
        Battlefields.Village.Build();
        SetUpMenuScene();
        // The parade has no HUD: the mission serves only to spawn one tank and to make its route.
        var parade = new Mission(hud: null);
        // The tank starts at z -62 and heads up to z -4, then east to x 62, south to z -80, and
        // back west to z -84, behind its starting place. It patrols at half rate.
        parade.Spawn(new Place("Showpiece", new Vector2(0f, -62f), 0f, KitTanks.Showpiece), tank =>
            (tank.Tank_ID, tank.WayPoint_Pack, tank.Patrol_Speed_Rate) =
            (ID_Manager_Unit.DefaultID, parade.Route((0f, -4f), (62f, 0f), (70f, -80f), (0f, -84f)), 0.5f));

        Ui.Screen("Title",
            Ui.Panel(
            [
                Ui.Text("IRONRUT").FontSize(Theme.DisplaySize).Bold(FontWeight.Bold).Colored(Theme.Accent),
                Ui.Paragraph("Tank missions. Choose one to read its briefing."),
                .. TankMissions.All.Select(mission => Opens(
                    Ui.ListItem(mission.Title, mission.Icon, mission.Summary), Scene_Open_Unit.Named, BattleScenes.MenuOf(mission.Scene))),
                Ui.Field("Controls", Ui.Dropdown(Controls).Width(210f).As(out Dropdown controls)),
                Ui.Button("Quit", Icons.Power).Quiet().OnClick(controls, static _ => Game_Controller_Unit.Quit()),
            ]).Width(PanelWidth).At(Spot.Left, 2f * Theme.HugeGap, 0f),
            Ui.Note().Colored(Theme.Text).At(Spot.BottomRight, Theme.LargeGap).With(new FPS_Counter_Unit()));
        // Comes after the screen, because the dropdown it is given exists only once the screen's
        // nodes have been built.
        new SceneObject("Options").Add(new Option_Manager_Unit { Input_Type = InputTypes.KeyboardPressing, Input_Dropdown = controls });
    }

    public static void Briefing(MissionBrief mission)
    {
        new SceneObject("Choices").Add(new Menu_Dictionary_Unit { Scene_Type = Menu_Dictionary_Unit.PairedScene });
        mission.Field.Build();
        SetUpMenuScene();
        AddOverview();

        // The player's name is the key under which both sliders file their values, and the
        // player's own panel carries the same name. Renaming only one side would part them.
        Place player = mission.Places[0];
        Ui.Screen("Briefing",
        [
            .. mission.Places.Select(Choice),
            Ui.Panel(
                Ui.Title(mission.Title),
                Ui.Paragraph(mission.Orders),
                Ui.Divider(),
                Multiplier("Your firepower", player.Name, Menu_Slider_Unit.Attack, 1f),
                Multiplier("Your armour", player.Name, Menu_Slider_Unit.Defence, TankMissions.PlayerArmour),
                Ui.Note("Map: hold the right button to turn it, or to zoom with the wheel. Click the middle button to centre a place.")
                    .Wrapped(),
                Ui.Actions(
                    Opens(Ui.Button("Back", Icons.ArrowLeft), Scene_Open_Unit.Named, TankDemo.TitleScene),
                    Opens(Ui.Button("Start", Icons.Play).Primary(), Scene_Open_Unit.ItsBattle)))
                .Width(PanelWidth).At(Spot.Left, Theme.HugeGap, 0f),
        ]);
    }

    /// <summary>
    /// Only this screen has a leading button, since a finished battle has nothing to resume. The
    /// lambda is static and receives the controller as its argument.
    /// </summary>
    public static Canvas Pause(Game_Controller_Unit game) => Interruption("Paused", Icons.Pause, Theme.Text,
        Ui.Button("Resume", Icons.Play).Primary().OnClick(game, static paused => paused.Pause()));

    public static Canvas Victory() => Interruption("Mission accomplished", Icons.Flag, Theme.Success);

    public static Canvas Defeat() => Interruption("Mission failed", Icons.Skull, Theme.Danger);

    /// <summary>
    /// The box starts fully transparent and fills the screen; Fade_Control_Unit does the rest.
    /// </summary>
    public static void AddFade() =>
        Ui.Screen("Canvas_Fade",
            Ui.Box(Color.Black, 0f).Fill().With(new Fade_Control_Unit { Fade_Time = 0.5f })).Widget.SortOrder = OverEverything;

    /// <summary>
    /// Shared by both menu scenes. The cursor is forced to show, as a menu needs it whatever the
    /// input type.
    /// </summary>
    private static void SetUpMenuScene()
    {
        new SceneObject("Cursor").Add(new Input_Type_Manager_Unit { Show_Cursor_Forcibly = true });
        AddFade();
    }

    // It stands on the ground, so that it turns about the middle of the picture, and sees behind itself.
    private static void AddOverview()
    {
        var view = new SceneObject("Overview") { Tag = Camera.MainTag };
        // Looking north with its centre at x -52, it puts the middle of the field right of centre,
        // clear of the panel on the left.
        view.Transform.SetPose(new Vector3(-52f, 0f, 0f), Quaternion.FromAngles(50f, 0f, 0f));
        // A half height of 96 makes the picture 192 tall. Tilted by 50 degrees, that covers about
        // 192 / sin 50, or 250, of ground from south to north.
        view.Add(new Camera { IsOrthographic = true, HalfHeight = 96f, Near = -400f, Far = 400f });
        view.Add(new SoundListener());
        view.Add(new Menu_Camera_Unit());
    }

    /// <summary>
    /// Makes two things for a place: a chevron on the map and a panel with its tank list. The
    /// chevron is a side effect, so running through the selected choices twice would double the
    /// symbols.
    /// </summary>
    private static Node Choice(Place place)
    {
        Color side = place.IsHostile ? Theme.Danger : Theme.Info;
        var symbol = new SceneObject($"{place.Name} symbol");
        // Takes the whole pose and not just the spot, so that the chevron points where the tank
        // will face.
        symbol.Transform.Pose = place.Pose;
        Locations.Structures.Chevron(SymbolSize, side).At(0f, 1f, 0f).Glow(side).AddTo(symbol);
        // The label and the list are caught on the way, because the unit added at the end needs
        // both. A null among the place's tanks reaches it as a choice too, and stands for leaving
        // the place empty.
        return Ui.Panel(Ui.Note().Bold().Colored(side).As(out Label title),
                Ui.Dropdown().Height(Theme.SmallControlHeight).As(out Dropdown list))
            .Named(place.Name).Gap(Theme.TinyGap).Padding(Theme.SmallGap).Width(124f).At(Spot.Center)
            .With(new Menu_Dropdown_Unit
            {
                This_Dropdown = list,
                Title_Text = title,
                Prefabs_Array = place.Tanks,
                Symbol_Transform = symbol.Transform,
                Offset = -2f * SymbolSize,
            });
    }

    /// <summary>
    /// The initial value has to lie within the slider's range of 0.5 to 4, as 1 and PlayerArmour
    /// do.
    /// </summary>
    private static Node Multiplier(string text, string key, int type, float initial) => Ui.Field(text,
            Ui.Slider(0.5f, 4f).Width(150f).Named($"{text} slider").As(out Slider slider), Ui.Text().Width(30f).As(out Label value))
        .With(new Menu_Slider_Unit { This_Slider = slider, Value_Text = value, Key_Name = key, Type = type, Initial_Value = initial });

    /// <summary>
    /// Victory and Defeat pass no first node, so a null goes to the panel among its children.
    /// </summary>
    private static Canvas Interruption(string title, Sprite icon, Color color, Node? first = null)
    {
        Canvas canvas = Ui.Screen(title, Ui.Panel(
                Ui.Row(Ui.Icon(icon, Theme.ControlHeight).Colored(color), Ui.Title(title)).Along(Align.Center),
                first,
                Opens(Ui.Button("Play again", Icons.Refresh), Scene_Open_Unit.Again),
                Opens(Ui.Button("Briefing", Icons.Map), Scene_Open_Unit.ItsMenu),
                Opens(Ui.Button("All missions", Icons.Home), Scene_Open_Unit.Named, TankDemo.TitleScene))
            .Width(PanelWidth).At(Spot.Center)).Background(Theme.Scrim, 0f);
        (canvas.SortOrder, canvas.IsEnabled) = (OverTheHud, false);
        // Still disabled at this point; nothing is seen until the caller enables it.
        return canvas;
    }

    /// <summary>
    /// The scene name matters only for the Named kind, and callers of the other kinds leave it out.
    /// The opener is caught as it is added, so that the click can push that very unit.
    /// </summary>
    private static ButtonNode Opens(ButtonNode button, int kind, string scene = "") => button
        .With(new Scene_Open_Unit { Scene_Type = kind, Scene_Name = scene, Scene_Folder = SideScenes.AddressOf("") },
            out Scene_Open_Unit opener)
        .OnClick(opener, static pushed => pushed.Button_Push());
}
