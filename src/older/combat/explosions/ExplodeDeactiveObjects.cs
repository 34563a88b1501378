namespace Game.ExplodeableSystem;

/// <summary>Takes away what the blast has used up.</summary>
public sealed class ExplodeDeactiveObjects : ExplosionReactor
{
    [Authored] internal List<SceneObject> _deactivateObjects = [];

    public override string Name => "DEACTIVATE OBJECTS";

    public override void ExplodedReact(ExplosionData explosion) => _deactivateObjects.ForEach(static spent => spent.SetActive(false));
}
