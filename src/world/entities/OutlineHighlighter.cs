/*
 * Adds the outline material to the container's renderers and takes it off again, with
 * _isHighlighted recording which of the two was last carried out.
 */
using Tarnwick.Engine.Rendering;

/// <summary>Outlines a group of renderers by giving each one more material. Repeating either call changes nothing.</summary>
public sealed class OutlineHighlighter : Component
{
    public const string OUTLINE_MATERIAL_PATH = "Materials/Outline";

    [Authored] internal MeshRenderersContainer? _meshRenderersContainer;

    private bool _isHighlighted;

    private static Material? Outline => Assets.ByPath.Load<Material>(OUTLINE_MATERIAL_PATH);

    public void Highlight()
    {
        // ApplyMaterial appends without looking for duplicates, so the flag is what stops a second
        // call from stacking another outline.
        if (_isHighlighted || !_meshRenderersContainer.IsAlive())
            return;

        _meshRenderersContainer.ApplyMaterial(Outline);
        _isHighlighted = true;
    }

    public void Deactivate()
    {
        if (!_isHighlighted || !_meshRenderersContainer.IsAlive())
            return;

        _meshRenderersContainer.RemoveMaterial(Outline);
        _isHighlighted = false;
    }
}
