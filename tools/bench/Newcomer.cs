/*
 * Starts a game at a given drawing quality and the host's frame length, and can bring it into a
 * sandbox location and wait until it is playable.
 */
namespace Tarnwick.Bench;

using CodeBase.Infrastructure.Services;
using Game.Settings;
using Tarnwick.Data;
using Tarnwick.Testing;

/// <summary>Starts the game as the desktop program does: with no seed, and so on all cores.</summary>
internal static class Newcomer
{
    public static PlayedGame Start(int quality)
    {
        var game = PlayedGame.Start(new GameOptions { HasGpu = quality > 0 }, seed: Seed.None);
        // Applied after the start, as the settings need a service of the running game.
        new GraphicsSettings(game.Service<TimeService>()).ApplyQualityLevel(quality);
        game.FrameLength = 1f / Host.TargetFrameRate;
        return game;
    }

    public static PlayedGame StartIn(string location, int quality)
    {
        PlayedGame game = Start(quality);
        Enter(game, location);
        return game;
    }

    public static void Enter(PlayedGame game, string location)
    {
        // Single throws unless exactly one sandbox scene has this name.
        game.Enter(game.Service<StaticDataService>().GetAllSandboxScenesData().Single(scene => scene.Name == location));
        game.WaitForPlayer();
        game.WaitUntilPlayable();
    }
}
