/*
 * Turns counts, byte sizes and shares into display text through stateless methods; Number and Size
 * choose by style, and an unlisted style falls to the plain form. Separators follow the current
 * culture.
 */
namespace CodeBase.UI;

using Tarnwick.Providers.Mods.UI;

public enum NumberStyle { Plain, Grouped, Abbreviated, Custom }

public enum SizeStyle { Plain, Grouped, WithUnit, Custom }

/// <summary>How the workshop writes counts and sizes.</summary>
public static class WorkshopFormats
{
    private const double Kilobyte = 1024;

    /// <summary>The first row whose bound a count exceeds applies.</summary>
    private static readonly (long Above, double Divisor, string Format)[] Abbreviations =
    [
        (1_000_000_000_000, 1e12, "0.#T"), (100_000_000_000, 1e12, "0.##T"),
        (10_000_000_000, 1e9, "0.#G"), (1_000_000_000, 1e9, "0.##G"),
        (100_000_000, 1e6, "0.#M"), (1_000_000, 1e6, "0.##M"),
        (100_000, 1e3, "0.#k"), (10_000, 1e3, "0.##k"),
    ];

    private static readonly string[] Units = ["KB", "MB", "GB"];

    /// <summary>
    /// The bounds are strict: 12,340 gives 12.34k, but exactly 10,000 passes no row and gives
    /// 10,000, and exactly 1,000,000 still gives 1000k. Find returns a default row when none fits,
    /// which the null Format reveals.
    /// </summary>
    public static string Number(long value, NumberStyle style, string customFormat = "") => style switch
    {
        NumberStyle.Grouped => value.ToString("N0"),
        NumberStyle.Abbreviated => Array.Find(Abbreviations, row => value > row.Above) is { Format: not null } row
            ? (value / row.Divisor).ToString(row.Format)
            : value.ToString("#,0"),
        NumberStyle.Custom => value.ToString(customFormat),
        _ => value.ToString(),
    };

    public static string Size(long bytes, SizeStyle style, string customFormat = "") => style switch
    {
        SizeStyle.Grouped => bytes.ToString("N0"),
        SizeStyle.WithUnit => WithUnit(bytes),
        SizeStyle.Custom => bytes.ToString(customFormat),
        _ => bytes.ToString(),
    };

    /// <param name="isAdaptive">Drops the decimals from 100 bytes up, for a figure that keeps changing.</param>
    public static string WithUnit(long bytes, bool isAdaptive = false)
    {
        // The power stays within 1 and 3, so 512 bytes read 0.50 KB and sizes past a terabyte
        // remain in GB. Taking at least 1 byte keeps zero out of the logarithm.
        int power = Math.Clamp((int)Math.Log(Math.Max(bytes, 1), Kilobyte), 1, Units.Length);
        // Adaptive figures show two decimals below 10 bytes and one below 100.
        int decimals = isAdaptive ? Math.Max(0, 2 - (int)Math.Log10(Math.Max(bytes, 1))) : 2;
        string unit = Units[power - 1];
        string amount = (bytes / Math.Pow(Kilobyte, power)).ToString($"F{decimals}");
        return $"{amount} {LocalisedText.Lookup($"modio_unit_{unit.ToLowerInvariant()}") ?? unit}";
    }

    public static string Percent(float share) => $"{share * 100f:0}%";
}
