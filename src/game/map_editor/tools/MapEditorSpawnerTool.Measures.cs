/*
 * Keeps the slider measures of the last primitive and rebuilds the ghost's mesh from them.
 * Choosing another primitive stores the old values by slider label, creates the new set and writes
 * back the values whose labels match. Changing a measure leaves the ghost as it is until
 * UpdateGhostParams runs.
 */
namespace CodeBase.Gameplay.MapEditor;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;

public sealed partial class MapEditorSpawnerTool
{
    /// <summary>By slider label, so that a height carries over from one kind of primitive to the next.</summary>
    private readonly Dictionary<string, float> _cachedParams = [];

    /// <summary>The measures of the last primitive that was chosen. After changing one, call <see cref="UpdateGhostParams"/>.</summary>
    public PrimitiveParams? CurrentPrimitiveParams { get; private set; }

    public void ResetParams()
    {
        foreach (SliderField field in CurrentPrimitiveParams?.SliderFields ?? [])
            field.Write(CurrentPrimitiveParams!, field.Slider.DefaulValue);

        UpdateGhostParams();
    }

    public void UpdateGhostParams()
    {
        // The measures stay when a prop or spawner is chosen next, so having them doesn't mean
        // that the ghost shows a primitive.
        if (_ghost.CurrentInteractableObject is not PrimitiveInteractable || CurrentPrimitiveParams is null)
            return;

        _ghost.UpdateMesh(PrimitivesCreationHelper.CreatePrimitiveMesh(CurrentPrimitiveParams)!);
        SetPivotCentred(CurrentSpawnMode == SpawnMode.BoxCast);
    }

    private void CreateParamsForCurrentPrimitive(PrimitiveEntity primitive)
    {
        // Must come before the set is replaced, since it reads the old one.
        CacheParameters();
        CurrentPrimitiveParams = PrimitivesCreationHelper.CreateParams(primitive.PrimitiveName) ?? CurrentPrimitiveParams;
        CurrentPrimitiveParams?.RotationOffset = primitive.RotationOffset;
        LoadCachedParams();
    }

    private void CacheParameters()
    {
        foreach (SliderField field in CurrentPrimitiveParams?.SliderFields ?? [])
            _cachedParams[field.Slider.Label] = field.Read(CurrentPrimitiveParams!);
    }

    private void LoadCachedParams()
    {
        foreach (SliderField field in CurrentPrimitiveParams?.SliderFields ?? [])
        {
            // The same label can have another range here: a cached 5 becomes 3 where the slider's
            // Max is 3.
            if (_cachedParams.TryGetValue(field.Slider.Label, out float value))
                field.Write(CurrentPrimitiveParams!, Maths.Clamp(value, field.Slider.Min, field.Slider.Max));
        }
    }
}
