/// <summary>Lets whoever saves a connection find the preset that it was made from.</summary>
public sealed class ConnectionHeader : Component
{
    public PhysicalConnectionParameters ConnectionParameters { get; private set; } = null!;

    public PhysicalConnection PhysicalConnection { get; private set; } = null!;

    public void Init(PhysicalConnectionParameters connectionParameters, PhysicalConnection physicalConnection) =>
        (ConnectionParameters, PhysicalConnection) = (connectionParameters, physicalConnection);
}
