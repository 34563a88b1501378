/*
 * Adds elements such as buttons, sliders and text lines to the panel. Create finds the leaf tab's
 * content and the section, and instantiates the template there. Elements that can refresh then
 * pass through Watch, which gives them their functions and, if there is an auto-update function,
 * puts them on one of the two lists that the console's coroutines poll. The overloads with an out
 * action pass no such function and leave refreshing to the caller.
 */
namespace OstrelSDK.Module.Debug;

using OstrelSDK.Module.Debug.DebugCore;
using OstrelSDK.Module.Debug.DebugElements;
using OstrelSDK.Module.Debug.DebugElements.Base;

/// <summary>
/// Creating elements in a section of a leaf tab. An element refreshes itself while its auto-update function says so,
/// or whenever the action that was handed out for it is called.
/// </summary>
public sealed partial class OstrelDebugConsole
{
    /// <summary>
    /// Returns null when the tab has no content, as for an unknown label or a group. Without
    /// isAutoUpdate, updateEveryFrame has no effect.
    /// </summary>
    public DebugButton? CreateButton(
        string tabName, string section, string label, Func<bool>? isAutoUpdate, Func<bool> isActive, Action? onClick,
        bool updateEveryFrame = false)
    {
        DebugButton? button = Watch(Create(_debugObjects.Button, tabName, section), isAutoUpdate, isActive, updateEveryFrame);
        button?.Init(label, onClick);
        return button;
    }

    /// <summary>
    /// The action handed out is null when no button could be made, so callers must allow for that.
    /// </summary>
    public void CreateButton(
        string tabName, string section, string label, Func<bool> isActive, Action? onClick, out Action? updateActivity) =>
        updateActivity = RefreshOf(CreateButton(tabName, section, label, null, isActive, onClick));

    public DebugSlider? CreateSlider(
        string tabName, string section, string label, SliderSetup sliderSetup, Func<bool>? isAutoUpdate, Func<bool> isActive,
        Action<float>? onChange, bool updateEveryFrame = false)
    {
        DebugSlider? slider = Watch(Create(_debugObjects.Slider, tabName, section), isAutoUpdate, isActive, updateEveryFrame);
        // Range and starting value are set before Init hands over onChange.
        slider?.SetupSlider(sliderSetup);
        slider?.Init(label, isActive, onChange);
        return slider;
    }

    public void CreateSlider(
        string tabName, string section, string label, SliderSetup sliderSetup, Func<bool> isActive, Action<float>? onChange,
        out Action? updateActivity) =>
        updateActivity = RefreshOf(CreateSlider(tabName, section, label, sliderSetup, null, isActive, onChange));

    /// <summary>
    /// This fixed line skips Watch, so it has no activity check and its text is not refreshed.
    /// </summary>
    public void CreateInfo(string tabName, string section, string label, string info) =>
        Create(_debugObjects.Info, tabName, section)?.DisplayInfo(label, info);

    public DebugInfo? CreateInfo(
        string tabName, string section, string label, Func<string> info, Func<bool>? isUpdateNeeded, bool updateEveryFrame = false)
    {
        // A text line has no inactive state, so its check is always true and serves only to let
        // each refresh through. The refresh inside Watch finds no text function yet; DisplayInfo
        // then stores it and reads the first text.
        DebugInfo? line = Watch(Create(_debugObjects.Info, tabName, section), isUpdateNeeded, () => true, updateEveryFrame);
        line?.DisplayInfo(label, info);
        return line;
    }

    public void CreateInfo(string tabName, string section, string label, Func<string> info, out Action? updateActivity) =>
        updateActivity = RefreshOf(CreateInfo(tabName, section, label, info, isUpdateNeeded: null));

    public DebugToggle? CreateToggle(
        string tabName, string section, string label, bool initialValue, Func<bool>? isAutoUpdate, Func<bool> isActive,
        Action<bool>? onChange, bool updateEveryFrame = false)
    {
        DebugToggle? toggle = Watch(Create(_debugObjects.Toggle, tabName, section), isAutoUpdate, isActive, updateEveryFrame);
        // The initial value is set before the toggle is given onChange, so setting it cannot call
        // the caller's action.
        toggle?.SetStatus(label, initialValue);
        toggle?.SetToggleAction(onChange);
        return toggle;
    }

    public void CreateToggle(
        string tabName, string section, string label, bool initialValue, Func<bool> isActive, Action<bool>? onChange,
        out Action? updateActivity) =>
        updateActivity = RefreshOf(CreateToggle(tabName, section, label, initialValue, null, isActive, onChange));

    public DebugStatus? CreateStatus(
        string tabName, string section, string label, bool initialValue, Func<bool>? isAutoUpdate, Func<bool> isActive,
        bool updateEveryFrame = false)
    {
        DebugStatus? status = Watch(Create(_debugObjects.Status, tabName, section), isAutoUpdate, isActive, updateEveryFrame);
        status?.SetStatus(label, initialValue);
        return status;
    }

    public void CreateStatus(
        string tabName, string section, string label, bool initialValue, Func<bool> isActive, out Action? updateActivity) =>
        updateActivity = RefreshOf(CreateStatus(tabName, section, label, initialValue, null, isActive));

    /// <summary>
    /// Dropdowns and input fields have no refresh, so nothing is returned; with an unknown tab the
    /// call only logs an error.
    /// </summary>
    public void CreateDropdown(
        string tabName, string section, string label, IEnumerable<string> options, int initial, Action<int>? onSelected) =>
        Create(_debugObjects.Dropdown, tabName, section)?.Init(label, options, initial, onSelected);

    public void CreateInputField(string tabName, string section, string label, string initial, Action<string>? onChanged) =>
        Create(_debugObjects.InputField, tabName, section)?.Init(label, initial, onChanged);

    /// <summary>
    /// The action is the parameterless UpdateActivity, which runs the activity check without asking
    /// the auto-update function or whether the element is visible.
    /// </summary>
    private static Action? RefreshOf(DebugObjectWithStateUpdate? element) => element is null ? null : element.UpdateActivity;

    private T? Create<T>(T template, string tabName, string sectionName) where T : Component
    {
        // FindContent has already logged the error, so callers just pass the null along.
        if (FindContent(tabName) is not { } content)
            return null;

        // Sections come into being on first use. Looking the name up first avoids the warning that
        // AddSection logs for an existing one.
        ContentSection section = content.ContentSections.GetValueOrDefault(sectionName) ?? _debugBuilder.AddSection(content, sectionName);
        return template.Instantiate(section.Container.Transform);
    }

    private T? Watch<T>(T? element, Func<bool>? isAutoUpdate, Func<bool> isActive, bool everyFrame) where T : DebugObjectWithStateUpdate
    {
        // InitUpdate calls isActive at once, so whatever that function reads must be ready before
        // the element is created.
        element?.InitUpdate(isAutoUpdate, isActive);
        // An element goes on exactly one list, or on none if it has no auto-update function.
        if (element is not null && isAutoUpdate is not null)
            (everyFrame ? _objectsToUpdateEveryFrame : _objectsToUpdateEveryInterval).Add(element);

        return element;
    }
}
