namespace Tarnwick.Data.Stickmen;

using Tarnwick.Toolkit.UI;

/// <summary>Puts a few faces into the data folder and opens the file picker there, so that a newcomer has something to try.</summary>
internal sealed class SampleFaces : Component
{
    protected override void WhenStarted()
    {
        string folder = Path.Combine(Host.DataFolder, "Sample faces");
        try
        {
            if (!Directory.Exists(folder))
            {
                foreach (string name in Faces.Names)
                    AtomicFile.WriteBytes(Path.Combine(folder, name + ".png"), Faces.Named(name).EncodePng());
            }

            FilePicker.Folder = folder;
        }
        catch (Exception exception) when (exception.IsDiskTrouble())
        {
            Log.Warning($"[Stickmen] Could not write the sample faces: {exception.Message}");
        }
    }
}
