/*
 * Builds a slider row for each measure of the primitive held by the spawner tool. ItemInjected
 * clears the old rows and starts CreateSliders, which waits for the factory to make each row in
 * turn. A moved slider goes through Change, which writes the measure, updates the ghost and checks
 * the radius limit. Rows are looked up by Id, which is the name of the measure's field.
 */
namespace CodeBase.UI;

using CodeBase.Infrastructure.Systems.ResourceSystem;

public sealed partial class UIMapEditorSpawnToolPanel
{
    [Authored] internal UIButton _resetParamsButton = null!;
    [Authored] internal SceneObject _parametersPanel = null!;
    [Authored] internal Transform _parametersContainer = null!;

    private readonly List<UIPrimitiveParameterSlider> _parameterSliders = [];

    /// <summary>Raised with the name of the measure whose slider was clicked.</summary>
    public event Action<string>? OnSliderClicked;

    private void ItemInjected(PrimitiveParams? primitiveParams)
    {
        // The old rows write to the measures they were made for, so they go before the new item is
        // dealt with.
        ClearSliders();
        _rotateVerticalButton.IsIgnoringButtonClicks = _spawnerTool.IsPlacingSpawner;
        _rotateVerticalButton.SetHighlighted(_spawnerTool.IsPlacingSpawner);

        bool hasMeasures = primitiveParams is not null && _spawnerTool.CurrentResourceEntity is PrimitiveEntity;
        _parametersPanel.SetActive(hasMeasures);
        if (hasMeasures)
            CreateSliders(primitiveParams!).Unawaited();
    }

    private async Task CreateSliders(PrimitiveParams parameters)
    {
        foreach (SliderField field in parameters.SliderFields)
        {
            SliderAttribute range = field.Slider;
            UIPrimitiveParameterSlider row = await _uiFactory.CreatePrimitiveParameterSlider(
                _parametersContainer, field.Name, range.Min, range.Max, field.Read(parameters), range.Label, range.WholeNumbers);
            // Hooked only after the factory has returned the row, so setting its first value does
            // not reach Change.
            row.Slider.ValueChanged += value => Change(parameters, field, value);
            row.OnClicked += id => OnSliderClicked?.Invoke(id);
            _parameterSliders.Add(row);
        }

        // Both radius rows must exist before their limit can be checked, hence after the loop.
        CheckSliderValueDependencies();
        _resetParamsButton.SetActive(true);
    }

    private void Change(PrimitiveParams parameters, SliderField field, float value)
    {
        // The measure is written first so that the ghost update finds the new value.
        field.Write(parameters, value);
        _spawnerTool.UpdateGhostParams();
        CheckSliderValueDependencies();
    }

    /// <summary>An inner radius can never be chosen larger than the outer one.</summary>
    private void CheckSliderValueDependencies()
    {
        // The match is by field name, so the arc block and the torus are limited as well as the
        // ring tube. With the outer slider at 0.4, the inner one's maximum becomes 0.4. Kinds that
        // lack either field are left alone.
        if (FindSlider(nameof(RingTubeParams.OuterRadius)) is { } outer && FindSlider(nameof(RingTubeParams.InnerRadius)) is { } inner
            && inner.Slider.Max != outer.Slider.Value)
            inner.Slider.Max = outer.Slider.Value;
    }

    private void ResetParams()
    {
        // An outer radius is declared before its inner one, so it is also reset first: from 0.3 it
        // returns to 1 before the inner one is set to 0.5.
        _spawnerTool.ResetParams();

        // From the defaults and not from the measures, which a slider may write to when another one moves its limit.
        foreach (SliderField field in _spawnerTool.CurrentPrimitiveParams?.SliderFields ?? [])
            FindSlider(field.Name)?.Slider.Value = field.Slider.DefaulValue;
    }

    private void ClearSliders()
    {
        _parameterSliders.ForEach(row => row.SceneObject.DestroyNow());
        _parameterSliders.Clear();
    }

    private UIPrimitiveParameterSlider? FindSlider(string id) => _parameterSliders.Find(row => row.Id == id);
}
