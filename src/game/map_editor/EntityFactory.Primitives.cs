/*
 * Generates a primitive shape from its parameters and adds the components it needs at run time.
 * InstantiatePrimitive makes the object, attaches and initialises its interactable, then registers
 * its meshes and paints all its slots with the basic material. That material and its entity ID are
 * found by the loader on first use and kept in two fields for later calls.
 */
namespace CodeBase.Infrastructure.Factories;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Rendering;

public sealed partial class EntityFactory
{
    /// <summary>The name of the material that a primitive has until it is painted.</summary>
    public const string BasicMaterialName = "Basic";

    private Material? _basicPrimitiveMaterial;
    private string _basicPrimitiveMaterialEntityID = "";

    /// <summary>A primitive is generated rather than copied from a template, so nothing is injected into it.</summary>
    public async Task<PrimitiveInteractable> InstantiatePrimitive(
        PrimitiveEntity primitiveEntity, PrimitiveParams primitiveParams, Vector3 position, Quaternion rotation, Transform? parent = null)
    {
        // This has to run before _basicPrimitiveMaterialEntityID is read below, because loading
        // the material is also what fills in the ID.
        Material material = _basicPrimitiveMaterial ??= await LoadBasicPrimitiveMaterial();
        var pose = new Pose(position + primitiveEntity.SpawnOffset, rotation);
        SceneObject created = PrimitivesCreationHelper.CreatePrimitive(primitiveParams, material, pose);
        if (parent is not null)
            created.Transform.SetParent(parent);

        PrimitiveInteractable primitive = created.Add<PrimitiveInteractable>();
        primitive.Init(primitiveEntity.ID);
        primitive.InitPrimitiveParams(primitiveParams);
        created.Add<MeshRenderersContainer>().TryFillContainer();
        primitive.FindContainers();
        primitive.SetAllMaterials(material, _basicPrimitiveMaterialEntityID);
        return primitive;
    }

    private async Task<Material> LoadBasicPrimitiveMaterial()
    {
        // First throws if no primitive material has the basic name. A material that loads as null
        // is replaced by Material.Default, which is then kept under the same ID.
        ResourceEntity basic = _staticDataService.GetEntitiesByTag(ResourceTag.PrimitiveMaterial)
            .First(paint => paint.Name == BasicMaterialName);
        _basicPrimitiveMaterialEntityID = basic.ID;
        return await _assetProvider.Load<Material>(basic.PrefabReference) ?? Material.Default;
    }
}
