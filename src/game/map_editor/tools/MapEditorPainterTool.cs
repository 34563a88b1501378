/*
 * Casts a ray from the view after each update while active and keeps the result in a shared field,
 * which also places the target marker. The paint input then works from that stored hit and casts
 * no ray of its own. Depending on the mode, it gives the current material to the submesh that was
 * hit or to the whole primitive. Nothing is painted until SetMaterial has supplied a material.
 */
namespace CodeBase.Gameplay.MapEditor;

using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Services;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Paints the primitive in the middle of the view: the side that is aimed at, or all of it.</summary>
public sealed class MapEditorPainterTool : SandboxTool
{
    public PaintMode CurrentPaintMode;

    /// <summary>Follows the aim. It is hidden while nothing is in reach.</summary>
    [Authored] internal SceneObject _targetRoot = null!;
    [Authored] internal SceneObject? _pointer;
    [Authored] internal LayerMask _layerMask;
    [Authored] internal float _distance = 15f;

    /// <summary>Called with the place, for the sights and sounds.</summary>
    [Authored] internal Callback<Vector3> _painted = new();

    private InputService _inputService = null!;
    private GameScenesService _gameScenesService = null!;
    private Material? _currentMaterial;
    private string _currentMaterialEntityID = "";
    private RayHit _hit;

    public enum PaintMode { Part, Full }

    public void Construct(InputService inputService, GameScenesService gameScenesService) =>
        (_inputService, _gameScenesService) = (inputService, gameScenesService);

    /// <summary>The submesh that holds a triangle, counted through the whole mesh, or -1.</summary>
    public static int GetSubmeshIndex(Mesh mesh, int triangleIndex)
    {
        // A running total of triangles, three indices to each. With submeshes of 6 and 9 indices
        // the totals are 2 and 5, so triangle 1 is in submesh 0, triangle 2 in submesh 1, and
        // triangle 5 gives -1.
        int triangles = 0;
        for (int submesh = 0; submesh < mesh.Submeshes.Count; submesh++)
        {
            triangles += mesh.Submeshes[submesh].Length / 3;
            if (triangleIndex < triangles)
                return submesh;
        }

        return -1;
    }

    public void SetMaterial(Material material, string entityID) => (_currentMaterial, _currentMaterialEntityID) = (material, entityID);

    public override void Activate()
    {
        // Activating twice would attach OnPaint twice, and one press would paint two times.
        if (IsActive)
            return;

        _pointer?.SetActive(true);
        _inputService.InputData.MapEditor.Paint.Performed += OnPaint;
        base.Activate();
    }

    public override void Deactivate()
    {
        // WhenDestroyed also comes through here, when the pointer may already be gone. Detaching a
        // handler that is not attached does nothing, so an inactive tool can be deactivated too.
        _pointer.IfAlive()?.SetActive(false);
        _inputService.InputData.MapEditor.Paint.Performed -= OnPaint;
        // Drops the last aim, so that the next activation does not begin with an old target.
        _hit = default;
        base.Deactivate();
    }

    protected override void AfterUpdates()
    {
        if (!IsActive)
            return;

        _hit = ViewRay.Hit(_distance, _layerMask);
        // Turns the marker's up axis along the surface. A miss has no surface, so plain up stands
        // in, and the next line hides the marker.
        _targetRoot.Transform.SetPose(_hit.Point, Quaternion.FromTo(Vector3.Up, _hit.IsHit ? _hit.Normal : Vector3.Up));
        _targetRoot.SetActive(_hit.IsHit);
    }

    protected override void WhenDestroyed() => Deactivate();

    private void OnPaint(ActionContext context)
    {
        // Both modes need a mesh collider with a mesh, on an object that has a
        // PrimitiveInteractable; anything else is left as it is.
        if (_currentMaterial is null || _hit is not { IsHit: true, Collider: MeshCollider { Mesh: { } mesh } }
            || _hit.Collider.Get<PrimitiveInteractable>() is not { } primitive)
            return;

        if (CurrentPaintMode == PaintMode.Full)
            primitive.SetAllMaterials(_currentMaterial, _currentMaterialEntityID);
        else if (GetSubmeshIndex(mesh, _hit.TriangleIndex) is >= 0 and var submesh)
            primitive.SetMaterial(submesh, _currentMaterial, _currentMaterialEntityID);

        _gameScenesService.UnsavedWork.NoteChange();
        _painted.Invoke(_hit.Point);
    }
}
