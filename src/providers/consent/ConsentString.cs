namespace Tarnwick.Providers.Consent;

using System.Buffers.Text;

/// <summary>The first segment of a version 2 consent string, as far as the consent to storage on the device goes.</summary>
public static class ConsentString
{
    private const int Version = 2;
    private const int VersionBits = 6;
    private const int StorageConsentBit = 152;
    private const int SegmentBytes = 33;

    /// <exception cref="FormatException">The text is not a version 2 consent string.</exception>
    public static bool AllowsStorage(string text)
    {
        // Each character holds six bits, and the segment need not end on a whole byte.
        string segment = text.Split('.')[0].TrimEnd('=');
        byte[] bytes = Base64Url.DecodeFromChars(segment.PadRight((segment.Length + 3) / 4 * 4, 'A'));
        if (bytes.Length <= StorageConsentBit / 8 || bytes[0] >> (8 - VersionBits) != Version)
            throw new FormatException("This is not a version 2 consent string.");

        return (bytes[StorageConsentBit / 8] & MaskOf(StorageConsentBit)) != 0;
    }

    public static string Encode(bool allowsStorage)
    {
        byte[] bytes = new byte[SegmentBytes];
        bytes[0] = Version << (8 - VersionBits);
        bytes[StorageConsentBit / 8] = allowsStorage ? MaskOf(StorageConsentBit) : default;
        return Base64Url.EncodeToString(bytes);
    }

    private static byte MaskOf(int bit) => (byte)(0x80 >> (bit % 8));
}
