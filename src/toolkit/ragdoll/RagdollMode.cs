namespace Tarnwick.Toolkit.Ragdolls;

public enum RagdollMode
{
    /// <summary>Animation alone; the physical bones touch nothing.</summary>
    Off,

    /// <summary>Animation leads and the physical bones follow.</summary>
    Standing,

    /// <summary>Physics leads and the skin follows; the muscles pull towards the animation.</summary>
    Falling,

    /// <summary>As falling, but with slack muscles and no getting up.</summary>
    Sleep,
}
