namespace Game.ExplodeableSystem;

/// <summary>Removes its object once the blast has had time to fade.</summary>
public sealed class ExplodeSelfDestroyer : ExplosionReactor
{
    [Authored] internal float _destroyAfter = 5f;

    public override string Name => "DESTROY SELF";

    public override void ExplodedReact(ExplosionData explosion) => SceneObject.Destroy(_destroyAfter);
}
