using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>One kind of connection. Craft files hold its id.</summary>
public sealed class PhysicalConnectionParameters : Resource
{
    public const string Folder = "StaticData/PhysicalConnections";

    public required PhysicalConnection PhysicalConnectionPrefab { get; init; }

    public required ConfigurableJointParameters ConfigurableJointParameters { get; init; }
}
