using Game.InteractiveSystem;

/// <summary>A creature that fires from its eyes: a rail gun, which must be the second capability of its entity.</summary>
public sealed class Chicken : SkibidiBody
{
    [Authored] internal SkibidiRayEyes _skibidiEyes = null!;

    public Railgun? Eyes { get; private set; }

    public override Game.WeaponSystem.IShootable CurentShootable => _skibidiEyes;

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        Eyes = initData.Interactives.ElementAtOrDefault(1) as Railgun;
    }

    protected override void FireOnce()
    {
        if (Eyes is null)
            return;

        (Vector3 start, Vector3 direction) = LineOfFire(Eyes.ShotPosition);
        Eyes.Shot(start, direction);
    }

    protected override void CeaseFire() => _skibidiEyes.StopShooting();
}
