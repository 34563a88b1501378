namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Rendering;

/// <summary>Takes a person out of the picture while a wall presses the camera into them. Their shadow stays.</summary>
public sealed class CloseUpVeil
{
    private const float Distance = 0.55f;

    private static readonly HumanBone[] Trunk = [HumanBone.Hips, HumanBone.Chest, HumanBone.Head];

    // Kept, as a weapon or a limb may have left the person by the time that the veil is lifted.
    private readonly List<Visual> _veiled = [];

    public void Follow(Humanoid person, Vector3 view)
    {
        if (!IsTooClose(person, view))
        {
            Lift();
        }
        else if (_veiled.Count == 0)
        {
            _veiled.AddRange(person.GetAllInChildren<SurfaceVisual>(includeInactive: true));
            _veiled.ForEach(static visual => visual.IsShadowOnly = true);
        }
    }

    public void Lift()
    {
        _veiled.ForEach(static visual => visual.IsShadowOnly = false);
        _veiled.Clear();
    }

    private static bool IsTooClose(Humanoid person, Vector3 view)
    {
        foreach (HumanBone bone in Trunk)
        {
            if (person.Animator.Bone(bone) is { } part && Vector3.Distance(view, part.Position) < Distance * person.Scale)
                return true;
        }

        return false;
    }
}
