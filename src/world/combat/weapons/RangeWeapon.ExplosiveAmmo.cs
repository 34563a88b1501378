/*
 * Adds an exploding reactor to the gun once its scale reaches ExplosiveAmmoScale, and takes it out
 * when the scale drops below. ApplyScale decides this at each change of scale, and
 * _explosiveAmmoIsEnabled keeps it from loading or unloading twice in a row.
 */
namespace Core.Systems.InteractableSystem;

using Game.ExplosionSystem;

// A gun that fires real bullets fires explosive ones in a giant's hands.
public partial class RangeWeapon
{
    public const string ExplosiveAmmoPath = "StaticData/Other/ExplosiveAmmo";

    private const float ExplosiveAmmoScale = 4f;

    private ExplodeAfterShot? _explosiveAmmoReactor;
    private bool _explosiveAmmoIsEnabled;

    public ScalableApplyScaleResult ApplyScale(ScalableApplyScaleArgs args)
    {
        // With both reactors present, a scale of 4 loads the charge and 3.9 unloads it.
        bool isWanted = args.Scale >= ExplosiveAmmoScale
            && Reactors.OfType<DealDamageAfterShot>().Any() && Reactors.OfType<PaintDecalAfterShot>().Any();
        if (isWanted && !_explosiveAmmoIsEnabled)
            LoadExplosiveAmmo();

        // Between the two, so that the charge hears of both the growing and the shrinking.
        foreach (IScalable scalable in Reactors.OfType<IScalable>())
            scalable.ApplyScale(args);

        if (!isWanted && _explosiveAmmoIsEnabled)
            UnloadExplosiveAmmo();
        return ScalableApplyScaleResult.MakeDefault();
    }

    private void LoadExplosiveAmmo()
    {
        // Kept after unloading, so growing again reuses the charge already instantiated.
        _explosiveAmmoReactor ??= new ExplodeAfterShot
        {
            Explodeable = Assets.ByPath.Load<SceneObject>(ExplosiveAmmoPath)!.Instantiate(Transform)
                .Require<Game.InteractiveSystem.InteractableObject>().GetInteractive<Explodeable>()!,
        };
        _explosiveAmmoIsEnabled = true;
        // WhenEnabled has initialised only what was in the list at the time, so a reactor that
        // joins later needs its own Init.
        _explosiveAmmoReactor.Init(this);
        Reactors.Add(_explosiveAmmoReactor);
    }

    private void UnloadExplosiveAmmo()
    {
        _explosiveAmmoIsEnabled = false;
        _explosiveAmmoReactor!.Dispose();
        Reactors.Remove(_explosiveAmmoReactor);
    }
}
