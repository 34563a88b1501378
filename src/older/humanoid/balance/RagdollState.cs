/// <summary>
/// Tells apart a ragdoll's four conditions, with Balanced, being zero, as the default.
/// </summary>
public enum RagdollState
{
    Balanced,
    Unbalanced,

    /// <summary>Getting up.</summary>
    Standing,
    Dead,
}
