namespace Core.Systems.InteractableSystem;

/// <summary>The wearer, as a piece of clothing needs to know them.</summary>
/// <param name="Bones">The skeleton, in the order that all skins and clothes use.</param>
public sealed record EquipData(IReadOnlyList<Transform> Bones, Transform Root, Transform MeshesRoot);
