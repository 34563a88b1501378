using Tarnwick.Engine.UI;

/// <summary>A hint that a list goes on. It shows while the scrollbar's value is above the threshold.</summary>
public sealed class UIScrollArrow : Component
{
    [Authored] internal Scrollbar _scrollbar = null!;
    [Authored] internal SceneObject _arrow = null!;
    [Authored] internal float _showArrowWhileValueLess;

    protected override void WhenEnabled()
    {
        Apply(_scrollbar.Value);
        _scrollbar.ValueChanged += Apply;
    }

    protected override void WhenDisabled() => _scrollbar.ValueChanged -= Apply;

    private void Apply(float value) => _arrow.SetActive(_showArrowWhileValueLess < value);
}
