/*
 * Builds the loading screens, which differ only in the component that runs them and in whether it
 * gets the caption. Cover composes the common part: a backdrop with a pattern of toys, the logo
 * and a spinner. It also blocks the pointer and withholds keys from what lies beneath.
 */
namespace Tarnwick.Data.Menus;

using CodeBase.UI.Windows;
using CodeBase.Utilities;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The screens that cover a wait.</summary>
internal static class LoadingWindows
{
    private const float ToySize = 76f;

    /// <summary>
    /// Wallpaper steps through this array by five, so its length must not be a multiple of five.
    /// With 17 all are used; with 20 only four would appear.
    /// </summary>
    private static readonly Sprite[] Toys =
    [
        Icons.Ragdoll, Icons.Crate, Icons.Car, Icons.Rocket, Icons.Hammer, Icons.Helicopter, Icons.Barrel, Icons.Bomb, Icons.Stairs,
        Icons.Plane, Icons.Spring, Icons.Tank, Icons.Paw, Icons.Balloon, Icons.Wheel, Icons.Robot, Icons.Ball,
    ];

    public static SceneObject Plain() => Cover(out _).With(new UILoadingWindow());

    public static SceneObject WithCaption() => Cover(out Label caption).With(new UILoadingWithParamsWindow { _loadingText = caption });

    public static Node Cover(out Label caption)
    {
        Node<Image> sky = Ui.Box(Theme.Backdrop.Top, 0f).Fill().Holding(Wallpaper());
        (sky.Widget.BottomColor, sky.Widget.BlocksPointer) = (Theme.Backdrop.Bottom, true);

        Node status = Ui.Row(Ui.Spinner(), Ui.Heading("LOADING").As(out caption)).Gap(Theme.Gap);
        Node middle = Ui.Column(Logo.Build(side: 84f, rest: 0.3f), status).Gap(2f * Theme.HugeGap).Across(Align.Center).At(Spot.Center);
        return Ui.Screen("Loading", sky, middle).Above(MenuOrder.Loading).With(new WithholdsKeys()).With(new AdsPauser());
    }

    /// <summary>Faint toys in staggered rows, with the middle left clear.</summary>
    private static IEnumerable<Node> Wallpaper()
    {
        const int Rows = 6;
        const int Columns = 9;
        for (int cell = 0; cell < Rows * Columns; cell++)
        {
            (int row, int column) = Math.DivRem(cell, Columns);
            // Odd rows shift by half a column. Cell 10 is row 1, column 1, and lands at (0.19,
            // 0.25) of the screen.
            var place = new Vector2((column + 0.25f + row % 2 * 0.5f) / Columns, (row + 0.5f) / Rows);
            // This clears six cells in each of the two middle rows, behind the logo and the
            // spinner.
            if (MathF.Abs(place.X - 0.5f) < 0.33f && MathF.Abs(place.Y - 0.5f) < 0.2f)
                continue;

            Node toy = Ui.Icon(Toys[cell * 5 % Toys.Length], ToySize).Colored(Color.White.WithAlpha(0.07f)).At(Spot.Center);
            toy.Rect.AnchorMin = toy.Rect.AnchorMax = place;
            // Gives a repeatable tilt from -25 to 24 degrees; cell 10 gets -5.
            toy.Rect.Transform.LocalRotation = Quaternion.FromAngles(0f, 0f, cell * 37 % 50 - 25f);
            yield return toy;
        }
    }
}
