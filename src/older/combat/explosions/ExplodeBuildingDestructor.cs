namespace Game.ExplodeableSystem;

/// <summary>Leaves buildings standing: this kind of charge cannot break them. It is on no template.</summary>
public sealed class ExplodeBuildingDestructor : ExplosionReactor
{
    public override string Name => "DESTROY BUILDINGS";

    public override void ExplodedReact(ExplosionData explosion)
    {
    }
}
