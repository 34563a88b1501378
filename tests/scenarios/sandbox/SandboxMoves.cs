namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Sandbox;
using Tarnwick.Engine.Input;

/// <summary>What the sandbox's scenarios do again and again.</summary>
internal static class SandboxMoves
{
    /// <summary>Open ground on the plane.</summary>
    public static readonly Vector3 Spot = new(0f, 0f, -20f);

    /// <summary>Where the camera hovers, from what it looks at.</summary>
    public static readonly Vector3 Overlook = new(0f, 4f, -6f);

    public static ResourceEntity Ball => TestBalls.Ball;

    public static List<InteractableObject> Balls => PlayedGame.EntitiesOf(Ball.ID);

    extension(PlayedGame game)
    {
        public ResourceEntity FirstTagged(ResourceTag tag) =>
            game.Service<StaticDataService>().GetEntitiesByTag(tag).First(entity => !entity.Excluded);

        public void Overview(Vector3 target) => game.FlyTo(target + Overlook, target);

        /// <summary>Flies over the target with the spawn tool in hand.</summary>
        public SandboxSpawnerTool Choose(IResource resource, Vector3 target)
        {
            game.Overview(target);
            SandboxSpawnerTool tool = game.Tool<SandboxSpawnerTool>();
            tool.Activate();
            tool.InjectEntity(resource);
            game.RunFrames();
            return tool;
        }

        /// <summary>Presses a key of the spawn tool, and waits until the spawn has ended.</summary>
        public void PressAndSpawn(Key key = Key.F)
        {
            bool hasEnded = false;
            void End() => hasEnded = true;

            game.Tool<SandboxSpawnerTool>().EndSpawning += End;
            game.Press(key);
            game.RunUntil(() => hasEnded);
            game.Tool<SandboxSpawnerTool>().EndSpawning -= End;
        }
    }
}
