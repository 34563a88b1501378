public static class StreamUtility
{
    /// <summary>The next <paramref name="length"/> bytes; those beyond the stream's end are 0.</summary>
    public static byte[] ToArray(Stream stream, int length)
    {
        byte[] bytes = new byte[length];
        stream.ReadAtLeast(bytes, length, throwOnEndOfStream: false);
        return bytes;
    }
}
