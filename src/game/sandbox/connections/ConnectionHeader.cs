/// <summary>Lets whoever saves a connection find the preset that it was made from.</summary>
public sealed class ConnectionHeader : Component
{
    [field: Authored]
    public PhysicalConnectionParameters ConnectionParameters { get; private set; } = null!;

    [field: Authored]
    public PhysicalConnection PhysicalConnection { get; private set; } = null!;

    public void Init(PhysicalConnectionParameters connectionParameters, PhysicalConnection physicalConnection) =>
        (ConnectionParameters, PhysicalConnection) = (connectionParameters, physicalConnection);
}
