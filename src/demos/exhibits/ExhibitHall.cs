/*
 * Registers a hall's scenes and builds the one that is asked for. Register files the hall's name
 * and an address per exhibit, and Build runs only when one of these is loaded. It lays the shared
 * yard, lets the exhibit fill a new Stand, and adds a placard whose two buttons load the
 * neighbouring addresses.
 */
namespace Tarnwick.Data.Demos.Exhibits;

using Tarnwick.Data.App;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Input;
using Tarnwick.Toolkit.UI;
using static Tarnwick.Data.Locations.Structures;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>
/// A side scene that shows its exhibits one at a time on the same ground. Each is a scene of its own, so that it has the camera, the
/// keys and the origin to itself, and leaves nothing behind.
/// </summary>
internal sealed class ExhibitHall(string name, Color color, params Exhibit[] exhibits)
{
    private const float PlacardWidth = 330f;

    private Scenery Yard => field ??= new Scenery(name, Model);

    public void Register()
    {
        SideScenes.Register(name, () => Build(0));
        // A foreach gives each lambda its own index. The variable of a for loop would be shared,
        // and the late call to Build would see its final value.
        foreach (int index in Enumerable.Range(0, exhibits.Length))
            Assets.ByAddress.Register(AddressOf(index), () => new SceneAsset(() => Build(index)) { AssetName = name });
    }

    /// <summary>
    /// Adding the count keeps -1 out of a negative remainder. With three exhibits, -1 becomes 2 and
    /// 3 becomes 0, so the steps wrap round at both ends.
    /// </summary>
    private string AddressOf(int index) => $"Exhibits/{name}/{(index + exhibits.Length) % exhibits.Length}";

    private void Build(int index)
    {
        Yard.Build();
        Exhibit exhibit = exhibits[index];
        var stand = new Stand();
        exhibit.Build(stand);
        stand.Show(Ui.Panel(
                Ui.Row(Ui.Heading(exhibit.Title).Grow(), Ui.Note($"{index + 1} of {exhibits.Length}")),
                Ui.Paragraph(exhibit.About),
                Ui.Note(string.Join(", ", exhibit.Shows.Select(type => type.Name))).Wrapped().Colored(Theme.Accent),
                Ui.Row(Step("Previous", Key.PageUp, index - 1), Step("Next", Key.PageDown, index + 1)))
            .Width(PlacardWidth).At(Spot.TopLeft, Hud.Margin));
    }

    private Node Step(string text, Key key, int index) =>
        Ui.Button(text).Small().Shortcut(key).OnClick(AddressOf(index), static address => SceneDirector.LoadAsync(address).Unawaited())
            .Grow();

    private IEnumerable<Shape> Model()
    {
        const float HalfSide = 40, BoardAt = 22;
        Func<float, float, float> hills = Nature.HillsAround(90, 90, 50);
        yield return Site.Ground(HalfSide, HalfSide, Concrete, Finishes.Chequered, Surfaces.Stone) + Site.LawnAround(HalfSide, 90);
        yield return Nature.Hills(500, 500, hills, snowLine: 150);
        yield return Hoop(6.2f, 0.12f, color);
        // The board is 0.6 deep, so its front is at 21.7; the lettering at 21.68 stands just
        // before it.
        yield return Block(16, 3, 0.6f).At(0, 0, BoardAt).Matte(color).Wall()
            + Lettering.Upright(name.Replace('-', ' '), 1.3f).At(0, 1.7f, BoardAt - 0.32f).Glow(White);
        yield return (Flag(color).At(10, 0, BoardAt) + StreetFurniture.Bench.Yaw(180).At(13, 0, BoardAt - 2)).MirrorX();
        // The fixed seed repeats the same random sequence at each build. The condition holds
        // outside a square of 46, beyond the ground's 40: (50, 0) passes and (40, 40) does not.
        yield return Merge(Nature.Woods(new Random(9), 50, new Vector2(110), hills, (x, z) => MathF.Max(MathF.Abs(x), MathF.Abs(z)) > 46));
    }
}
