/*
 * Photographs the showroom's screens, a dialog and the file picker in a bare engine, driving them
 * with keys, pointer and wheel. Every scenario takes its pictures through Show, which lets the
 * screen settle and then fails if a shown label is cut short. A longer text or a narrower widget
 * can therefore break a scenario whose behaviour is unchanged.
 */
namespace Tarnwick.Scenarios.Showroom;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Testing;
using Tarnwick.Toolkit.UI;

public sealed class UiScenarios
{
    [Scenario("ui-gallery")]
    public void EveryWidgetInItsStates()
    {
        using var engine = TestEngine.Start();
        UiShowroom.Backdrop();
        Node hud = UiShowroom.Hud();
        Show(engine, "hud");
        hud.Hidden();

        WindowNode widgets = UiShowroom.Widgets();
        engine.TypeInto("Name your map", "Harbour at dusk");
        // Pressed while the field still has the focus, so that the picture shows selected text.
        engine.Press(Key.LeftShift, Key.LeftCtrl, Key.LeftArrow);
        engine.Hover("Hovered");
        Show(engine, "widgets");

        engine.TypeInto("Describe it", "Cranes, crates and a long ramp into the water. Bring a truck.");
        // This opens a tab in the text column, and the next click unfolds the weather dropdown, so
        // that one picture holds both.
        engine.Click("Empty");
        engine.Click("Sunny");
        engine.Hover("Fog");
        Show(engine, "unfolded");
        engine.Click("Fog");
        // The value is a position in the list: Sunny is 0, Overcast 1 and Fog 2.
        Assert.Equal(2, widgets.SceneObject.GetInChildren<Dropdown>()!.Value);

        engine.Hover("Rotate");
        // The pointer has to rest for the hint to appear. The button is then held down by a raw
        // event, because a click would release it before the picture.
        engine.Run(0.7f);
        InputQueue.MouseButton(MouseButton.Left, isDown: true);
        Show(engine, "pressed-with-hint");
        InputQueue.MouseButton(MouseButton.Left, isDown: false);
        widgets.Hidden();

        UiShowroom.IconSheet();
        Show(engine, "icons");
    }

    [Scenario("ui-catalogue")]
    public void TwoHundredCardsUnderADialog()
    {
        using var engine = TestEngine.Start();
        UiShowroom.Backdrop();
        UiShowroom.Catalogue(cards: 200);
        engine.Wheel("Truck 1", notches: -18f);
        engine.Run(0.5f);
        engine.Click("Tank 83");
        Show(engine, "scrolled");

        var painter = new UiPainter();
        painter.PaintFrame();
        // With 200 cards in the list, a limit of 20 means that cards have to share batches.
        Assert.InRange(painter.Batches.Length, 1, 20);

        WindowNode dialog = Ui.Dialog("Delete this vehicle?", "Tank 83 will be removed from your catalogue. This cannot be undone.",
            Ui.Button("Keep it"),
            Ui.Button("Delete", Icons.Trash).Danger());
        dialog.CloseButton.OnClick(dialog.SceneObject, static window => window.SetActive(false));
        Show(engine, "dialog");

        UiRect tab = UiSearch.Find("Weapons")!;
        // The dialog covers the tab, so the pointer must not get through until Escape has closed
        // it.
        Assert.False(UiSearch.Reaches(tab, tab.ScreenCenter));
        engine.Press(Key.Escape);
        Assert.True(UiSearch.Reaches(tab, tab.ScreenCenter));
    }

    [Scenario("ui-file-picker")]
    public void PickingAPicture()
    {
        using var engine = TestEngine.Start();
        FilePicker.Folder = Directory.CreateDirectory(Path.Combine(engine.DataFolder, "Screenshots")).FullName;
        foreach (string name in (string[])["Holiday", "Старые карты"])
            Directory.CreateDirectory(Path.Combine(FilePicker.Folder, name));
        for (int i = 1; i <= 9; i++)
            File.WriteAllBytes(Path.Combine(FilePicker.Folder, $"valley-{i}.png"), UiShowroom.Landscape(i / 9f, 160).EncodePng());
        // The first two match the filter by extension only, so the picker has to list files whose
        // contents it cannot read.
        foreach (string name in (string[])["harbour.zip", "damaged.png", "notes.txt"])
            File.WriteAllText(Path.Combine(FilePicker.Folder, name), "Not what its name says.");

        UiShowroom.Backdrop();
        string? picked = null;
        FilePicker.Pick("Import a map", [".png", ".zip"], path => picked = path);
        engine.Click("valley-3.png");
        Show(engine, "chosen");
        Assert.False(engine.Sees("notes.txt"));

        engine.Click("Open");
        Assert.Equal(Path.Combine(FilePicker.Folder, "valley-3.png"), picked);

        // The target already exists, and the callback is ignored because only the look of the
        // export screen matters.
        FilePicker.Export(Path.Combine(FilePicker.Folder, "harbour.zip"), _ => { });
        engine.Click("Holiday");
        Show(engine, "export");
    }

    private static void Show(TestEngine engine, string name)
    {
        engine.Run(0.3f);
        engine.Picture(name);
        IEnumerable<Label> labels = UiSearch.Shown().Select(rect => rect.Get<Label>()).OfType<Label>();
        Assert.Empty(labels.Where(label => label.IsCutShort).Select(label => label.Text));
    }
}
