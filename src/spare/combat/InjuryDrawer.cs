/*
 * Activates the meshes on enable, waits for the ragdoll, then subscribes to a PaintSender on each
 * bone. Paint on a bone raises PaintSignal, and Draw hands it to the meshes of the same material
 * type. Disabling undoes all of this except the senders, which stay on the bones for the next
 * enable.
 */
namespace CodeBase.Gameplay.Entities._Base;

using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>Routes paint that hits the bones of a ragdoll to the meshes of its body.</summary>
public sealed class InjuryDrawer : Component
{
    [Authored] internal RagdollRig _ragdollAnimator = null!;
    [Authored] internal List<PaintableMesh> _paintableMeshes = [];

    private readonly List<IPaintable> _paintables = [];
    private Routine? _waitingForRagdoll;

    protected override void WhenEnabled()
    {
        _paintableMeshes.ForEach(mesh => mesh.Activate());
        _waitingForRagdoll = StartRoutine(ListenToBones());
    }

    protected override void WhenDisabled()
    {
        // Stopped first, so a wait still pending cannot subscribe after the list is cleared.
        _waitingForRagdoll?.Stop();
        _paintables.ForEach(sender => sender.PaintSignal -= Draw);
        _paintables.Clear();
        _paintableMeshes.ForEach(mesh => mesh.IfAlive()?.Deactivate());
    }

    private IEnumerator<Wait> ListenToBones()
    {
        while (!_ragdollAnimator.IsReady)
            yield return Wait.NextFrame;

        foreach (Body bone in _ragdollAnimator.Bodies)
        {
            // Painters use the first sender on a bone, so there must never be a second.
            PaintSender sender = bone.SceneObject.GetOrAdd<PaintSender>();
            sender.PaintSignal += Draw;
            _paintables.Add(sender);
        }
    }

    /// <summary>
    /// The sender is not used: a hit on any bone goes to each mesh whose type matches.
    /// </summary>
    private void Draw(PaintData paintData, IPaintable sender)
    {
        foreach (PaintableMesh mesh in _paintableMeshes.Where(mesh => mesh.PaintMaterialType == paintData.PaintMaterialType))
        {
            mesh.Paint(paintData);
            Log.Info($"Painted {mesh}");
        }
    }
}
