/*
 * Holds what headquarters and the AIs need to know of one tank: its side, its hull and its AI. It
 * joins the list of its side at the start and leaves it through Prepare_Removing, while Respawned
 * only looks the components up again.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

/// <summary>Reports its tank to the scene's headquarters.</summary>
public sealed class AI_Headquaters_Helper_Unit : Component
{
    /// <summary>How far above the hull's origin others look for it.</summary>
    public float Visibility_Upper_Offset = 1.5f;

    public AI_Unit? AI_Script { get; private set; }

    public ID_Settings_Unit? ID_Script { get; private set; }

    public Transform? Body_Transform { get; private set; }

    public void Respawned() => Get_Components();

    public void Prepare_Removing() => AI_Headquaters_Unit.Instance?.Remove_From_List(this);

    protected override void WhenStarted()
    {
        // Must come first, because headquarters picks the list by ID_Script.
        Get_Components();
        AI_Headquaters_Unit.Instance?.Receive_Helpers(this);
    }

    private void Get_Components() =>
        (ID_Script, Body_Transform, AI_Script) = (Get<ID_Settings_Unit>(), GetInChildren<Body>()?.Transform, GetInChildren<AI_Unit>());
}
