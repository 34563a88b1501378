namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Gameplay.Entities.Building;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Rendering;

/// <summary>A placement preview: the looks of an entity in one material, which a tool moves about.</summary>
public sealed class InteractableObjectGhost : Component
{
    [Authored] internal Transform _ghostRoot = null!;
    [Authored] internal Material _defaultMaterial = null!;

    private readonly List<MeshVisual> _meshFiltersCache = [];

    public Transform GhostRoot => _ghostRoot;

    /// <summary>The model of the preview. The ghost owns it: <see cref="Refresh"/> destroys it.</summary>
    public InteractableObject? CurrentInteractableObject { get => field.IfAlive(); set; }

    public BuildingPart? CurrentBuildingPart => CurrentInteractableObject as BuildingPart;

    public static Bounds TransformBounds(Bounds local, in Matrix4x4 matrix) => local.Transformed(matrix);

    /// <summary>Previews the entity. An earlier one is removed first, with <see cref="DestroyGhost"/> and <see cref="Refresh"/>.</summary>
    public void InjectInteractable(InteractableObject entity)
    {
        CurrentInteractableObject = entity;
        CreateGhost(entity.MeshRenderersContainers, _defaultMaterial);
    }

    public void CreateGhost(IEnumerable<MeshRenderersContainer> containers, Material material)
    {
        Transform model = CurrentInteractableObject!.Transform;
        Transform root = new SceneObject("GhostMeshesRoot", _ghostRoot).Transform;
        root.LocalScale = model.WorldScale.DividedBy(_ghostRoot.WorldScale);
        _meshFiltersCache.Clear();
        foreach (MeshRenderersContainer container in containers)
            _meshFiltersCache.AddRange(VisualCopier.Copy(container, model, root, container.SceneObject.Name, material));
    }

    public void ApplyMaterial(Material material)
    {
        DestroyGhost();
        CreateGhost(CurrentInteractableObject!.MeshRenderersContainers, material);
    }

    /// <summary>For a primitive whose mesh was generated anew.</summary>
    public void UpdateMesh(Mesh mesh)
    {
        foreach (MeshVisual visual in _meshFiltersCache.Where(visual => visual.IsAlive()))
            visual.Mesh = mesh;
    }

    public bool TryGetTotalBounds(out Bounds bounds) => TryMeasure(Matrix4x4.Identity, out bounds);

    public bool TryGetTotalBoundsInSpace(Transform? space, out Bounds bounds)
    {
        bounds = default;
        return space.IsAlive() && Matrix4x4.Invert(space.WorldMatrix, out Matrix4x4 toSpace) && TryMeasure(toSpace, out bounds);
    }

    /// <summary>Removes the preview and keeps its model.</summary>
    public void DestroyGhost()
    {
        foreach (Transform child in _ghostRoot.Children)
        {
            // It lingers until the frame ends, and must not be measured with its successor.
            child.SceneObject.SetActive(false);
            child.SceneObject.Destroy();
        }
    }

    /// <summary>Removes the model.</summary>
    public void Refresh()
    {
        CurrentInteractableObject?.SceneObject.Destroy();
        CurrentInteractableObject = null;
    }

    private bool TryMeasure(in Matrix4x4 worldToSpace, out Bounds bounds)
    {
        Bounds? total = null;
        foreach (MeshVisual visual in _meshFiltersCache)
        {
            if (!visual.IsAlive() || visual.Mesh is not { } mesh)
                continue;

            Bounds box = TransformBounds(mesh.Bounds, visual.Transform.WorldMatrix * worldToSpace);
            total = total?.Including(box) ?? box;
        }

        bounds = total ?? default;
        return total is not null;
    }
}
