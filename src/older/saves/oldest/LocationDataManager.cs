/// <summary>The oldest store: one file for each location, right in the data folder. No later save system reads them.</summary>
public static class LocationDataManager
{
    private const string Extension = ".json";

    /// <exception cref="IOException">The location's name cannot be that of a file, or the file cannot be written.</exception>
    public static void SaveLocationData(LocationDescriptor locationDescriptor)
    {
        Log.Info($"{locationDescriptor.LocationData.InteractiveObjectPlaces.Count}");
        AtomicFile.WriteText(PathOf(locationDescriptor), FlatJson.Write(locationDescriptor.LocationData));
    }

    /// <summary>Nothing when the location has never been saved.</summary>
    /// <exception cref="System.Text.Json.JsonException">The file is damaged.</exception>
    public static LocationData? LoadLocationData(LocationDescriptor locationDescriptor)
    {
        string path = PathOf(locationDescriptor);
        return File.Exists(path) ? FlatJson.Read<LocationData>(File.ReadAllText(path)) : null;
    }

    private static string PathOf(LocationDescriptor location) =>
        FileNames.Inside(Host.DataFolder, location.Name + Extension, reserved: Preferences.FileName);
}
