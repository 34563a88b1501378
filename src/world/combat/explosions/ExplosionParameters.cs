namespace Game.ExplosionSystem;

/// <summary>How far a blast reaches, what it finds there, and what counts as ground below it.</summary>
public sealed class ExplosionParameters : Asset
{
    [Authored] internal float _explodeRadius;
    [Authored] internal LayerMask _explodeLayerMask;
    [Authored] internal LayerMask _landLayerMask;
    [Authored] internal float _checkLandDistance;

    public float ExplodeRadius => _explodeRadius;

    public LayerMask ExplodeLayerMask => _explodeLayerMask;

    public LayerMask LandLayerMask => _landLayerMask;

    public float CheckLandDistance => _checkLandDistance;
}
