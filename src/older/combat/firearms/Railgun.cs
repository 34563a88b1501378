/*
 * Points the beams at the end of each shot and then plays them. Init records the muzzle's parent
 * and local pose, which Restore puts back, so Init must come first.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Fires an instant ray and draws it with beams.</summary>
public sealed class Railgun : RayGun
{
    [Authored] internal RailgunRay[] _rays = [];

    private MuzzleRest _muzzleRest;

    public override string Name => "RAILGUN";

    protected override Triggers Triggers => Triggers.Include;

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        _muzzleRest = MuzzleRest.Of(ShotPosition);
    }

    public void ApplyRays(Vector3 point)
    {
        foreach (RailgunRay ray in _rays)
            ray.Set(ray.Transform.Position, point);
    }

    public void Restore() => _muzzleRest.Return(ShotPosition);

    protected override void Land(ShotData shot)
    {
        // A miss has no hit point, so the beams end at full range: with a unit direction and a
        // distance of 50, 50 units from the start.
        ApplyRays(shot.ShotCollider is null ? shot.InitialPosition + shot.Direction * FirearmParameters.ShotDistance : shot.ShotPoint);
        foreach (RailgunRay ray in _rays)
            ray.Play();
    }
}
