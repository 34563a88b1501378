/*
 * Holds the named colours as values set once, and derives shades from them, or from a colour found
 * elsewhere, by mixing towards a dark or a white target. Mixing returns a new colour and leaves
 * the entry as it was, so chained calls each start from the previous result. The entries are
 * read-only fields and not constants, so they cannot be default arguments or case labels.
 */
namespace Tarnwick.Data.Modelling;

/// <summary>The colours of the world. Everything is painted from these, so that anything looks right beside anything else.</summary>
public static class Palette
{
    /// <summary>
    /// Stops short of full white in each channel, so Lighter still has room to change it.
    /// </summary>
    public static readonly Color White = Color.Hex(0xF6F4EE);
    public static readonly Color Cream = Color.Hex(0xF3E3C0);
    public static readonly Color Silver = Color.Hex(0xC5CCD4);
    public static readonly Color Grey = Color.Hex(0x8C95A1);
    public static readonly Color Slate = Color.Hex(0x566274);
    public static readonly Color Charcoal = Color.Hex(0x343A46);
    public static readonly Color Black = Color.Hex(0x1C1F26);

    public static readonly Color Red = Color.Hex(0xE5483C);
    public static readonly Color Coral = Color.Hex(0xF4836B);
    public static readonly Color Orange = Color.Hex(0xF68B2C);
    public static readonly Color Yellow = Color.Hex(0xFAC83C);
    public static readonly Color Lime = Color.Hex(0xA5CF4C);
    public static readonly Color Green = Color.Hex(0x43A65A);
    public static readonly Color Mint = Color.Hex(0x9ADBC0);
    public static readonly Color Teal = Color.Hex(0x23AAA6);
    public static readonly Color Sky = Color.Hex(0x86C5EE);
    public static readonly Color Blue = Color.Hex(0x3680DE);
    public static readonly Color Navy = Color.Hex(0x2A4275);
    public static readonly Color Purple = Color.Hex(0x8765CE);
    public static readonly Color Pink = Color.Hex(0xF29BB7);

    public static readonly Color Steel = Color.Hex(0x9FAAB6);
    public static readonly Color Gunmetal = Color.Hex(0x464D58);
    public static readonly Color Brass = Color.Hex(0xD9A845);
    public static readonly Color Copper = Color.Hex(0xC4744A);
    public static readonly Color Rubber = Color.Hex(0x292B31);
    public static readonly Color Wood = Color.Hex(0xC99459);
    public static readonly Color DarkWood = Color.Hex(0x7D5436);
    public static readonly Color Olive = Color.Hex(0x6F7D45);
    public static readonly Color Khaki = Color.Hex(0xBBA974);
    public static readonly Color Skin = Color.Hex(0xEDB98F);
    public static readonly Color Blood = Color.Hex(0xA8141C);
    public static readonly Color Window = Color.Hex(0x5E9CC8);
    public static readonly Color Lamp = Color.Hex(0xFFF0BE);

    public static readonly Color Grass = Color.Hex(0x7DB750);
    public static readonly Color Leaf = Color.Hex(0x57A548);
    public static readonly Color Pine = Color.Hex(0x2F7D54);
    public static readonly Color Sand = Color.Hex(0xE4CC98);
    public static readonly Color Soil = Color.Hex(0x94704C);
    public static readonly Color Rock = Color.Hex(0x929597);
    public static readonly Color Concrete = Color.Hex(0xCBC7BD);
    public static readonly Color Asphalt = Color.Hex(0x5B606B);
    public static readonly Color Brick = Color.Hex(0xC2634A);
    public static readonly Color Water = Color.Hex(0x45B4DC);

    /// <summary>
    /// The target is a near-black with more blue in it, so shadows turn cool instead of grey. At
    /// the default share a channel at 1 drops to 0.81 in red and green but 0.824 in blue, while a
    /// red channel at 0 rises to 0.01. The target borrows the colour's own alpha, so a see-through
    /// colour stays as see-through as it was.
    /// </summary>
    public static Color Darker(this Color color, float share = 0.2f) => Color.Lerp(color, new Color(0.05f, 0.05f, 0.12f, color.A), share);

    /// <summary>
    /// Each channel covers the given share of its distance to 1, so 0.5 becomes 0.6 by default and
    /// 0.68 after a second call.
    /// </summary>
    public static Color Lighter(this Color color, float share = 0.2f) => Color.Lerp(color, new Color(1, 1, 1, color.A), share);
}
