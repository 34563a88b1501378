namespace Core.Systems.InteractableSystem;

using Tarnwick.Toolkit.Painting;

/// <summary>Shows the wound of a lost limb on a model that still has it.</summary>
public sealed class TestApplyDismemberDamage : Component
{
    [Authored] internal PaintSurface _model = null!;
    [Authored] internal PaintPattern _paintFill = null!;

    public void ApplyDamage() => _model.Fill(_paintFill);
}
