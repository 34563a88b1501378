/*
 * Swaps the materials of an imported model for shared ones, chosen by fragments found in each
 * material's name. ApplyTo goes through a visual's materials and asks GetBasicMaterialByName about
 * each, which walks an ordered table of rules. Where the answer is null, the model's own material
 * stays, so a slot left unset in the asset changes nothing.
 */
using Tarnwick.Engine.Rendering;

/// <summary>The game's own materials for imported cars, which take the place of those that a model names.</summary>
public sealed class VehicleBasicMaterialsStorage : Asset
{
    public Material? GenericSmallSpecMap { get; init; }

    public Material? GenericSmallSpecMapPRIMARY { get; init; }

    public Material? GenericSmallSpecMapSECONDARY { get; init; }

    public Material? GenericSmallSpecMapDASHBOARD { get; init; }

    public Material? GenericDetail2 { get; init; }

    public Material? GenericDoorshutPRIMARY { get; init; }

    public Material? GenericDoorshutSECONDARY { get; init; }

    public Material? GenericGlassWindows { get; init; }

    public Material? GenericWHEEL { get; init; }

    public Material? GenericTyreWallBlack { get; init; }

    public Material? GenericCarbon { get; init; }

    public Material? GenericTruckInterior { get; init; }

    public Material? GenericMesh4 { get; init; }

    /// <summary>The first rule that fits decides, and letter case counts.</summary>
    public Material? GetBasicMaterialByName(string name)
    {
        (string Kind, string Variant, Material? Material)[] rules =
        [
            ("smallspecmap", "PRIMARY", GenericSmallSpecMapPRIMARY),
            ("smallspecmap", "SECONDARY", GenericSmallSpecMapSECONDARY),
            ("smallspecmap", "DASHBOARD", GenericSmallSpecMapDASHBOARD),
            ("smallspecmap", "WHEEL", GenericWHEEL),
            ("smallspecmap", "", GenericSmallSpecMap),
            ("tyrewallblack", "", GenericTyreWallBlack),
            ("glass", "", GenericGlassWindows),
            ("detail2", "", GenericDetail2),
            ("doorshut", "PRIMARY", GenericDoorshutPRIMARY),
            ("doorshut", "SECONDARY", GenericDoorshutSECONDARY),
            ("carbon", "", GenericCarbon),
            ("truck", "interior", GenericTruckInterior),
            ("mesh4", "", GenericMesh4),
        ];
        // A name like "smallspecmap_DASHBOARD" fails the PRIMARY and SECONDARY rules and stops at
        // the third. A rule that fits but has no material gives null without trying the later
        // ones. If none fits, Find returns a default tuple, whose Material is null too.
        return Array.Find(rules, rule => name.Contains(rule.Kind) && name.Contains(rule.Variant)).Material;
    }

    /// <summary>
    /// The converted array is assigned back as a whole, with the same length and order, so each
    /// surface keeps its slot.
    /// </summary>
    internal void ApplyTo(MeshVisual visual) =>
        visual.Materials = Array.ConvertAll(visual.Materials, material => GetBasicMaterialByName(material?.AssetName ?? "") ?? material);
}
