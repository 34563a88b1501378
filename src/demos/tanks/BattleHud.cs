/*
 * Builds the battle's screens once, in the constructor: a shade for markers, the aiming marks, hit
 * point bars for the target and for the player's own tank, the status line with the speed gauge,
 * and the help with the roster. Each part makes its widgets and passes them to a control unit that
 * runs them afterwards. Screen and image names are part of the contract, as the tanks look them
 * up. Later on, callers write to Message and add roster rows through AddStateLabel.
 */
namespace Tarnwick.Data.Demos.Tanks;

using Pelloran.Ironrut;
using Tarnwick.Data.Sound;
using Tarnwick.Data.Vehicles.Armour;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The screens over a battle. The tanks find their images by name.</summary>
internal sealed class BattleHud
{
    private static readonly VectorIcon Pointer = new("M4 6 20 6 12 19 Z", "M4 6 20 6 12 19");
    /// <summary>
    /// The gauge's images are made and handed over in this order, so neutral is at index 2, after
    /// the two reverse gears.
    /// </summary>
    private static readonly string[] Gears = ["R2", "R1", "N", "1", "2", "3", "4"];

    /// <summary>
    /// Must stay above Help, which copies these entries in: static fields are set in the order they
    /// are written, so further down this would still be null.
    /// </summary>
    private static readonly (string Key, string Action)[] MouseHelp =
        [("Left", "Fire"), ("Right", "Gun sight"), ("Q E", "Lock on"), ("V", "Shell type"), ("F", "View"), ("Ctrl", "Field camera")];

    /// <summary>
    /// Added to the end of each help group by Hints.
    /// </summary>
    private static readonly (string Key, string Action)[] SceneHelp = [("Esc", "Menu"), ("Del", "Hide help")];

    /// <summary>By input type.</summary>
    private static readonly (string Key, string Action)[][] Help =
    [
        [("W S", "Shift gear"), ("A D", "Turn"), ("X", "Stop"), .. MouseHelp],
        [("W S", "Drive"), ("A D", "Turn"), .. MouseHelp],
        [("L stick", "Drive"), ("R stick", "Aim"), ("RB", "Fire"), ("LB", "Gun sight"), ("Down", "Lock on")],
        [("L stick", "Drive"), ("R stick", "Turn"), ("LB + R stick", "Turret"), ("RB", "Fire"), ("L press", "Gun sight")],
        [("LT RT", "Tracks forward"), ("LB RB", "Tracks back"), ("L stick", "Turret"), ("B", "Fire"), ("L press", "Gun sight")],
    ];

    /// <summary>
    /// Created before the constructor body runs and placed on the help screen there. Rows can join
    /// it at any time after that.
    /// </summary>
    private readonly Node _roster = Ui.Panel().Gap(Theme.TinyGap).Width(190f).At(Spot.TopRight, Theme.LargeGap);

    public BattleHud()
    {
        // Shades the sky, which messages and markers stand against.
        Ui.Screen("Canvas_Markers", Ui.Box(Theme.Scrim, 0f).Span(new Vector2(0f, 0.8f), Vector2.One)
            .Adjusted(shade => shade.Widget.BottomColor = Theme.Scrim.WithAlpha(0f)));
        AddAiming();
        AddTargetBars();
        AddOwnBars();
        Ui.Screen("Canvas_Status", SpeedGauge(),
            Ui.Text().FontSize(Theme.TitleSize).Bold().Centered().Size(820f, 40f).At(Spot.Top, 0f, 26f).As(out Label message)
                .With(new UI_Text_Control_Unit { Fade_In_Time = 0.4f, Fade_Out_Time = 0.4f }));
        (Message, message.HasShadow) = (message, true);
        Ui.Screen("Canvas_Help", _roster, Hints()).With(new UI_Canvas_Control_Unit());
    }

    /// <summary>
    /// Built on first use and then kept, so later reads return the same template.
    /// </summary>
    public static SceneObject Marker => field ??= Template.Build(() => Ui.Icon(Pointer, 28f).At(Spot.Center).SceneObject);

    public Label Message { get; }

    public Label AddStateLabel(Color side)
    {
        // The row is made before its label because the label's control unit needs a reference to
        // it. It starts hidden, and that unit also gets the colours for each state.
        Node row = Ui.Row(Ui.Icon(Icons.Tank, Theme.SmallIconSize).Colored(side)).Hidden();
        Node<Label> label = Ui.Note().Grow().With(new UI_AIState_Control_Unit
        {
            Row = row,
            Attack_Color = Theme.Accent,
            Lost_Color = Theme.Info,
            Dead_Color = Theme.FaintText,
            Respawn_Color = Theme.FaintText,
        });
        _roster.Holding(row.Holding(label));
        return label;
    }

    private static void AddAiming()
    {
        // Keep these names exactly as spelled, Relocad_Circle included. An image that is renamed
        // here is no longer found by the tanks.
        Node<Canvas> screen = Ui.Screen("Canvas_Aiming",
            Blank("Reticle", ArmourHuds.Sight(rangeRing: null).Named("Etching")),
            Blank("Reticle_Wheel", ArmourHuds.RangeRing()),
            Ui.Icon(Icons.Crosshair, 34f).Named("Aim_Marker").At(Spot.Center),
            Ui.Icon(Icons.Target, 20f).Colored(Theme.Accent).Named("Lead_Marker").At(Spot.Center),
            Ui.Ring(46f, 5f, Theme.Accent).Named("Relocad_Circle").At(Spot.Bottom, 0f, 150f).Holding(Ui.Icon(Icons.Ammo).At(Spot.Center)));
        // Nothing shows until a tank enables its image. Inactive objects are included, and so are
        // the drawings nested inside the named images.
        screen.SceneObject.GetAllInChildren<Graphic>(includeInactive: true).ForEach(graphic => graphic.IsEnabled = false);

        // Puts the name on a clear image one unit in size, and hangs the visible drawing below it
        // as a child.
        static Node Blank(string name, Node drawing) => Ui.Box(Color.Clear).Named(name).Size(1f).At(Spot.Center).Holding(drawing);
    }

    private static void AddTargetBars()
    {
        // The unit exists first so that Bars can fill in its image fields. It joins the screen
        // last, when its bars and parent are set.
        var bars = new UI_HP_Bars_Target_Unit { Normal_Alpha = 0.85f, Friend_Color = Theme.Info, Hostile_Color = Theme.Danger };

        // It hangs down from its place, which is well above the target.
        Node panel = Ui.Panel(Bars(bars, Theme.Text)).Width(220f).At(Spot.Top).Adjusted(node => node.Rect.Pivot = new Vector2(0.5f, 1f));
        bars.Bars_Parent_Transform = panel.SceneObject.Transform;
        Ui.Screen("Canvas_Target_Bars", panel).With(bars);
    }

    private static void AddOwnBars()
    {
        // Assembled in the same order as the target's bars: unit, bars, parent, then screen.
        var bars = new UI_HP_Bars_Self_Unit();
        Node panel = Ui.Panel(Bars(bars, Theme.Success.WithAlpha(0.75f))).Width(250f).At(Spot.BottomLeft, Theme.LargeGap);
        bars.Bars_Parent_Transform = panel.SceneObject.Transform;
        Ui.Screen("Canvas_Own_Bars", panel).With(bars);
    }

    /// <summary>
    /// The generic constraint lets one layout serve both kinds of unit. The out arguments write
    /// each new fill image straight into the unit's fields, so the call is needed for more than the
    /// node it returns.
    /// </summary>
    private static Node Bars<T>(HitPointBarsUnit<T> bars, Color color) where T : HitPointBarsUnit<T>
    {
        return Ui.Column(
            Line("Turret", Bar(out bars.Turret_Bar)),
            Line("Hull", Bar(out bars.Body_Bar)),
            Line("Tracks", Bar(out bars.Left_Track_Bar), Bar(out bars.Right_Track_Bar))).Gap(Theme.TinyGap);

        static Node Line(string name, params Node[] parts) => Ui.Row([Ui.Note(name).Width(48f), .. parts]);

        // Starts full. Each bar grows into the space left by the 48 wide name, so the two track
        // bars share one line.
        Node Bar(out Image fill)
        {
            Node bar = Ui.Progress(1f).Height(Theme.Gap).Grow().As(out fill);
            fill.Color = color;
            return bar;
        }
    }

    private static Node SpeedGauge()
    {
        Node<Image>[] gears = [.. Gears.Select(gear =>
            Ui.Box(Theme.Raised, Theme.SmallRadius).Size(26f).Holding(Ui.Note(gear).Colored(Theme.Text).At(Spot.Center)))];
        // Hidden at first, so the gauge opens with the automatic icon. The control unit is given
        // both and the gear images.
        Node manual = Ui.Row(gears).Gap(Theme.TinyGap).Hidden();
        Node automatic = Ui.Icon(Icons.Gauge).Colored(Theme.Accent);
        // The label has a fixed width and is aligned to its end, so the panel keeps its size as
        // the digits change. The sound source has to be added before the control unit, which takes
        // it from the out variable, and its Spatial of 0 makes the click sound the same from
        // anywhere.
        return Ui.Panel(Ui.Row(manual, automatic, Ui.Title("0 km/h").Aligned(Align.End).Width(104f).As(out Label speed)))
            .At(Spot.BottomRight, Theme.LargeGap)
            .With(new SoundSource { Spatial = 0f }, out SoundSource click)
            .With(new UI_Speed_Indicator_Control_Unit
            {
                Manual_Parent = manual,
                Automatic_Parent = automatic,
                Icon_Images = [.. gears.Select(gear => gear.Widget)],
                Enabled_Color = Theme.Accent.Shaded(0.8f),
                Disabled_Color = Theme.Raised,
                Speed_Text = speed,
                This_AudioSource = click,
                Sound_Clip = InterfaceSounds.Click,
            });
    }

    private static Node Hints()
    {
        // One column for each input type, in the order of Help, with the scene's own keys at the
        // bottom. They all sit in the same corner, so no more than one can be read at a time.
        Node[] groups = [.. Help.Select(lines => Ui.Column([.. lines.Concat(SceneHelp)
            .Select(line => Ui.KeyHelp(line.Key, line.Action))]).Gap(Theme.TinyGap).Across(Align.Start).At(Spot.TopLeft, Theme.LargeGap))];
        // The filter gets one entry for each column in the same order, so an index here means the
        // same input type as in Help. Adding a type means adding its lines at the matching place
        // in Help.
        new SceneObject("Hint filter").Add(new Tutorial_Message_Controller_Unit
        {
            tutorialMessagesGroups = [.. groups.Select(group => new Tutorial_Messages { targetObjects = [group] })],
        });
        return Ui.Layer(groups).Fill();
    }
}
