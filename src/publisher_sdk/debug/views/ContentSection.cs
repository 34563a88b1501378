/*
 * Groups debug elements under a title, refreshes them together on request, and folds by switching
 * the layout's height, with _isFolded as the state that lasts while the section is disabled.
 */
namespace OstrelSDK.Module.Debug.DebugCore;

using OstrelSDK.Module.Debug.DebugElements.Base;
using Tarnwick.Engine.UI;

/// <summary>A titled group of elements, which can be folded down to a glimpse.</summary>
public sealed class ContentSection : Component
{
    private const float FoldedHeight = 100f;

    [Authored] internal LayoutSize _contentSizeFitter = null!;
    [Authored] internal Button _foldButton = null!;
    [Authored] internal Label _foldSignField = null!;
    [Authored] internal bool _isFolded;
    [Authored] internal Label _label = null!;
    [Authored] internal UiRect _container = null!;

    public string Label { get => _label.Text; set => _label.Text = value; }

    public UiRect Container => _container;

    public void UpdateElements() => _container.GetAllInChildren<DebugObjectWithStateUpdate>().ForEach(element => element.UpdateActivity());

    public void ToggleFold() => SetFolding(!_isFolded);

    public void SetFolding(bool isFolded)
    {
        _isFolded = isFolded;
        _foldSignField.Text = isFolded ? "+" : "-";
        // Folding pins the height to 100; unfolding passes null, so no fixed height is set.
        _contentSizeFitter.Height = isFolded ? FoldedHeight : null;
    }

    protected override void WhenEnabled()
    {
        _foldButton.Clicked += ToggleFold;
        // Reapplies the stored state, so that the sign and the height agree with the authored or
        // last chosen value.
        SetFolding(_isFolded);
    }

    /// <summary>
    /// Removes the same method that WhenEnabled added; otherwise each re-enabling would add a
    /// handler, and two handlers would fold and unfold on one click.
    /// </summary>
    protected override void WhenDisabled() => _foldButton.Clicked -= ToggleFold;
}
