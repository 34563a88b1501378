/*
 * Drives the map editor for the scenarios, mostly with the keys, captions and clicks that a player
 * would use. StartEditor gives a game that is ready for input, Pick chooses what to place, and
 * PlaceAt aims, places and hands back the new object. The moves keep no state of their own: they
 * look up scene objects and services when called. The editor must be entered before the other
 * moves can work.
 */
namespace Tarnwick.Scenarios.MapEditor;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Maps;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <summary>What a player does in the map editor.</summary>
internal static class EditorMoves
{
    public static List<PrimitiveInteractable> Shapes => Scene.FindAll<PrimitiveInteractable>();

    public static PlayedGame StartEditor()
    {
        var game = PlayedGame.Start();
        game.EnterEditor();
        return game;
    }

    public static UIPrimitiveParameterSlider Measure(string id) => Scene.FindAll<UIPrimitiveParameterSlider>().Single(row => row.Id == id);

    extension(PlayedGame game)
    {
        public MapEditorController Editor => game.Service<MapEditorController>();

        public MapEditorSpawnerTool Placer => game.Editor.GetToolByType<MapEditorSpawnerTool>()!;

        public List<LocationSaveFile> SavedMaps =>
            game.Service<FileManagementService>().GetAllMapEditorSaveFiles().FindAll(map => !map.HasAutosaveName);

        public void EnterEditor()
        {
            game.Enter(MapScenes.Editor);
            game.WaitFor("Measures");
            // Input given during a restore would meet a half-built map, so entering ends only when
            // the restore is over.
            game.RunUntil(() => !game.Service<SceneHandler>().IsRestoring);
            game.RunFrames(3);
        }

        // Moves the body and the camera together, then runs two frames so that the next key acts
        // on the new pose.
        public void Aim(Vector3 from, Vector3 target)
        {
            SandboxInteractable body = Scene.Find<SandboxInteractable>()!;
            body.Root.Position = from;
            body.Camera.ForcePose(from, Quaternion.Looking(target - from));
            game.RunFrames(2);
        }

        public void AimDownAt(Vector3 spot) => game.Aim(spot + new Vector3(0f, 7f, -5f), spot);

        /// <summary>Opens the catalogue, and clicks a category and then the cards.</summary>
        public void Pick(string category, params IResource[] cards)
        {
            game.Press(Key.C);
            game.Click(category);
            foreach (IResource card in cards)
                game.Click(card.Name.ToUpperInvariant());
            game.RunFrames(8);
        }

        /// <summary>Clicks the slider's track where the value lies.</summary>
        public void Slide(string id, float value)
        {
            Slider slider = Measure(id).Slider;
            game.RunFrames();
            // The left edge is the centre less half the track's width in the world. Going from
            // that edge to the centre covers half the track, hence the factor 2 and the unclamped
            // lerp: on a range of 0 to 10, the value 7.5 gives 1.5, halfway from centre to right
            // edge.
            Vector2 left = slider.Track!.ScreenCenter - Vector2.UnitX * slider.Track.Size.X * slider.Track.Transform.WorldScale.X / 2f;
            game.ClickAt(Maths.LerpUnclamped(left, slider.Track.ScreenCenter, 2f * Maths.InverseLerp(slider.Min, slider.Max, value)));
            game.RunFrames();
        }

        /// <summary>Presses F, and gives what appeared.</summary>
        public T Place<T>() where T : InteractableObject
        {
            // Listed before the key is pressed, so that Except can tell the new object apart.
            // Single fails if the key made more than one.
            List<T> before = Scene.FindAll<T>();
            game.Press(Key.F);
            game.RunUntil(() => Scene.FindAll<T>().Count > before.Count);
            game.RunFrames();
            return Scene.FindAll<T>().Except(before).Single();
        }

        public T PlaceAt<T>(Vector3 spot) where T : InteractableObject
        {
            game.AimDownAt(spot);
            return game.Place<T>();
        }

        public void SaveAs(string name)
        {
            game.Press(Key.F2);
            game.TypeInto("Map name", name);
            game.Click("Save map");
        }

        // Where the editor first asks a question, no restore is running yet, so this returns with
        // the question open and the caller must answer it.
        public void Load(string name)
        {
            game.Press(Key.F3);
            game.Click(name.ToUpperInvariant());
            game.RunUntil(() => !game.Service<SceneHandler>().IsRestoring);
            game.RunFrames(2);
        }

        public void StartPlaying()
        {
            game.Press(Key.F5);
            game.WaitFor("Stop");
            game.Run(1f);
        }
    }
}
