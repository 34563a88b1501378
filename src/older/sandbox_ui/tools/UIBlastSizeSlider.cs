/*
 * Passes each change of the slider straight to the exploder's Size, so Construct must supply the
 * tool before the slider first moves.
 */
using Game.Older;
using Tarnwick.Engine.UI;

/// <summary>Sets how far the exploder's blast reaches.</summary>
public sealed class UIBlastSizeSlider : Component
{
    public const float Smallest = 0.5f;
    public const float Largest = 2f;

    [Authored] internal Slider _slider = null!;

    private ExploderTool _exploder = null!;

    public void Construct(Sandbox sandbox) => _exploder = sandbox.GetSandboxToolByType<ExploderTool>()!;

    protected override void WhenCreated() => _slider.ValueChanged += Resize;

    private void Resize(float size) => _exploder.Size = size;
}
