namespace Tarnwick.Toolkit.Ragdolls;

/// <summary>Something a ragdoll does that can be switched off.</summary>
public class RagdollFeature
{
    public bool IsEnabled { get; set; } = true;
}
