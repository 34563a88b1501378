/*
 * Shared moves and lookups for the demo scenarios, driving a PlayedGame or searching the current
 * scene.
 */
namespace Tarnwick.Scenarios.Demos;

using Tarnwick.Engine.Input;
using Tarnwick.Testing;

/// <summary>A visitor's moves in a hall of exhibits.</summary>
internal static class Exhibits
{
    public static void GoOnTo(this PlayedGame game, string title)
    {
        game.Press(Key.PageDown);
        game.WaitFor(title);
        game.RunFrames(3);
    }

    public static void Choose(this PlayedGame game, Key offer, float thenSeconds)
    {
        game.Press(offer);
        game.Run(thenSeconds);
    }

    /// <summary>
    /// Throws with the type's name when nothing is found, so a scenario stops here and not at a
    /// later null.
    /// </summary>
    public static T The<T>() where T : class => Scene.Find<T>() ?? throw new InvalidOperationException($"There is no {typeof(T).Name}.");

    /// <summary>
    /// The name must exist in the scene, because a miss ends in a null reference.
    /// </summary>
    public static Transform Named(string name) => Scene.FindNamed(name)!.Transform;
}
