namespace Tarnwick.Toolkit.Fbx;

/// <summary>What the binary reader and writer agree on.</summary>
internal static class FbxBinary
{
    public const int Uncompressed = 0;
    public const int Deflated = 1;

    private const int FirstWideVersion = 7500;
    private const string TextSeparator = "::";
    private const string BinarySeparator = "\0\u0001";

    public static ReadOnlySpan<byte> Header => "Kaydara FBX Binary  \0\u001A\0"u8;

    /// <summary>Whether a node's offsets and counts take eight bytes each, not four.</summary>
    public static bool IsWide(int version) => version >= FirstWideVersion;

    /// <summary>A binary file holds "Class::Name" the other way round.</summary>
    public static string ToStored(string text) => Swap(text, TextSeparator, BinarySeparator);

    public static string FromStored(string text) => Swap(text, BinarySeparator, TextSeparator);

    private static string Swap(string text, string from, string to) =>
        text.Split(from, 2) is [var first, var second] ? second + to + first : text;
}
