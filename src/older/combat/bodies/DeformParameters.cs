/// <summary>The dent that an explosion makes.</summary>
public sealed class DeformParameters : Asset
{
    /// <summary>
    /// Authored on the asset; the public properties only read these three values.
    /// </summary>
    [Authored] internal float _deformRadius;
    [Authored] internal float _deformForce;
    [Authored] internal float _deformNoiseScale;

    public float DeformRadius => _deformRadius;

    public float DeformForce => _deformForce;

    public float DeformNoiseScale => _deformNoiseScale;
}
