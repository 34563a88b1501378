namespace Game.ExplosionSystem;

/// <summary>Leaves an object behind in the world, and removes it after a while.</summary>
public sealed class UnparentAndDestroy : ExplodeReactor
{
    [Authored] internal SceneObject _gameObject = null!;
    [Authored] internal float _destroyAfter;
    [Authored] internal bool _setActive;

    public override string Name => "UNPARENT AND DESTROY";

    public override void ReactOnExplode(ExplosionData explosionData)
    {
        if (!_gameObject.IsAlive())
            return;

        _gameObject.Transform.SetParent(null);
        if (_setActive)
            _gameObject.SetActive(true);
        _gameObject.Destroy(_destroyAfter);
    }
}
