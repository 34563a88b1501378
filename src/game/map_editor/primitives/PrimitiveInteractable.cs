namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Rendering;

/// <summary>A primitive of the map editor. It remembers its measures and its materials, so that it can be saved.</summary>
public sealed class PrimitiveInteractable : InteractableObject
{
    /// <summary>For each material slot, the id of the descriptor that it shows.</summary>
    public Dictionary<int, string> MaterialsResourcesID { get; set; } = [];

    public PrimitiveParams? PrimitiveParams { get; set; }

    public Visual Renderer => Require<Visual>();

    /// <summary>Keeps a copy, as the tool goes on changing its own.</summary>
    public void InitPrimitiveParams(PrimitiveParams primitiveParams)
    {
        PrimitiveParams = FlatJson.Read(FlatJson.Write(primitiveParams), primitiveParams.GetType()) as PrimitiveParams;
        PrimitiveParams?.RotationOffset = primitiveParams.RotationOffset;
    }

    public void SetMaterial(int submeshIndex, Material material, string materialResourceID)
    {
        Renderer.SetMaterial(submeshIndex, material);
        MaterialsResourcesID[submeshIndex] = materialResourceID;
    }

    public void SetAllMaterials(Material material, string materialResourceID)
    {
        for (int slot = 0; slot < Renderer.Materials.Length; slot++)
            SetMaterial(slot, material, materialResourceID);
    }

    protected override void WhenCreated()
    {
        for (int slot = 0; slot < Renderer.Materials.Length; slot++)
            MaterialsResourcesID.TryAdd(slot, "");
    }
}
