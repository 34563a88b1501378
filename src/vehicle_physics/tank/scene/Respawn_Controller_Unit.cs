/*
 * Handles what follows a tank's destruction while this top object itself stays in place.
 * MainBody_Destroyed_Linkage starts either a timed respawn or a timed removal, and the player's
 * key can cut the wait for a respawn short only when no automatic one is pending. Both respawn
 * routes meet in Respawn, which waits through SpawnSpot for a clear place and then swaps the
 * children for those of a fresh prefab copy.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;

/// <summary>On the top object of a tank whose hull is its child: replaces the wreck with a new tank, or clears it away.</summary>
public sealed class Respawn_Controller_Unit : PausableUnit
{
    public SceneObject? This_Prefab;
    public int Respawn_Times;
    public float Auto_Respawn_Interval = 10f;
    public bool Remove_After_Death;
    public float Remove_Interval = 30f;
    public Transform? Respawn_Point_Pack;

    /// <summary>The tank to keep away from.</summary>
    public Transform? Respawn_Target;

    private Pose respawnPose;
    private Routine? checking;
    private bool isAutoRespawning;
    private bool isSelected = true;

    public void Selected(bool isSelectedNow) => isSelected = isSelectedNow;

    public void Respawn()
    {
        // One check at a time, or two requests would spawn two tanks and spend two respawns.
        if (checking is not { IsRunning: true })
            checking = StartRoutine(Check_Spawning_Point());
    }

    public void MainBody_Destroyed_Linkage()
    {
        if (Respawn_Times > 0)
            StartRoutine(Auto_Respawn());
        else if (Remove_After_Death)
            StartRoutine(Remove_Tank(Remove_Interval));
    }

    public IEnumerator<Wait> Remove_Tank(float interval)
    {
        // The selected tank is left in the scene.
        if (isSelected)
            yield break;

        yield return Wait.Seconds(interval);
        // Sent before the destruction, so that ID_Manager_Unit can free the id and move the
        // selection on.
        SceneObject.Send(nameof(ID_Settings_Unit.Prepare_Removing));
        Transform.Root.SceneObject.Destroy();
    }

    protected override void EachFrame()
    {
        if (isSelected && General_Settings_Unit.Allow_Manual_Respawn)
            Manual_Respawn();
    }

    private void Manual_Respawn()
    {
        if (Keyboard.WentDown(General_Settings_Unit.Respawn_Key) && Respawn_Times > 0 && !isAutoRespawning)
            Respawn();
    }

    private IEnumerator<Wait> Auto_Respawn()
    {
        isAutoRespawning = true;
        yield return Wait.Seconds(Auto_Respawn_Interval);
        isAutoRespawning = false;
        Respawn();
    }

    private IEnumerator<Wait> Check_Spawning_Point()
    {
        // The lambda runs for each try and stores the whole pose while it returns the position, so
        // Spawn_Tank uses exactly the spot that was found clear.
        yield return Wait.For(SpawnSpot.WaitUntilClear(() => (respawnPose = Get_Farthest_Point().Pose).Position, Transform.Root));
        Spawn_Tank();
    }

    private Transform Get_Farthest_Point()
    {
        // With no living target to avoid, the tank comes back where this object stands.
        if (!Respawn_Target.IsAlive() || Respawn_Target.IsWreck() || Respawn_Target.GetInChildren<Body>() is not { } target)
            return Transform;

        // An empty pack gives null from MaxBy, and so falls back to this object too.
        return Respawn_Point_Pack?.Children.MaxBy(point => Vector3.Distance(point.Position, target.Position)) ?? Transform;
    }

    private void Spawn_Tank()
    {
        if (This_Prefab is null)
        {
            Log.Error("'The prefab for respawning is not assigned.");
            return;
        }

        Respawn_Times--;
        // Copied to a list here and below, because destroying or moving children changes the
        // collection being walked.
        Transform.Children.ToList().ForEach(child => child.SceneObject.DestroyNow());
        SceneObject copy = This_Prefab.Instantiate(respawnPose.Position, respawnPose.Rotation);
        // The parts must move over before the copy is destroyed, or they would go with it.
        copy.Transform.Children.ToList().ForEach(child => child.SetParent(Transform));
        copy.DestroyNow();
        // Wrecks.IsWreck reads the root's tag, so the new tank would count as destroyed until this
        // is cleared.
        Transform.Root.SceneObject.Tag = SceneObject.Untagged;
        // The new parts start out unselected; this makes ID_Settings_Unit broadcast the selection
        // to them.
        SceneObject.Send(nameof(ID_Settings_Unit.Respawned));
    }
}
