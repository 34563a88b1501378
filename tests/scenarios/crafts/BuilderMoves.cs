/*
 * Gives craft scenarios the steps of a player in the editor: opening it, aiming, choosing and
 * placing parts, test driving and saving. OpenEditor starts a game and enters the editor scene,
 * and the other moves extend the PlayedGame it returns. Most of them send keys and clicks as a
 * player would, while AimFrom and PutInPlace reach into the scene directly. Seat, Parts and Links
 * search the scene on each call, so their results follow what was last built or restored.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Crafts;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Crafts;
using Tarnwick.Engine.Input;

/// <summary>What a player does in the craft editor.</summary>
internal static class BuilderMoves
{
    public static Chair Seat => Scene.Find<Chair>()!;

    public static List<InteractableObject> Parts => [.. Scene.FindAll<ResourceEntityHeader>().Select(header => header.InteractableObject!)];

    public static int Links => Scene.FindAll<PhysicalConnection>().Count;

    public static PlayedGame OpenEditor()
    {
        var game = PlayedGame.Start();
        game.Enter(game.Service<StaticDataService>().GetSceneByTag(SceneTag.CraftEditor)!);
        game.WaitForBuilder();
        return game;
    }

    extension(PlayedGame game)
    {
        public void WaitForBuilder()
        {
            // A hidden loading panel is not enough, since the craft may not be there yet; its
            // chair must exist too.
            game.RunUntil(
                () => Scene.Find<UIVehicleBuildingWindow>() is { _loadingPanel.IsShowed: false } && Scene.Find<Chair>() is not null);
            game.Run(0.6f);
        }

        public void AimFrom(Vector3 from, Vector3 target)
        {
            VehicleBuilding avatar = Scene.Find<VehicleBuilding>()!;
            // Avatar and camera are moved together, so that both are at the spot from which the
            // view is taken.
            avatar.Root.Position = from;
            avatar.Camera.ForcePose(from, Quaternion.Looking(target - from));
            game.RunFrames(3);
        }

        /// <summary>Looks at a face from a little to one side and above, and a little off its middle.</summary>
        public void AimAtFace(Vector3 point, Vector3 normal) =>
            game.AimFrom(point + normal * 2.6f + new Vector3(0.5f, 0.9f, 0.4f), point + new Vector3(0.04f).ProjectedOnPlane(normal));

        public void Choose(string category, ResourceEntity part)
        {
            game.Press(Key.C);
            game.Click(category);
            game.Click(part.Name.ToUpperInvariant());
            game.RunFrames(3);
        }

        public void PutInPlace(CraftPlan plan)
        {
            // The old parts go first, with a frame to take effect, so that they do not mix with
            // the loaded plan.
            Parts.ForEach(part => part.DestroySelf());
            game.RunFrames();
            game.Finish(Scene.Find<VehicleBuildingDataSaver>()!.Load(plan.ToRecord()));
        }

        public void StartDrive()
        {
            game.Press(Key.P);
            game.RunUntil(() => game.Controlled is Chair);
            game.Run(1f);
        }

        // Either key that leads back to the editor may be passed; the wait then covers the craft
        // being restored.
        public void EndDrive(Key wayBack = Key.B)
        {
            game.Press(wayBack);
            game.WaitForBuilder();
        }

        /// <summary>Walks up to a craft until its seat is offered, and gets in.</summary>
        public void TakeSeat(Chair seat)
        {
            game.LookAt(seat.Transform.Position);
            game.KeyDown(Key.W);
            game.WaitFor("DRIVER'S SEAT", seconds: 4f);
            // W is let go as soon as the prompt shows, before G, so the player does not walk on
            // past the seat.
            game.KeyUp(Key.W);
            game.Press(Key.G);
            game.RunUntil(() => game.Controlled == seat && seat.HasDriver, seconds: 2f);
        }

        public void SaveAs(string name)
        {
            game.Press(Key.F2);
            game.WaitFor("Save your craft");
            // Selects the name already in the field so that typing replaces it.
            game.Press(Key.LeftCtrl, Key.A);
            game.Type(name);
            game.Click("Confirm save");
            game.RunFrames(2);
        }
    }
}
