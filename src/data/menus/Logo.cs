/*
 * Builds the row of coloured, tilted letter blocks that MainMenu shows as its title. Build turns
 * each entry of the table into a block inside an upright slot, and then gives the blocks, not the
 * slots, to Hopping, so the movement leaves the row's layout alone. The measurements are fractions
 * of the side, so the logo scales as a whole.
 */
namespace Tarnwick.Data.Menus;

using Tarnwick.Data.Modelling;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The game's name, spelt in toy blocks that somebody has knocked a little out of line.</summary>
internal static class Logo
{
    /// <summary>
    /// The order of the entries spells the name, and the tilt is in degrees around the screen's
    /// depth axis.
    /// </summary>
    private static readonly (char Letter, Color Color, float Tilt)[] Blocks =
    [
        ('T', Palette.Red, 7f), ('A', Palette.Orange, -4f), ('R', Color.Hex(0xF2B41E), 3f), ('N', Palette.Green, -6f),
        ('W', Palette.Teal, 4f), ('I', Palette.Blue, -3f), ('C', Palette.Purple, 5f), ('K', Color.Hex(0xE8609A), -11f),
    ];

    /// <param name="side">The width of one block.</param>
    /// <param name="rest">The seconds between two waves through the blocks.</param>
    public static Node Build(float side, float rest) => Ui.Row(Blocks.Select(block => Block(block.Letter, block.Color, block.Tilt, side)))
        .Named("Logo").Gap(side * 0.05f)
        .Adjusted(row => row.With(new Hopping
        {
            _hoppers = [.. row.Rect.Transform.Children.Select(slot => slot.Children[0].Require<UiRect>())],
            _height = side * 0.25f,
            _rest = rest,
        }));

    /// <summary>
    /// With a side of 68 the corner radius is 13.6 and the depth 7.48, so the slot is 68 by 75.48
    /// and the face, inset by the depth, stays square. The strip left uncovered shows the darker
    /// block behind and reads as thickness.
    /// </summary>
    private static Node Block(char letter, Color color, float tilt, float side)
    {
        float radius = side * 0.2f;
        float depth = side * 0.11f;
        Node<Image> face = Ui.Box(color.Lighter(0.14f), radius).Fill(new Edges(0f, 0f, 0f, depth));
        face.Widget.BottomColor = color;
        // The dark letter goes in first and slightly shifted, so the white one covers it except
        // for a thin shadow.
        face.Holding(Letter(letter, color.Darker(0.35f), side).Shifted(0f, -side * 0.045f), Letter(letter, Color.White, side));

        Node block = Ui.Box(color.Darker(0.35f), radius).Shadowed().Fill().Holding(face);
        // The turn is applied to the block inside the layer. Build relies on this nesting when it
        // takes the first child of each slot.
        block.Rect.Transform.LocalRotation = Quaternion.FromAngles(0f, 0f, tilt);
        return Ui.Layer(block).Size(side, side + depth);
    }

    private static Node Letter(char letter, Color color, float side) =>
        Ui.Text($"{letter}").FontSize(side * 0.76f).Bold(FontWeight.Bold).Centered().Colored(color).Fill();
}
