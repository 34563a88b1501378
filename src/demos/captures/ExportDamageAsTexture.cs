namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Rendering;

/// <summary>Turns a picture of damage into a mask: black, and clear wherever there is damage.</summary>
public sealed class ExportDamageAsTexture : Component
{
    [Authored] internal Texture _texture = null!;

    public static void ExportAlphaAsR8(Texture source, string outputPath)
    {
        Texture mask = source.Copy();
        foreach (ref Pixel pixel in mask.Pixels.AsSpan())
            pixel = new Pixel(0, 0, 0, (byte)(byte.MaxValue - pixel.A));

        Captures.Write(outputPath, mask.EncodePng());
        Log.Info($"Saved R8-style texture to: {outputPath}");
    }

    public void Export() => ExportAlphaAsR8(_texture, Path.Combine(Host.DataFolder, "Alpha_R8.png"));
}
