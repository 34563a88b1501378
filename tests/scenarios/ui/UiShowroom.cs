/*
 * Composes the HUD, widget, icon and catalogue screens that the interface scenarios photograph.
 * Each public method builds a new screen and returns its node, and the private ones supply the
 * three columns of the widget window. Scenarios find widgets by their visible text, so labels, the
 * order of options and the order of icons are part of what they rely on.
 */
namespace Tarnwick.Scenarios.Showroom;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>Sample screens that between them use every piece of the composer.</summary>
internal static class UiShowroom
{
    /// <summary>
    /// Read by reflection, so a new icon shows up without being listed here. Each public field of
    /// Icons must be static and hold a VectorIcon, or the read fails.
    /// </summary>
    private static readonly (string Name, VectorIcon Icon)[] AllIcons =
        [.. typeof(Icons).GetFields().Select(field => (field.Name, (VectorIcon)field.GetValue(null)!))];

    public static Node Backdrop() => Ui.Screen("Backdrop", Ui.Picture(Sprite.From(Landscape(0.56f, 512))).Rounded(0f).Fill());

    /// <summary>
    /// Each group is pinned to its own spot on the screen, so none moves when another grows. The
    /// ring of 104 sits centred in a box of 120, leaving 8 all round, and its fill of 0.55 covers
    /// 198 degrees.
    /// </summary>
    public static Node Hud() => Ui.Screen("Hud",
        Ui.Row(
            Ui.ToolButton(Icons.Spawn, "Catalogue").Shortcut(Key.Tab),
            Ui.ToolButton(Icons.Wrench, "Tools").Shortcut(Key.T).Selected(),
            Ui.ToolButton(Icons.SlowMotion, "Slow").Shortcut(Key.Z),
            Ui.ToolButton(Icons.Undo, "Undo").Disabled()).Gap(Theme.Gap).At(Spot.TopLeft, Theme.LargeGap),
        Ui.IconButton(Icons.Pause, "Pause").Glass().Shortcut(Key.Escape).At(Spot.TopRight, Theme.LargeGap),
        Ui.Panel(
            Ui.Note("NEARBY"),
            Ui.ListItem("Pick-up truck", Icons.Truck).ShowsKey("G"),
            Ui.ListItem("Rifle", Icons.Rifle)).Gap(Theme.SmallGap).Width(240f).At(Spot.Right, Theme.LargeGap),
        Ui.Column(Ui.KeyHelp("W A S D", "Walk"), Ui.KeyHelp("Space", "Jump"), Ui.KeyHelp("M", "Free the cursor"))
            .Gap(Theme.TinyGap).Across(Align.Start).At(Spot.BottomLeft, Theme.LargeGap),
        Ui.Box(Theme.Glass, Theme.FullRadius).Size(120f).At(Spot.BottomRight, Theme.LargeGap).Holding(
            Ui.Ring(104f, 6f, Theme.Accent).At(Spot.Center)
                .Adjusted(ring => (ring.Widget.FillStart, ring.Widget.FillAmount) = (225f, 0.55f)),
            Ui.Column(Ui.Title("87").FontSize(34f), Ui.Note("km/h")).Gap(-6f).Across(Align.Center).At(Spot.Center)),
        Ui.Title("Tarnwick").FontSize(Theme.DisplaySize).Shadowed().At(Spot.Top, 110f),
        Ui.Row(
            Ui.Tile(Icons.Map, "Map editor", "Build a place of your own").Size(190f),
            Ui.Tile(Icons.Person, "Characters", "Shape and dress someone").Size(190f).Selected(),
            Ui.Tile(Icons.Car, "Vehicles", "Bolt wheels onto anything").Size(190f)).Gap(Theme.LargeGap).At(Spot.Center),
        Ui.Button("PLAY", Icons.Play).Primary().Large().Width(260f).At(Spot.Bottom, 140f));

    /// <summary>
    /// All three columns grow, so they divide the width between them, and stretching gives them
    /// equal height.
    /// </summary>
    public static WindowNode Widgets() => Ui.FullWindow("Widgets",
        Ui.Row(Buttons().Grow(), Values().Grow(), Texts().Grow()).Gap(Theme.LargeGap).Across(Align.Stretch).Grow());

    /// <summary>
    /// The title counts the icons itself. Long names may shrink from 9 to 7, which helps them fit,
    /// since a label cut short fails the scenario.
    /// </summary>
    public static WindowNode IconSheet() => Ui.FullWindow($"{AllIcons.Length} icons",
        Ui.ScrollGrid(56f, 55f, AllIcons.Select(entry =>
            Ui.Column(Ui.Icon(entry.Icon, 28f), Ui.Note(entry.Name).FontSize(9f).ShrinksTo(7f)).Gap(3f).Across(Align.Center)))
            .Gap(0f).Columns(23));

    /// <summary>
    /// Cards take their names from up to twenty icons, starting at Car, in the order of the fields
    /// of Icons. Card 83 uses shelf[83 % 20], which is shelf[3], and the dialog scenario looks for
    /// it as Tank 83. Moving icons within that stretch renames the cards.
    /// </summary>
    public static WindowNode Catalogue(int cards)
    {
        (string Name, VectorIcon Icon)[] shelf = AllIcons.SkipWhile(entry => entry.Icon != Icons.Car).Take(20).ToArray();
        Node<ScrollView> grid = Ui.ScrollGrid(140f, 150f).Named("Cards");
        for (int number = 1; number <= cards; number++)
        {
            (string name, VectorIcon icon) = shelf[number % shelf.Length];
            // The remainder keeps the hue below 1: card 8 gives 1.096 and so 0.096. Neighbouring
            // cards end up with clearly different colours.
            float hue = number * 0.137f % 1f;
            // Every third card gets a landscape that is drawn only on demand, so a long list need
            // not paint them all at once. The hue is declared inside the loop, so each delayed
            // drawing keeps its own.
            Sprite picture = number % 3 == 0 ? Sprite.OnDemand(() => Landscape(hue, 128)) : (Sprite)icon;
            // The comparison tells icon cards from landscapes, so card 3 reads Valley 3. Every
            // eleventh card gets a badge, and the others pass null to Holding. A click turns the
            // selection mark on, and nothing here turns it off.
            grid.Holding(Ui.Card($"{(picture == icon ? name : "Valley")} {number}", picture)
                .Holding(number % 11 == 0 ? Ui.Badge("NEW").At(Spot.TopLeft, 10f) : null)
                .Adjusted(card => card.Widget.Wire(card.Selection, static mark => mark.SetActive(true))));
        }

        return Ui.FullWindow("Catalogue", grid).WithTools(
            Ui.TabBar(Ui.Tab("People", Icons.Person), Ui.Tab("Vehicles", Icons.Car).Selected(), Ui.Tab("Weapons", Icons.Pistol)),
            Ui.TextField("Search", Icons.Search));
    }

    /// <summary>
    /// Computes each pixel from its position alone, so the same hue and side give the same picture.
    /// The side sets both the resolution and the sharpness of the ridges.
    /// </summary>
    public static Texture Landscape(float hue, int side) => Texture.Generate(side, side, repeats: false, colorAt: point =>
    {
        // The sky's blend factor is 0 at Y = 0.4 and reaches 1 at Y = 0.9, going from a pale tint
        // to a stronger one.
        var color = Color.Lerp(Color.FromHsv(hue, 0.15f, 1f), Color.FromHsv(hue, 0.6f, 0.92f), (point.Y - 0.4f) * 2f);
        // Ridges are painted from far to near. Their base heights are 0.5, 0.42 and 0.34, so each
        // later one covers the lower part of those before it.
        for (int ridge = 0; ridge < 3; ridge++)
        {
            // The hue also shifts the wave, so valleys of different colour differ in outline too.
            // Each wave swings 0.04 up and down, and nearer ridges have longer waves.
            float height = 0.5f - 0.08f * ridge + 0.04f * MathF.Sin(point.X * (9f - 2f * ridge) + ridge * 2f + hue * 20f);
            // Nearer ridges are stronger and darker: saturation rises from 0.3 to 0.58 while
            // brightness falls from 0.8 to 0.64.
            var grass = Color.FromHsv(0.38f - 0.05f * ridge, 0.3f + 0.14f * ridge, 0.8f - 0.08f * ridge);
            // The factor is the depth below the ridge line in pixels, which softens the edge over
            // one pixel at any size. At a side of 128, a point 1/256 below the line is blended
            // half and half.
            color = Color.Lerp(color, grass, (height - point.Y) * side);
        }

        return color;
    });

    /// <summary>
    /// The gallery scenario hovers over Hovered and Rotate by these names. The swatches divide the
    /// hue by 7 and stop at 6/7, so the last does not repeat the red of the first.
    /// </summary>
    private static Node Buttons() => Ui.Group(
        Ui.Heading("Buttons"),
        Ui.Row(Ui.Button("Save", Icons.Save).Primary().Grow(), Ui.Button("Delete", Icons.Trash).Danger().Grow()),
        Ui.Row(Ui.Button("Resting").Grow(), Ui.Button("Hovered").Grow(), Ui.Button("Quiet").Quiet().Grow()),
        Ui.Row(Ui.Button("Selected").Selected().Grow(), Ui.Button("Disabled").Disabled().Grow()),
        Ui.Row(
            Ui.IconButton(Icons.Move, "Move").Selected(),
            Ui.IconButton(Icons.Rotate, "Rotate"),
            Ui.IconButton(Icons.Scale, "Scale").Disabled(),
            Ui.Spacer(),
            Ui.Button("Undo", Icons.Undo).Small().ShowsKey("Ctrl Z")),
        Ui.Row(Enumerable.Range(0, 7).Select(i =>
            Ui.Swatch(Color.FromHsv(i / 7f, 0.65f, 0.95f)).Adjusted(swatch => swatch.Selection.SetActive(i == 4)))).Along(Align.Stretch),
        Ui.List(
            Ui.ListItem("Harbour at dusk", Icons.Map, "Saved yesterday").Selected()
                .Holding(Ui.IconButton(Icons.Trash, "Remove").Quiet().Small()),
            Ui.ListItem("Ramp test", Icons.Ramp, "Saved on Monday").Holding(Ui.Badge("SHARED", Theme.Success)),
            Ui.ListItem("Tower", Icons.Building, "Saved in May"),
            Ui.ListItem("Forest", Icons.Tree, "Saved in April"),
            Ui.ListItem("Quarry", Icons.Mountain, "Saved in March")));

    private static Node Values()
    {
        // The row is made first because its toggle group must exist before the radio buttons that
        // join it.
        Node views = Ui.Row().Gap(Theme.LargeGap).With(new ToggleGroup(), out ToggleGroup group);
        return Ui.Group(
            Ui.Heading("Values"),
            Ui.Field("Shadows", Ui.Switch(isOn: true)),
            Ui.Field("Show frame rate", Ui.Switch()),
            Ui.Field("Volume", Ui.Slider(value: 0.65f)),
            Ui.Field("Music", Ui.Slider(value: 0.3f).Disabled()),
            Ui.Field("Quality", Ui.Stepper("High")),
            Ui.Field("Weather", Ui.Dropdown("Sunny", "Overcast", "Fog", "Night")),
            Ui.Divider(),
            Ui.Row(Ui.Checkbox("Blood", isOn: true), Ui.Checkbox("Debris"), Ui.Checkbox("Fire", isOn: true).Disabled()).Gap(Theme.LargeGap),
            views.Holding(Ui.Radio("First person", group, isOn: true), Ui.Radio("Third person", group)),
            Ui.Row(Ui.Choice("Maps", isOn: true), Ui.Choice("Crafts"), Ui.Choice("People", isOn: true)),
            Ui.Spacer(),
            Ui.Row(Ui.Spinner(), Ui.Progress(0.62f).Grow(), Ui.Note("62%")).Gap(Theme.Gap));
    }

    /// <summary>
    /// The scenario types into fields by their placeholder, so Name your map and Describe it must
    /// stay unique on the screen. The accented and Cyrillic samples show whether the font covers
    /// those letters.
    /// </summary>
    private static Node Texts() => Ui.Group(
        Ui.Heading("Text"),
        Ui.TextField("Name your map"),
        Ui.TextField("Search the workshop", Icons.Search),
        Ui.TextArea("Describe it", height: 72f),
        Ui.Tabs(
            ("Prose", Ui.Column(
                Ui.Paragraph("Text wraps, and can be <b>bold</b> or <color=orange>coloured</color>. Größe, façade, señor, Łódź."),
                Ui.Paragraph("Съешь же ещё этих мягких французских булок, да выпей чаю."),
                Ui.Text("Outlined over a busy scene").Bold().Outlined(Color.Black, 1.5f))),
            ("Empty", Ui.Empty(Icons.Map, "No maps yet", "Maps that you save in the editor appear here.",
                Ui.Button("Open the editor").Small()))));
}
