/*
 * Plays through the map editor, the craft editor and the stickman creator in turn, and has Stalls
 * time the longest frame of each action. Do, Click and Press also run 0.6 s of frames after the
 * action, while Time covers the action alone. Each tour ends with Report, which empties the list
 * of steps for the next one. Within a tour the steps lean on those before them, so moving one can
 * leave a later click without its control.
 */
namespace Tarnwick.Bench;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Crafts;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Building;
using Tarnwick.Data.Crafts;
using Tarnwick.Data.Maps;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Input;
using Tarnwick.Scenarios;
using Tarnwick.Scenarios.MapEditor;
using Tarnwick.Testing;

/// <summary>Everything that there is to do in the three editors, once.</summary>
internal sealed class EditorUses(PlayedGame game, Stalls stalls)
{
    public void TryAll()
    {
        MapEditor();
        CraftEditor();
        StickmanCreator();
    }

    private void MapEditor()
    {
        game.EnterEditor();
        stalls.Do("a box", () => game.PlaceAt<PrimitiveInteractable>(new Vector3(-2f, 0f, 5f)));
        stalls.Do("shapes", () => game.Pick("Shapes", MapShapes.Torus));
        stalls.Do("a torus", () => game.PlaceAt<PrimitiveInteractable>(new Vector3(3f, 0f, 5f)));
        stalls.Press(Key.V);
        stalls.Click("Planks");
        stalls.Press(Key.F, Key.G);
        stalls.Click("Grass");
        stalls.Press(Key.B);
        stalls.Click("Night", "Sunset");
        stalls.Press(Key.Z);
        stalls.Do("blocks", () => game.Pick("Blocks", Blocks.BrickWall));
        stalls.Do("a wall", () => game.PlaceAt<BuildingPart>(new Vector3(0f, 0f, 11f)));
        stalls.Do("spawners", () => game.Pick("Spawners", MapSpawners.Vehicle, Cars.All[0]));
        stalls.Do("a spawner", () => game.PlaceAt<MapEditorSpawner>(new Vector3(7f, 0f, 0f)));
        stalls.Do("saving", () => EditorMoves.SaveAs(game, "Yard"));
        stalls.Time("playing", game.StartPlaying);
        stalls.Press(Key.F5, Key.F8);
        stalls.Click("Clear");
        // Asks for the name that the saving step used, so the two must match and saving must come
        // first.
        stalls.Do("loading", () => game.Load("Yard"));
        stalls.Press(Key.F6, Key.Escape);
        stalls.Report("map editor");
    }

    private void CraftEditor()
    {
        Enter(SceneTag.CraftEditor);
        // These frames run outside Stalls, so no figure includes them. The pattern also fails
        // while the window doesn't exist yet, so the wait covers both its creation and its loading
        // panel.
        game.RunUntil(() => Scene.Find<UIVehicleBuildingWindow>() is { _loadingPanel.IsShowed: false });
        stalls.Time("arriving", game.WaitForBuilder);
        stalls.Do("frame parts", () => game.Choose("Frame", CraftParts.Plate));
        stalls.Do("modules", () => game.Choose("Modules", CraftModules.Saw));
        stalls.Do("aiming", () => game.AimFrom(new Vector3(3f, 3f, 0f), new Vector3(0f, 0f, 4f)));
        stalls.Press(Key.F, Key.V, Key.B, Key.F3);
        stalls.Click("Ready-made", "LUMBERJACK", "Yes");
        // Starting the drive and half a second of driving form one step, whose figure is the
        // longest frame of the two together. Time adds no settling frames, so the drive ends right
        // after it.
        stalls.Time("driving", () =>
        {
            game.StartDrive();
            game.Hold(Key.W, 0.5f);
        });
        stalls.Time("ending the drive", () => game.EndDrive());
        stalls.Do("saving", () => BuilderMoves.SaveAs(game, "Mine"));
        stalls.Press(Key.M);
        stalls.Click("Upload");
        stalls.Press(Key.Escape);
        stalls.Click("Options", "Settings");
        stalls.Press(Key.Escape);
        stalls.Report("craft editor");
    }

    private void StickmanCreator()
    {
        Enter(SceneTag.StickmansEditor);
        stalls.Do("arriving", () => game.WaitFor("New face"));
        // Each name is a click and a step of its own. The 0.6 s after each lets the next control
        // appear, which makes about 3.6 s of game time for these six.
        stalls.Click("New face", "Dozy.png", "Open", "Save", "Save", "Play");
        stalls.Time("walking", () => game.Hold(Key.S, 0.5f));
        stalls.Press(Key.Escape);
        stalls.Click("Upload");
        stalls.Press(Key.Escape);
        stalls.Click("Load", "More");
        stalls.Report("stickman creator");
    }

    /// <summary>
    /// Loading the editor's scene is left out of the figures, since nothing here goes through
    /// Stalls. A scene must exist for the tag.
    /// </summary>
    private void Enter(SceneTag editor) => game.Enter(game.Service<StaticDataService>().GetSceneByTag(editor)!);
}
