/*
 * Wires a slider to a subclass's OnSliderUpdate and to the caller's callback, and lets one flag
 * decide both whether the slider responds and whether the whole object is shown.
 */
namespace OstrelSDK.Module.Debug.DebugElements.Base;

using Tarnwick.Engine.UI;

/// <summary>An element with a slider, which is shown only while it can be used.</summary>
public abstract class SliderBasedObject : DebugObjectWithStateUpdate
{
    [Authored] internal Slider _slider = null!;
    [Authored] internal Label _label = null!;
    [Authored] internal Label _valueTextField = null!;

    public virtual void Init(string label, Func<bool> activityCheck, Action<float>? onValueChanged)
    {
        ActivityCheck = activityCheck;
        _label.Text = label;
        _slider.ValueChanged += OnSliderUpdate;
        _slider.ValueChanged += onValueChanged;
        // Hands the subclass the starting value without waiting for a change; the caller's
        // callback is not run by this call.
        OnSliderUpdate(_slider.Value);
    }

    protected override void UpdateActivity(bool isActive)
    {
        _slider.IsInteractable = isActive;
        SceneObject.SetActive(isActive);
    }

    protected abstract void OnSliderUpdate(float value);
}
