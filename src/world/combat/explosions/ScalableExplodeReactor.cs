namespace Game.ExplosionSystem;

/// <summary>A reactor with a setting that grows with the thing that explodes.</summary>
public abstract class ScalableExplodeReactor : ExplodeReactor, IScalable
{
    public ScalableApplyScaleResult ApplyScale(ScalableApplyScaleArgs args)
    {
        Grow(args.ScaleChange);
        return ScalableApplyScaleResult.MakeDefault();
    }

    protected abstract void Grow(float ratio);
}
