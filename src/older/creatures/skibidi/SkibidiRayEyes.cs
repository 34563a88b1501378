/*
 * Works two SkibidiRay beams and one sound as a single light: Shot and StopShooting switch all
 * three together. Aiming is separate, so whoever lights the beams must also call
 * SetTargetPosition, and again whenever the eyes or the target move.
 */
using Tarnwick.Engine.Audio;

/// <summary>A pair of eye beams and their hum. They only show a shot: something else does the harm.</summary>
public sealed class SkibidiRayEyes : Component, Game.WeaponSystem.IShootable
{
    [Authored] internal SkibidiRay _leftSkibidiRay = null!;
    [Authored] internal SkibidiRay _rightSkibidiRay = null!;
    [Authored] internal SoundSource _laserSource = null!;

    public event Action<Game.WeaponSystem.ShotData>? Shoted { add { } remove { } }

    public Transform ShotPosition { get; set; } = null!;

    public FirearmParameters FirearmParameters { get; set; } = new();

    public UIShotButtonViewType UIShotButtonViewType { get; set; }

    /// <summary>
    /// One eye answers for both, as they are switched as a pair here.
    /// </summary>
    public bool IsShining => _leftSkibidiRay.IsActive;

    public void Shot()
    {
        _laserSource.Play();
        _leftSkibidiRay.Activate();
        _rightSkibidiRay.Activate();
    }

    public void StopShooting()
    {
        _laserSource.Stop();
        _leftSkibidiRay.Deactivate();
        _rightSkibidiRay.Deactivate();
    }

    public void SetTargetPosition(Vector3 point)
    {
        _leftSkibidiRay.PointAt(point);
        _rightSkibidiRay.PointAt(point);
    }

    /// <summary>
    /// Does nothing, so a caller that holds this as an IShootable lights no beams by giving a
    /// position and direction.
    /// </summary>
    void Game.WeaponSystem.IShootable.Shot(Vector3 position, Vector3 direction)
    {
    }

    void IRestoreable.Restore()
    {
    }
}
