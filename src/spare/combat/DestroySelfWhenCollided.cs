/*
 * The first collision runs the callback, starts the destroying routine and disables the object's
 * own collider; a flag makes later ones do nothing.
 */
using Tarnwick.Engine.Physics;

public enum DestroyAfterType { Immediate, PhysicsStep, EndOfFrame, CustomTime }

/// <summary>Destroys its object on, or a while after, its first collision.</summary>
public sealed class DestroySelfWhenCollided : CollisionActor
{
    [Authored] internal DestroyAfterType _destroyAfterType;
    [Authored] internal float _timeToDestroyAfterCollided;
    [Authored] internal Callback _doWhenStartDestroying = new();

    private bool _hasCollided;

    public override void CollisionAction(Contact collision)
    {
        if (_hasCollided)
            return;

        // Set before the callback, so a collision reported while that runs is ignored.
        _hasCollided = true;
        _doWhenStartDestroying.Invoke();
        StartRoutine(Destroying());
        collision.OwnCollider.IsEnabled = false;
    }

    private IEnumerator<Wait> Destroying()
    {
        if (_destroyAfterType == DestroyAfterType.PhysicsStep)
            yield return Wait.PhysicsStep;
        else if (_destroyAfterType == DestroyAfterType.EndOfFrame)
            yield return Wait.EndOfFrame;

        // Only CustomTime passes the authored delay. The other types pass 0, two of them after
        // their wait above.
        SceneObject.Destroy(_destroyAfterType == DestroyAfterType.CustomTime ? _timeToDestroyAfterCollided : 0f);
    }
}
