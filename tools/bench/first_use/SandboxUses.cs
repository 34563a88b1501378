/*
 * Enters one location and tries movement, the pause menu, the catalogue, the tools, every
 * spawnable entry and the sound clips, with Stalls timing the longest frame of each step. Only the
 * first use of a thing shows its full cost, so the order matters: what an earlier step has loaded
 * may be warm for a later one. Entries and Sounds build their lists from the game's data, while
 * the other tours follow fixed scripts. Remove wraps whatever is spawned to be used up, so that it
 * doesn't stay for the next step.
 */
namespace Tarnwick.Bench;

using System.Reflection;
using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using CodeBase.UI.Windows;
using Core.Systems.InteractableSystem;
using CodeBase.Gameplay.Entities.Beings;
using Game.ExplosionSystem;
using Tarnwick.Data;
using Tarnwick.Data.Building;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Props;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Input;
using Tarnwick.Testing;

/// <summary>Everything that there is to do in a location, once.</summary>
internal sealed class SandboxUses(PlayedGame game, Stalls stalls)
{
    private static readonly ResourceTag[] Spawnable =
        [ResourceTag.Creature, ResourceTag.Vehicle, ResourceTag.Weapon, ResourceTag.Prop, ResourceTag.Cloth];

    public void TryAll()
    {
        Newcomer.Enter(game, "Plane");
        Moves();
        PauseMenu();
        CataloguePages();
        Tools();
        Entries();
        Sounds();
    }

    private void Moves()
    {
        stalls.Time("run", () => game.Hold(Key.W, 0.3f));
        stalls.Time("jump", () => game.Hold(Key.Space, 1.5f));
        stalls.Time("punch", () => game.Hold(MouseButton.Left, 0.6f));
        // The citizen is spawned inside the timed action, so the figure covers its spawning and
        // removal as well as its death.
        stalls.Time("death", () => Remove(SpawnCitizen(), after: person => person.Kill()));
        stalls.Time("gore", () => Remove(SpawnCitizen(), after: person => person.Explode(damage: 1000f)));
        stalls.Report("moves");

        Humanoid SpawnCitizen() => game.Spawn<Humanoid>(CharactersContent.Citizen, game.Ahead(4f));
    }

    private void PauseMenu()
    {
        stalls.Do("a crate to save", () => game.Spawn(Breakables.Crate, game.Ahead(3f, right: -2f)));
        // Both calls come before any frame runs; the frames that follow in Do catch what the pause
        // sets off.
        stalls.Do("autosave on pause", () =>
        {
            Host.SetPaused(true);
            Host.SetPaused(false);
        });
        stalls.Press(Key.Escape);
        stalls.Click("SETTINGS");
        stalls.Press(Key.Escape);
        stalls.Click("New save");
        stalls.Do("saving", () =>
        {
            // Selects the text already in the field, so that the typed name replaces it and the
            // later click on "Tower" finds it.
            game.Press(Key.LeftCtrl, Key.A);
            game.Type("Tower");
            game.Press(Key.Enter);
        });
        stalls.Click("Load save", "Tower");
        // Relies on the click on "Tower" having highlighted that save: Single throws if no save,
        // or more than one, is highlighted.
        stalls.Do("deleting", () => game.ClickAt(
            Scene.FindAll<UILocationSaveDataButton>().Single(save => save.IsHighlighted)._deleteButton.Button.Rect.ScreenCenter));
        stalls.Click("Delete");
        stalls.Press(Key.Escape);
        stalls.Click("Change map");
        stalls.Press(Key.Escape);
        stalls.Report("pause menu and saving");
    }

    private void CataloguePages()
    {
        stalls.Time("flying", game.EnterSandboxMode);
        stalls.Press(Key.C);
        foreach ((UIHighlightedButton category, UIPanel row) in Scene.Find<UISandboxEntitiesGrid>()!._selectCategoryButtons)
        {
            stalls.Do(category.SceneObject.Name, () => game.Press(category.Require<KeyShortcut>().Key));
            // Tab names are read from the open row, so a new tab is covered without a change here.
            stalls.Click([.. ((UIEntitiesCategoryPanel)row)._selectCategoryButtons.Keys.Select(tab => tab.SceneObject.Name)]);
        }

        stalls.Press(Key.Escape);
        stalls.Report("catalogue");
    }

    private void Tools()
    {
        Vector3 spot = game.Ahead(6f, right: 3f);
        stalls.Do("spawning", () => game.SpawnFromCatalogue(Breakables.Crate, spot));
        stalls.Press(Key.X, Key.Slash, Key.Slash);
        stalls.Do("choosing a part", () => game.PickBuildingPart(Blocks.BrickWall));
        stalls.Press(Key.F, Key.X, Key.Tab);
        stalls.Report("tools");
    }

    private void Entries()
    {
        // Distinct keeps an entry that carries two of the tags from being spawned twice, when its
        // second turn would no longer be a first use.
        IEnumerable<ResourceEntity> entries = Spawnable.SelectMany(game.Service<StaticDataService>().GetEntitiesByTag).Distinct();
        foreach (ResourceEntity entry in entries.Where(entry => entry.PrefabReference.IsSet && !entry.LacksItsMod).ToList())
            stalls.Time(entry.Name, () => Remove(game.Spawn(entry, game.Ahead(12f) + Vector3.Up * 0.5f), after: Use));

        stalls.Report("entries");
    }

    private void Sounds()
    {
        SoundSource speaker = new SceneObject("Speaker").Add<SoundSource>();
        // Only the first take of an array is played, so three takes make one step; an empty array
        // would throw. The query is lazy, so each property is read between the timed steps, not
        // within them.
        IEnumerable<SoundClip> clips = GameContent.ContentTypes
            .SelectMany(type => type.GetProperties(BindingFlags.Public | BindingFlags.Static))
            .Where(property => property.PropertyType == typeof(SoundClip) || property.PropertyType == typeof(SoundClip[]))
            .Select(property => property.GetValue(null) is SoundClip[] takes ? takes[0] : (SoundClip)property.GetValue(null)!);

        foreach (SoundClip clip in clips)
        {
            stalls.Time(clip.AssetName, () =>
            {
                speaker.PlayOnce(clip);
                // Screen mixes sound when a frame ends, so the clip must get a frame within its
                // own step.
                game.RunFrames();
            });
        }

        stalls.Report("sounds");
    }

    /// <summary>Takes over and moves what can be controlled, fires a weapon, and blows up what is explosive.</summary>
    private void Use(InteractableObject entity)
    {
        // Fetched before control passes to the entity, so that the same body can take it back
        // afterwards.
        Humanoid player = game.Player;
        if (entity is Vehicle or Being or Animal or TestBall)
        {
            entity.TakeControl();
            game.Hold(Key.W, 0.3f);
            game.Hold(MouseButton.Left, 0.2f);
            player.TakeControl();
        }
        else if (entity is IGrabbable weapon and (RangeWeapon or MeleeWeapon))
        {
            // Turns by the difference between the present pitch and level: a pitch of 30 gives a
            // turn of -30.
            game.Look(pitch: Maths.DeltaAngle(game.View.Angles.X, 0f));
            player.GrabItem(weapon);
            game.Run(0.6f);
            game.Hold(MouseButton.Left, 0.5f);
        }
        else
        {
            // Anything else, including what can be grabbed but is no weapon, is left alone unless
            // it has something to explode.
            entity.GetInChildren<ExplodeableAccessor>()?.Explode();
        }
    }

    /// <summary>
    /// Runs wholly within the caller's timed step, so the destruction counts too. The type
    /// parameter lets the caller use members such as Kill without a cast.
    /// </summary>
    private void Remove<T>(T entity, Action<T> after) where T : InteractableObject
    {
        game.Run(0.1f);
        after(entity);
        game.Run(0.3f);
        // The use may have destroyed the entity already, as an explosion can, and then there is
        // nothing left to remove.
        entity.IfAlive()?.SceneObject.Destroy();
        game.RunFrames(2);
    }
}
