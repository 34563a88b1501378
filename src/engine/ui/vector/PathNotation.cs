/*
 * Splits the text into commands, each a letter with the numbers that follow it, and replays them
 * in order on one VectorPath. Parse runs the loop, Apply picks the path call by letter and number
 * count together, and AddLines serves M and L. A command that continues a contour, such as L, H,
 * Q, J or Z, needs an earlier one that starts it. Text without any letter gives an empty path.
 */
namespace Tarnwick.Engine.UI;

using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>Reads the short text form in which icons are drawn. <see cref="VectorIcon"/> lists the commands.</summary>
internal static partial class PathNotation
{
    public static VectorPath Parse(string notation)
    {
        var path = new VectorPath();
        foreach (Match command in Command().Matches(notation))
        {
            // Numbers are separated by spaces, and the decimal sign is a point whatever the user's
            // culture.
            string[] numbers = command.Groups["numbers"].Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (!Apply(path, command.Value[0], [.. numbers.Select(number => float.Parse(number, CultureInfo.InvariantCulture))]))
                throw new FormatException($"'{command.Value.Trim()}' is not a path command, in \"{notation}\".");
        }

        return path;
    }

    private static bool Apply(VectorPath path, char letter, float[] numbers)
    {
        switch (letter, numbers)
        {
            // Coordinates come in pairs: "M 2 3 8 3" starts a contour at (2, 3) and draws a line
            // to (8, 3).
            case ('M' or 'L', { Length: > 0 }) when numbers.Length % 2 == 0:
                AddLines(path, numbers, startsContour: letter == 'M');
                break;
            // The other coordinate is taken from the pen, so H and V depend on the command before
            // them.
            case ('H', [var x]):
                path.LineTo(path.Pen with { X = x });
                break;
            case ('V', [var y]):
                path.LineTo(path.Pen with { Y = y });
                break;
            case ('Q', [var cx, var cy, var x, var y]):
                path.CurveTo(new Vector2(cx, cy), new Vector2(x, y));
                break;
            case ('C', [var ax, var ay, var bx, var by, var x, var y]):
                path.CurveTo(new Vector2(ax, ay), new Vector2(bx, by), new Vector2(x, y));
                break;
            case ('A' or 'J', [var x, var y, var radius, var from, var to]):
                path.Arc(new Vector2(x, y), radius, from, to, joined: letter == 'J');
                break;
            case ('O', [var x, var y, var radius]):
                path.Arc(new Vector2(x, y), radius, 0f, 360f, joined: false);
                break;
            case ('R', [var x, var y, var width, var height, var radius]):
                path.RoundedBox(new Vector2(x, y), new Vector2(width, height), radius);
                break;
            case ('Z', []):
                path.Close();
                break;
            // A known letter with the wrong count of numbers also ends up here, and Parse turns
            // the false into a FormatException.
            default:
                return false;
        }

        return true;
    }

    private static void AddLines(VectorPath path, float[] numbers, bool startsContour)
    {
        for (int i = 0; i < numbers.Length; i += 2)
        {
            var point = new Vector2(numbers[i], numbers[i + 1]);
            if (i == 0 && startsContour)
                path.MoveTo(point);
            else
                path.LineTo(point);
        }
    }

    /// <summary>
    /// Lower-case letters match too, so that Apply rejects them instead of their being skipped. An
    /// exponent cannot be written, since the e in "1e5" would begin a new command.
    /// </summary>
    [GeneratedRegex("[A-Za-z](?<numbers>[^A-Za-z]*)")]
    private static partial Regex Command();
}
