namespace Tarnwick.Engine.Rendering;

/// <summary>A colour in four bytes, with straight alpha, as images and the GPU store it.</summary>
public readonly record struct Pixel(byte R, byte G, byte B, byte A = byte.MaxValue)
{
    public static readonly Pixel White = From(Color.White);

    public static Pixel From(Color color) => new(ToByte(color.R), ToByte(color.G), ToByte(color.B), ToByte(color.A));

    public Color ToColor() => new(R / 255f, G / 255f, B / 255f, A / 255f);

    private static byte ToByte(float channel) => (byte)(Math.Clamp(channel, 0f, 1f) * 255f + 0.5f);
}
