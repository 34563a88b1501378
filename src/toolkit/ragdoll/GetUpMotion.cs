namespace Tarnwick.Toolkit.Ragdolls;

/// <summary>How a body rises: with one of two animator states, if the animator has them, eased into from the pose it lay in.</summary>
public sealed class GetUpMotion : RagdollFeature
{
    public string FromFront { get; set; } = "GetUpProne";

    public string FromBack { get; set; } = "GetUpSupine";

    /// <summary>How far into the state it starts, 0 to 1.</summary>
    public float StartProgress { get; set; }

    public float BlendSeconds { get; set; } = 0.7f;
}
