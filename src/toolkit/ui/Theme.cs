namespace Tarnwick.Toolkit.UI;

/// <summary>The colours and measures of every screen. Lengths are canvas units, of which a screen has at least 1280 by 720.</summary>
public static class Theme
{
    public const float TinyGap = 4f;
    public const float SmallGap = 8f;
    public const float Gap = 12f;
    public const float LargeGap = 16f;
    public const float HugeGap = 24f;

    public const float SmallRadius = 6f;
    public const float Radius = 10f;
    public const float LargeRadius = 16f;

    /// <summary>Makes a circle or a pill of any box.</summary>
    public const float FullRadius = 9999f;

    public const float SmallTextSize = 13f;
    public const float TextSize = 16f;
    public const float HeadingSize = 18f;
    public const float TitleSize = 24f;
    public const float DisplaySize = 52f;

    public const float SmallIconSize = 18f;
    public const float IconSize = 24f;
    public const float LargeIconSize = 48f;

    public const float SmallControlHeight = 32f;
    public const float ControlHeight = 44f;
    public const float LargeControlHeight = 56f;

    /// <summary>The sort order of unfolded lists and tooltips, which lie over every window.</summary>
    public const int PopupOrder = 30000;

    public static readonly Color Accent = Color.Hex(0xFFB627);
    public static readonly Color OnAccent = Color.Hex(0x221A06);
    public static readonly Color Danger = Color.Hex(0xE5484D);
    public static readonly Color Success = Color.Hex(0x3DCB7F);
    public static readonly Color Info = Color.Hex(0x56A8FF);

    public static readonly Color Text = Color.Hex(0xF3F5FA);
    public static readonly Color MutedText = Color.Hex(0xA3ADC2);
    public static readonly Color FaintText = Color.Hex(0x75809A);

    /// <summary>What lies behind a loading screen, from the top down.</summary>
    public static readonly (Color Top, Color Bottom) Backdrop = (Color.Hex(0x2B4A86), Color.Hex(0x111829));

    /// <summary>Windows.</summary>
    public static readonly Color Surface = Color.Hex(0x181E2C, 0.97f);

    /// <summary>Panels and buttons that stand directly over the scene.</summary>
    public static readonly Color Glass = Color.Hex(0x141A27, 0.8f);

    /// <summary>Buttons and cards on a surface.</summary>
    public static readonly Color Raised = Color.Hex(0x333D56);

    /// <summary>Behind the content of whatever is selected.</summary>
    public static readonly Color Selected = Color.Hex(0x3D3118, 0.9f);

    /// <summary>Groups and rows on a surface.</summary>
    public static readonly Color Tint = Color.Hex(0xC9D8FF, 0.06f);

    /// <summary>Fields and tracks.</summary>
    public static readonly Color Sunken = Color.Hex(0x070A12, 0.55f);

    public static readonly Color Line = Color.Hex(0xC9D8FF, 0.12f);

    /// <summary>Dims what lies behind a modal window.</summary>
    public static readonly Color Scrim = Color.Hex(0x05070D, 0.55f);
}
