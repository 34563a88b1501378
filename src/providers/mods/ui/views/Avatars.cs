/*
 * Paints an avatar from nothing but the user's id. The scrambled id picks the ink and decides
 * which cells are drawn in the second colour, and measuring columns from the middle mirrors the
 * pattern. Of draws an id once and then answers from Made until a runtime reset clears it.
 */
namespace Tarnwick.Providers.Mods.UI;

using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.UI;

/// <summary>Gives every user a mirrored pattern of their own, made from their id.</summary>
public static class Avatars
{
    private const int Cells = 9;
    private const int Margin = 2;
    private const int CellPixels = 8;
    private const ulong Scrambler = 0x9E3779B97F4A7C15;

    private static readonly Color[] Inks = [Theme.Accent, Theme.Info, Theme.Success, Color.Hex(0xC792FF), Color.Hex(0xFF8A70)];
    private static readonly Dictionary<long, Texture> Made = [];

    static Avatars() => Runtime.OnReset(Made.Clear);

    public static Texture Of(ModUser user) => Made.TryGetValue(user.Id, out Texture? avatar) ? avatar : Made[user.Id] = Draw(user.Id);

    private static Texture Draw(long userId)
    {
        // The product may wrap. The shift leaves 48 bits, enough for the highest one read below, 4
        // * 9 + 2 = 38.
        ulong bits = unchecked((ulong)userId * Scrambler) >> 16;
        Color ink = Inks[bits % (ulong)Inks.Length];
        return Texture.Generate(Cells * CellPixels, Cells * CellPixels, point =>
        {
            (int column, int row) = (Math.Abs((int)(point.X * Cells) - Cells / 2), (int)(point.Y * Cells) - Margin);
            // Leaves columns 0 to 2 from the middle and rows 0 to 4, a field of 5 by 5 cells.
            bool isInside = column <= Cells / 2 - Margin && row is >= 0 and < Cells - 2 * Margin;
            return isInside && (bits >> (row * Cells + column) & 1) == 1 ? Theme.OnAccent : ink;
        }, repeats: false);
    }
}
