/// <summary>A numbered location of the oldest game. Its name is also that of its file.</summary>
public sealed class LocationDescriptor(int id, string name, LocationData locationData)
{
    public int ID { get; } = id;

    public int SceneID { get; set; }

    public string Name { get; } = name;

    public LocationData LocationData { get; } = locationData;
}
