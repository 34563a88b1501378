/*
 * Holds a window size and makes the command-line option that reads one, refusing what does not
 * parse or lies outside the two limits.
 */
namespace Tarnwick.Desktop;

using System.CommandLine;
using System.CommandLine.Parsing;

/// <summary>The size of the window's inside, in pixels.</summary>
public readonly record struct WindowSize(int Width, int Height)
{
    public static readonly WindowSize Default = new(1280, 720);
    public static readonly WindowSize Smallest = new(320, 240);
    public static readonly WindowSize Largest = new(8192, 8192);

    public static Option<WindowSize> NewOption() => new("--size")
    {
        Description = "The size of the window.",
        HelpName = "WIDTHxHEIGHT",
        DefaultValueFactory = _ => Default,
        CustomParser = Parse,
    };

    public Vector2 ToVector() => new(Width, Height);

    public override string ToString() => $"{Width}x{Height}";

    /// <summary>
    /// Exactly two pieces must come out of the split, so "800" and "1x2x3" fail. Both limits are
    /// themselves allowed: "320X240" passes, "319x240" does not.
    /// </summary>
    private static WindowSize Parse(ArgumentResult argument)
    {
        string text = argument.Tokens[0].Value;
        if (text.Split('x', 'X') is [var across, var down]
            && int.TryParse(across, out int width) && width >= Smallest.Width && width <= Largest.Width
            && int.TryParse(down, out int height) && height >= Smallest.Height && height <= Largest.Height)
        {
            return new WindowSize(width, height);
        }

        argument.AddError($"'{text}' is not a window size. Give one from {Smallest} to {Largest}, such as {Default}.");
        // The error added above is what makes the command line fail; this value only gives the
        // parser something to return.
        return Default;
    }
}
