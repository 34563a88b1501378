namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Rendering;

public enum ClothPart { Hat, Mask, Shirt, Pants, Gloves, Boots, Glasses, VestArmor, FullArmor, Backpack }

/// <summary>What a piece of clothing covers, and what it looks like when worn.</summary>
public sealed class ClothData
{
    public List<ClothPart> Parts { get; set; } = [];

    /// <summary>Skinned meshes with their materials.</summary>
    public Dictionary<Mesh, List<Material>> Datas { get; set; } = [];
}
