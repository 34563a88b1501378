/*
 * Rebuilds a craft from its record, parts first and then the connections between them. Load puts
 * everything under a new root and keeps a dictionary from save id to built part, which LoadPart
 * fills and EndOf searches for the two ends of each connection. A record that fails a check is
 * logged and skipped, while an exception destroys the root and goes on to the caller.
 * LoadDefaultSave runs the same path for the default craft, then marks it as having no file of its
 * own.
 */
namespace CodeBase.Gameplay.Crafts;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;

public sealed partial class VehicleBuildingDataSaver
{
    public const string LoadedRootName = "LoadedVehicleRoot";

    // Parts on stiff levers of nearly a kilometre strain the solver until the game stands still. A rope may be of any length.
    private const float LongestLever = 500f;

    public bool DefaultSaveIsLoading { get; set; }

    public async Task<SceneObject?> LoadDefaultSave()
    {
        // The flag stays up across the awaited load, and the finally block lowers it even if the
        // load throws or there is no default craft.
        DefaultSaveIsLoading = true;
        try
        {
            if (_fileManagementService.GetDefaultVehicleCraftSaveData() is { } craft)
            {
                SceneObject? loaded = await Load(craft);
                // This comes after the load, so a load that throws leaves the earlier saved name
                // and the unsaved work as they were.
                MarkSaved("");
                return loaded;
            }

            Log.Warning($"{LogPrefix}No default vehicle craft save data found!");
            return null;
        }
        finally
        {
            DefaultSaveIsLoading = false;
        }
    }

    /// <summary>Builds the craft under a new root. Bad records are skipped, and a load that fails leaves nothing behind.</summary>
    /// <exception cref="InvalidDataException">There is no part in it that could be built.</exception>
    public async Task<SceneObject?> Load(VehicleCraftSaveData? data)
    {
        // Null data is the one case that answers null. For any other the result is a root or an
        // exception, which EntityFactory relies on when it takes the result as not null.
        if (data is null)
        {
            Log.Error($"{LogPrefix}vehicleCraftSaveData is null!");
            return null;
        }

        var root = new SceneObject(LoadedRootName);
        try
        {
            Dictionary<string, InteractableObject> parts = [];
            var places = new SavedPlaces();
            foreach (EntitySaveData? record in data.EntitySaveDatas ?? [])
                await LoadPart(record, root.Transform, parts, places);
            // Also reached when records were present but each was skipped. The throw lands in the
            // catch below, which removes the empty root.
            if (parts.Count == 0)
                throw new InvalidDataException("The game knows none of the craft's parts.");

            // A joint holds no better for being listed again, and thousands on one part take seconds to make.
            foreach (ConnectSaveData? record in (data.ConnectionsSaveDatas ?? []).Distinct())
                LoadConnection(record, parts)?.Root.SetParent(root.Transform);
        }
        catch
        {
            root.DestroyNow();
            throw;
        }

        root.GetInChildren<Chair>()?.IsIndestructible = true;
        // The wheels are initialised last, when the parts and their connections are in place.
        root.GetAllInChildren<TurningWheel>().ForEach(wheel => wheel.Init());
        return root;
    }

    private static Pose? PoseOf(EntitySaveData part) => part is { Position: { } position, Rotation: { } angles }
        ? new Pose(position.GetVector3(), Quaternion.FromAngles(angles.GetVector3()))
        : null;

    /// <summary>
    /// An end is usable only if its part was built and has a body, and the point lies less than 500
    /// from the part's origin. A point of (300, 400, 0) has a length of exactly 500 and is refused,
    /// and so is one with a NaN in it, since that comparison is false.
    /// </summary>
    private static ConnectPoint? EndOf(ConnectSaveData.ConnectData? end, Dictionary<string, InteractableObject> parts) =>
        end?.InteractableObjectSaveID is { } id
        && parts.GetValueOrDefault(id) is { Rigidbody: { } body } part
        && end.LocalPosition?.GetVector3() is { } point && point.Length() < LongestLever
            ? new ConnectPoint(part, body, null, point)
            : null;

    private async Task LoadPart(EntitySaveData? record, Transform root, Dictionary<string, InteractableObject> parts, SavedPlaces places)
    {
        if (string.IsNullOrEmpty(record?.ResourceEntityID))
        {
            Log.Warning($"{LogPrefix}Skipping entity with null/empty ResourceEntityID");
            return;
        }

        // The first part with a given save id wins. TryTake stands last so that it is asked only
        // about records whose id and pose have passed.
        if (record.InteractableObjectSaveID is not { } saveId || parts.ContainsKey(saveId)
            || PoseOf(record) is not { } pose || !places.TryTake(pose.Position, pose.Rotation))
        {
            Log.Warning($"{LogPrefix}Skipping entity with a bad save id or pose: {record.ResourceEntityID}");
            return;
        }

        if (FindPart(record.ResourceEntityID) is not { } kind
            || await _entityFactory.CreateEntity(kind, pose.Position, pose.Rotation, root) is not { } part)
        {
            Log.Warning($"{LogPrefix}Failed to create entity with ID: {record.ResourceEntityID}");
            return;
        }

        (part as ISaveable)?.Restore(record.Parameters ?? []);
        // The key is the id from the file, not that of the new object, since the connections name
        // their parts by it. A part that was skipped is missing here, and its connections are
        // skipped in turn.
        parts.Add(saveId, part);
    }

    // People and vehicles move by themselves, which the editor's still world has no room for.
    private ResourceEntity? FindPart(string id) =>
        _staticDataService.HasEntity(id) && _staticDataService.GetEntityById(id) is { } kind
        && kind is not (CharacterEntity or VehicleEntity or SpawnerEntity) && EntityFactory.CanCreate(kind)
            ? kind
            : null;

    private PhysicalConnection? LoadConnection(ConnectSaveData? record, Dictionary<string, InteractableObject> parts)
    {
        // A null record makes the first EndOf answer null, so the second line is never reached
        // with one. Two ends on the same body are refused, as there is nothing to join.
        if (EndOf(record?.FirstInteractableObjectSaveData, parts) is not { } first
            || EndOf(record!.SecondInteractableObjectSaveData, parts) is not { } second
            || first.Rigidbody == second.Rigidbody)
        {
            Log.Warning($"{LogPrefix}Skipping connection - one or both interactable objects not found");
            return null;
        }

        if (_staticDataService.GetAllPhysicalConnectionParameters().Find(kind => kind.ID == record.ConnectionParametersID) is not { } preset)
        {
            Log.Warning($"{LogPrefix}Connection parameters not found: {record.ConnectionParametersID}");
            return null;
        }

        // EndOf limits each point's distance from its own part, not the gap between the two. Only
        // a preset whose prefab is a Jel has that gap checked, and any other connects at whatever
        // distance.
        if (preset.PhysicalConnectionPrefab is not Jel || Vector3.Distance(first.WorldConnectPoint, second.WorldConnectPoint) < LongestLever)
            return InteractableObjectPhysicalConnector.Connect(first, second, preset);

        Log.Warning($"{LogPrefix}Skipping connection - its parts are too far apart");
        return null;
    }
}
