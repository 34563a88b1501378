/*
 * Keeps one stack of dummies for each kind, made from the same prefab, and rewrites that kind's
 * label from the stack's count after each change. Destroying pops the stack, so the newest dummy
 * goes first.
 */
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.Puppets;

/// <summary>Drops standing and walking dummies into a scene and takes them out again, counting both kinds.</summary>
public sealed class SandboxSpawner : Component
{
    private static readonly Vector3 DropPoint = new(0f, 5f, 0f);

    [Authored] internal Label _standingDummiesText = null!;
    [Authored] internal Label _walkingDummiesText = null!;
    [Authored] internal SceneObject _dummyPrefab = null!;

    private readonly Stack<SceneObject> _standing = [], _walking = [];

    /// <summary>
    /// What makes a dummy a standing one is that its MotorFollower is switched off after the spawn;
    /// a prefab without one is still spawned and counted.
    /// </summary>
    public void SpawnStandingDummy() => Spawn(_standing, _standingDummiesText).GetInChildren<MotorFollower>()?.IsEnabled = false;

    public void SpawnWalkingDummy() => Spawn(_walking, _walkingDummiesText);

    public void DestroyStandingDummy() => DestroyLast(_standing, _standingDummiesText);

    public void DestroyWalkingDummy() => DestroyLast(_walking, _walkingDummiesText);

    private static void DestroyLast(Stack<SceneObject> dummies, Label count)
    {
        // With no dummies left, nothing is destroyed and the label stays as it is.
        if (!dummies.TryPop(out SceneObject? last))
            return;

        last.Destroy();
        count.Text = $"{dummies.Count}";
    }

    private SceneObject Spawn(Stack<SceneObject> dummies, Label count)
    {
        dummies.Push(_dummyPrefab.Instantiate(DropPoint, Quaternion.Identity));
        count.Text = $"{dummies.Count}";
        return dummies.Peek();
    }
}
