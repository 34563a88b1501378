/*
 * Polls in a routine and answers from a flag. The routine, started on enabling, overlaps a sphere
 * around the humanoid every half second and sets the flag on a hit; Check only reads it. A hit
 * also ends the routine, so a target that walks off afterwards still counts as found.
 */
namespace Core.Systems.InteractableSystem.AI.Conditions;

using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Graphs;

/// <summary>Holds from the moment the target comes within striking reach, until the condition is enabled anew. It is in no graph.</summary>
public sealed class CanOverlapTarget : GraphCondition
{
    private const float CheckingPeriod = 0.5f;
    private const float Reach = 2f;

    private Routine? _checkingRoutine;
    private bool _foundTarget;

    public required Variable<Humanoid> Humanoid { get; init; }

    public required Variable<IAimTarget?> Target { get; init; }

    protected override bool Check() => _foundTarget;

    protected override void WhenEnabled() => _checkingRoutine = Owner.StartRoutine(KeepChecking());

    protected override void WhenDisabled() => _checkingRoutine?.Stop();

    private IEnumerator<Wait> KeepChecking()
    {
        _foundTarget = false;
        while (!_foundTarget)
        {
            yield return Wait.Seconds(CheckingPeriod);
            if (!Target.Value.IsAlive())
                continue;

            foreach (Collider near in Overlap.Sphere(Humanoid.Value.Animator.Transform.Position, Reach, LayerMask.All, Triggers.Ignore))
            {
                // The collider may sit on a child of the target, so the owner is looked up among
                // its parents and compared by reference.
                if (near.GetInParents<IAimTarget>() != Target.Value)
                    continue;

                Log.Info($"FOUND COLLIDER {near.SceneObject.Name}");
                _foundTarget = true;
            }
        }
    }
}
