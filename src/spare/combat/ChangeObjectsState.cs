using Game.ExplosionSystem;

/// <summary>Shows or hides objects when something explodes. It is on no template.</summary>
public sealed class ChangeObjectsState : ExplodeReactor
{
    [Authored] internal SceneObject[] _objects = [];
    [Authored] internal bool _state;

    public override string Name => "CHANGE OBJECTS STATE";

    public override void ReactOnExplode(ExplosionData explosionData)
    {
        foreach (SceneObject changed in _objects)
            changed.IfAlive()?.SetActive(_state);
    }
}
