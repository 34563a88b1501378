/*
 * Save has Record describe the craft, gives the result to the file service, and then marks the
 * work as saved under that name. Record covers the whole scene: parts and connections are found
 * through their headers, and TakePreview gathers them under one root and pictures them. Save ids
 * tie the connection records to the part records, which loading depends on. Construct must supply
 * the services before anything is saved or loaded.
 */
namespace CodeBase.Gameplay.Crafts;

using System.Globalization;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Rendering;

/// <summary>Turns the craft in the scene into a record, and a record into a live craft.</summary>
public sealed partial class VehicleBuildingDataSaver : Component
{
    private const string LogPrefix = "[VehicleBuildingDataSaver] ";
    private static readonly Vector3 PreviewAngles = new(45f, 135f, 0f);

    private EntityFactory _entityFactory = null!;
    private FileManagementService _fileManagementService = null!;
    private StaticDataService _staticDataService = null!;
    private GameScenesService _gameScenesService = null!;

    /// <summary>The name of the craft's own file, which it is to be saved over again.</summary>
    public string SavedName { get; private set; } = "";

    /// <summary>
    /// Each read searches the scene again, so Record reads it once and uses that list for both the
    /// records and the picture. The filter is what allows RecordOf to take the entity and the
    /// object as not null.
    /// </summary>
    private static List<ResourceEntityHeader> Parts => Scene.FindAll<ResourceEntityHeader>()
        .FindAll(header => header.ResourceEntity is not null && header.InteractableObject.IsAlive());

    public void Construct(
        EntityFactory entityFactory,
        FileManagementService fileManagementService,
        StaticDataService staticDataService,
        GameScenesService gameScenesService)
    {
        (_entityFactory, _fileManagementService) = (entityFactory, fileManagementService);
        (_staticDataService, _gameScenesService) = (staticDataService, gameScenesService);
    }

    /// <summary>Writes the craft among the player's own, over any of that name.</summary>
    public VehicleCraftSaveFile Save(string saveName)
    {
        VehicleCraftSaveFile file = _fileManagementService.CreateVehicleSaveFile(Record(saveName));
        // Marked only once the file is written. If writing throws, SavedName keeps its value and
        // the work still counts as unsaved.
        MarkSaved(saveName);
        return file;
    }

    /// <summary>The file of this name holds the craft as it is now. The craft that everyone starts with has none.</summary>
    public void MarkSaved(string name)
    {
        SavedName = name;
        _gameScenesService.UnsavedWork.Settle();
    }

    /// <summary>Describes and pictures the craft, which leaves all of its parts under the seat's parent.</summary>
    public VehicleCraftSaveData Record(string saveName)
    {
        List<ResourceEntityHeader> parts = Parts;
        List<ConnectionHeader> connections = Scene.FindAll<ConnectionHeader>();
        // The constructor's arguments are evaluated before the initializer, so positions and
        // angles are recorded before TakePreview moves the parts to another parent.
        return new VehicleCraftSaveData(saveName, [.. parts.Select(RecordOf)], [.. connections.Select(RecordOf)])
        {
            PreviewTexture = TakePreview(
                [.. parts.Select(header => header.InteractableObject!)],
                [.. connections.Select(header => header.PhysicalConnection)]),
        };
    }

    /// <summary>
    /// The id need only be unique within one craft, because loading uses it as a key and gives the
    /// new objects their own ids. The invariant culture keeps the text the same on every machine.
    /// </summary>
    private static string SaveIdOf(InteractableObject entity) => entity.SceneObject.Id.ToString(CultureInfo.InvariantCulture);

    private static EntitySaveData RecordOf(ResourceEntityHeader header)
    {
        InteractableObject entity = header.InteractableObject!;
        // A part that saves nothing of its own gets an empty list, and only its kind, id and pose
        // are recorded.
        object?[] parameters = [];
        if (entity is ISaveable saveable)
        {
            parameters = [.. saveable.GetSaveData()];
            Log.Info("SAVE DATA SAVED");
        }

        return new EntitySaveData(
            header.ResourceEntity!.ID, SaveIdOf(entity), new(entity.Root.Position), new(entity.Root.Angles), parameters);
    }

    private static ConnectSaveData RecordOf(ConnectionHeader header) => new(
        header.ConnectionParameters.ID,
        RecordOf(header.PhysicalConnection.FirstConnectPoint),
        RecordOf(header.PhysicalConnection.SecondConnectPoint));

    /// <summary>
    /// This must use the same SaveIdOf as the part records, or loading would find no part for the
    /// connection's end.
    /// </summary>
    private static ConnectSaveData.ConnectData RecordOf(ConnectPoint end) =>
        new(SaveIdOf(end.InteractableObject), new(end.LocalConnectPoint));

    private static Texture? TakePreview(List<InteractableObject> parts, List<PhysicalConnection> connections)
    {
        HashSet<InteractableObject> connected =
        [
            .. connections.Select(link => link.FirstConnectPoint.InteractableObject),
            .. connections.Select(link => link.SecondConnectPoint.InteractableObject),
        ];
        // Without a seat, or with one that has no parent, a new root is made to hold the parts,
        // since the picture is taken of a single object and what lies under it.
        Transform root = Scene.Find<Chair>()?.Transform.Parent ?? new SceneObject(LoadedRootName).Transform;
        // The connected objects are added because a connection may end on one that has no header
        // and so is missing from the parts. Some objects come up twice, and are just given the
        // same parent again.
        foreach (InteractableObject entity in parts.Concat(connections).Concat(connected))
            entity.Root.SetParent(root);

        Scene.FindAll<HighlightData>().ForEach(highlight => highlight.DestroySelf());
        // Listed before the hints are hidden, as afterwards nothing would tell which were showing.
        // Only these are shown again, so a hint that was already hidden stays hidden.
        List<ITunable> hinted = Scene.FindAll<ITunable>().FindAll(tunable => tunable.VisualHintIsShown);
        hinted.ForEach(tunable => tunable.HideVisualHint());

        var creator = new PreviewCreator { FocusBothHaveToFitIsEnabled = true, CameraLookAngle = PreviewAngles };

        // With nothing welded yet, leaving out the loose parts would leave nothing to frame.
        if (connected.Count > 0)
        {
            creator.ObjectsToExcludeFromBoundsCalculation.AddRange(
                Scene.FindAll<InteractableObject>().Except(connected).Select(loose => loose.SceneObject));
        }

        // The hints come back even if taking the picture throws, so a failed save does not leave
        // the builder without them.
        try
        {
            return creator.Create(root.SceneObject).ResultTexture;
        }
        finally
        {
            hinted.ForEach(tunable => tunable.ShowVisualHint());
        }
    }
}
