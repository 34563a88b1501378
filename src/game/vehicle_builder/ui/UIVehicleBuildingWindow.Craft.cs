/*
 * Gathers the parts in the scene under one craft root, and swaps that craft for a copy around a
 * test drive. StartCraftTesting collects the parts, stores an inactive copy, then releases the
 * original and binds the player to its chair; ActivateCraftCopy later puts the copy in its place.
 * _curentCraftRoot is the craft in use, and may point to a destroyed object until SetupCurentCraft
 * or ActivateCraftCopy renews it.
 */
namespace CodeBase.UI.Crafts;

using CodeBase.Gameplay.Crafts;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

public sealed partial class UIVehicleBuildingWindow
{
    public const string VehiclesRootName = "VehiclesRoot";

    private const string CopyName = "SavedVehicleCraft";
    private const string DebrisName = "Cell";
    /// <summary>
    /// Matched by exact name: "Player(Clone)" is left out, but a part named "Player" would be
    /// gathered.
    /// </summary>
    private static readonly string[] NeverCraftParts = ["GravityGun(Clone)", "Player(Clone)", "SandboxInteractable"];

    private SceneObject? _curentCraftRoot;

    private static Transform VehiclesRoot => Scene.FindNamed(VehiclesRootName)!.Transform;

    /// <summary>Throws the craft away, and brings the default one back.</summary>
    public void Clear()
    {
        SetupCurentCraft().DestroyNow();
        DataSaver?.LoadDefaultSave().Unawaited();
    }

    /// <summary>Keeps a copy of the craft, lets the original loose and seats the player in it, which closes this window.</summary>
    public void StartCraftTesting()
    {
        if (Scene.Find<Chair>() is not { } chair)
        {
            _uiFactory.CreateMessageWindow("This craft has no driver's seat. Clear it, or load another.").Unawaited();
            return;
        }

        _building.DeactivateTools();
        SceneObject craft = SetupCurentCraft();
        // Copied before the release, so the copy keeps the craft as it was built.
        CreateCraftCopy(craft);
        CraftLaunch.Release(craft, chair);
        chair.Drive(null);
        chair.ShowCharacterModel();
        _playerManager.TryBindInteractable(chair);
    }

    private SceneObject SetupCurentCraft()
    {
        _curentCraftRoot = _curentCraftRoot.IfAlive() ?? new SceneObject(VehicleBuilding.DefaultVehicleCraftName, VehiclesRoot);
        foreach (InteractableObject part in Scene.FindAll<InteractableObject>())
        {
            if (!NeverCraftParts.Contains(part.SceneObject.Name))
                part.Root.SetParent(_curentCraftRoot.Transform);
        }

        // Comes after the parts have moved out, or they would be destroyed with their old root.
        // The loop ends only because DestroyNow acts at once, so FindNamed does not return the
        // same root again.
        while (Scene.FindNamed(VehicleBuildingDataSaver.LoadedRootName) is { } emptied)
            emptied.DestroyNow();

        return _curentCraftRoot;
    }

    private void CreateCraftCopy(SceneObject craft)
    {
        // Highlights go first, or the copy would be made with them.
        craft.GetAllInChildren<HighlightData>().ForEach(highlight => highlight.DestroySelf());
        SceneObject copy =
            _entityFactory.InstantiatePrefabAndInject(craft, craft.Transform.Position, craft.Transform.Rotation, VehiclesRoot);
        copy.Name = CopyName;
        copy.SetActive(false);
    }

    // The driven craft is removed by its own controller.
    private void ActivateCraftCopy()
    {
        foreach (Body debris in Scene.FindAll<Body>().Where(body => body.SceneObject.Name == DebrisName))
            debris.SceneObject.Destroy();

        if (VehiclesRoot.Find(CopyName) is { SceneObject: var copy })
        {
            copy.Name = VehicleBuilding.DefaultVehicleCraftName;
            copy.SetActive(true);
            _curentCraftRoot = copy;
        }

        Scene.FindAll<ITunable>().ForEach(tunable => tunable.ShowVisualHint());
    }
}
