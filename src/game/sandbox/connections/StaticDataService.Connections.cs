/*
 * Loads the connection presets from their folder on first request, then hands the same cached list
 * to later callers.
 */
namespace CodeBase.Infrastructure.Services;

public sealed partial class StaticDataService
{
    private List<PhysicalConnectionParameters>? _physicalConnectionParameters;

    public List<PhysicalConnectionParameters> GetAllPhysicalConnectionParameters() =>
        _physicalConnectionParameters ??= Assets.ByPath.LoadAll<PhysicalConnectionParameters>(PhysicalConnectionParameters.Folder);
}
