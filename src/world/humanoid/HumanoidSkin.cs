namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Rendering;

/// <summary>Another look for a body, kept on hidden visuals of its template. All skins have the same bones in the same order.</summary>
public sealed class HumanoidSkin
{
    public Race Race { get; set; }

    public SkinnedVisual Renderer { get; set; } = null!;

    /// <summary>What its limbs look like once they are off, in the order of <see cref="Humanoid.InjuryLimbs"/>. May be empty.</summary>
    public List<SkinnedVisual> LimbRenderers { get; set; } = [];
}
