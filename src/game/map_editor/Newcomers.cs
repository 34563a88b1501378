namespace CodeBase.Gameplay.MapEditor;

using CodeBase.Gameplay.Sandbox;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.UI;

/// <summary>Whatever comes into the world after this is made, of any kind. The screen's windows are no part of the world.</summary>
internal sealed class Newcomers
{
    private readonly HashSet<SceneObject> _before = [.. World()];

    /// <summary>At once, so that nothing has the rest of the frame in which to strike or explode.</summary>
    public void RemoveAll()
    {
        List<SceneObject> newcomers = [.. World().Where(candidate => !_before.Contains(candidate))];

        // Entities first let go of each other, and tell those who watch them.
        foreach (InteractableObject entity in newcomers.SelectMany(newcomer => newcomer.GetAll<InteractableObject>()))
            EntityRemoval.Remove(entity);

        newcomers.ForEach(newcomer => newcomer.IfAlive()?.DestroyNow());
    }

    private static IEnumerable<SceneObject> World() => Scene.Roots.Where(root => !root.OutlivesScenes).SelectMany(WorldUnder);

    private static IEnumerable<SceneObject> WorldUnder(SceneObject top) => top.Get<Canvas>() is null
        ? top.Transform.Children.SelectMany(child => WorldUnder(child.SceneObject)).Prepend(top)
        : [];
}
