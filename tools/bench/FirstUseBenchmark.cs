/*
 * Runs named actions one at a time in a fresh game and keeps the longest frame that each one
 * causes. Try reads each group in order and runs a use before it asks for the next, so a use may
 * rely on the state that the one before it left, such as an open window. The game and the screen
 * are shared by all groups, and what one group has used is no longer new to those after it.
 */
namespace Tarnwick.Bench;

using System.Reflection;
using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using Core.Systems.InteractableSystem;
using Game.ExplosionSystem;
using Tarnwick.Data;
using Tarnwick.Data.Characters;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Input;
using Tarnwick.Testing;

/// <summary>The longest frame that each thing causes when it is first used, in a new process with a fresh profile.</summary>
internal sealed class FirstUseBenchmark(PlayedGame game, Screen screen, Report report)
{
    private const double LongestFrame = 100;

    private static readonly ResourceTag[] Spawnable =
        [ResourceTag.Creature, ResourceTag.Vehicle, ResourceTag.Weapon, ResourceTag.Prop, ResourceTag.Cloth];

    [Benchmark("first-use")]
    public static void Run(Report report)
    {
        using var screen = new Screen();
        using PlayedGame game = Newcomer.StartIn("Plane", quality: 0);
        var benchmark = new FirstUseBenchmark(game, screen, report);
        // The moves come before the catalogue pages, whose first use puts the player into sandbox
        // mode.
        benchmark.Try("move", benchmark.Moves());
        benchmark.Try("window", benchmark.Windows());
        benchmark.Try("catalogue page", benchmark.CataloguePages());
        benchmark.Try("entry", benchmark.Entries());
        benchmark.Try("sound", benchmark.Sounds());
    }

    private void Try(string kind, IEnumerable<(string Name, Action Use)> uses)
    {
        // The uses run here, in their given order, and are sorted by time only once the last has
        // finished.
        List<(string Name, double Time)> stalls =
            [.. uses.Select(use => (use.Name, screen.LongestFrameOf(use.Use))).OrderByDescending(use => use.Item2)];
        // The worst is reported whatever its time, so a group must hold at least one use. The
        // others get a figure only above the limit: of 250, 120 and 40 ms, the first stands here,
        // the second gets a line of its own and the third is left out.
        report.Figure($"first use, worst {kind} of {stalls.Count} ({stalls[0].Name})", stalls[0].Time, "ms", LongestFrame);
        foreach ((string name, double time) in stalls.Skip(1).Where(stall => stall.Time > LongestFrame))
            report.Figure($"first use, {name}", time, "ms", LongestFrame);
    }

    private IEnumerable<(string, Action)> Moves() =>
    [
        ("run", () => game.Hold(Key.W, 0.3f)),
        ("jump", () => game.Hold(Key.Space, 1.5f)),
        ("punch", () => game.Hold(MouseButton.Left, 0.6f)),
        ("death", () => Remove(game.Spawn<Humanoid>(CharactersContent.Citizen, game.Ahead(4f)), after: person => person.Kill())),
        ("gore", () => Remove(
            game.Spawn<Humanoid>(CharactersContent.Citizen, game.Ahead(4f)), after: person => person.Explode(damage: 1000f))),
    ];

    private IEnumerable<(string, Action)> Windows()
    {
        // Each step starts from the window that the last one left: Escape opens the menu, the
        // button opens the settings, and two more presses of Escape go back through both.
        yield return ("pause menu", () => Press(Key.Escape));
        yield return ("settings", () => Click("SETTINGS"));
        yield return ("leaving the settings", () => Press(Key.Escape));
        yield return ("resuming", () => Press(Key.Escape));

        // Most windows cannot be opened out of their place, so these are only built and copied.
        foreach (Type window in typeof(UIWindow).Assembly.GetTypes().Where(type => Assets.ByAddress.Contains(type.Name)))
        {
            yield return (window.Name, () =>
            {
                Template.Build(() => Assets.ByAddress.Load<SceneObject>(window.Name)!
                    .Instantiate(null, null, copy => copy.SetActive(false))).DestroyNow();
                // This frame belongs to the use, so that work which building and destroying leave
                // for the next frame is timed as well.
                game.RunFrames();
            }
            );
        }
    }

    private IEnumerable<(string, Action)> CataloguePages()
    {
        yield return ("flying", game.EnterSandboxMode);
        yield return ("opening", () => Press(Key.C));
        // Reached only after the opening use has run, as the iterator goes on when the next use is
        // asked for. Looked up any earlier, the grid would be sought before the catalogue was
        // opened.
        foreach ((UIHighlightedButton category, UIPanel row) in Scene.Find<UISandboxEntitiesGrid>()!._selectCategoryButtons)
        {
            // The category has to be opened before its tabs can be clicked, so its key press is
            // yielded ahead of them.
            yield return (category.SceneObject.Name, () => Press(category.Require<KeyShortcut>().Key));
            foreach (UIHighlightedButton tab in ((UIEntitiesCategoryPanel)row)._selectCategoryButtons.Keys)
                yield return (tab.SceneObject.Name, () => Click(tab.SceneObject.Name));
        }

        yield return ("closing", () => Press(Key.Escape));
        yield return ("building", () => Press(Key.B));
        yield return ("landing", () => Press(Key.Tab));
    }

    /// <summary>
    /// An entry can be found under several tags, and without Distinct it would be timed again when
    /// it is no longer new. The spawning stands inside the action, so that building the entry
    /// counts towards its first use.
    /// </summary>
    private IEnumerable<(string, Action)> Entries() =>
        from entry in Spawnable.SelectMany(game.Service<StaticDataService>().GetEntitiesByTag).Distinct()
        where entry.PrefabReference.IsSet && !entry.LacksItsMod
        select (entry.Name, (Action)(() => Remove(game.Spawn(entry, game.Ahead(12f) + Vector3.Up * 0.5f), after: Use)));

    private IEnumerable<(string, Action)> Sounds()
    {
        SoundSource speaker = new SceneObject("Speaker").Add<SoundSource>();
        // Finds the clips by their property type. Of an array only the first take is played, so it
        // must not be empty.
        IEnumerable<SoundClip> clips = typeof(GameContent).Assembly.GetTypes()
            .SelectMany(type => type.GetProperties(BindingFlags.Public | BindingFlags.Static))
            .Where(property => property.PropertyType == typeof(SoundClip) || property.PropertyType == typeof(SoundClip[]))
            .Select(property => property.GetValue(null) is SoundClip[] takes ? takes[0] : (SoundClip)property.GetValue(null)!);

        return clips.Select(clip => (clip.AssetName, (Action)(() =>
        {
            speaker.PlayOnce(clip);
            game.RunFrames();
        })));
    }

    /// <summary>Fires a weapon, drives a vehicle, and blows up what is explosive.</summary>
    private void Use(InteractableObject entity)
    {
        // Held before a vehicle takes control, so that control can go back to the same person.
        Humanoid player = game.Player;
        if (entity is Vehicle)
        {
            entity.TakeControl();
            game.Hold(Key.W, 0.3f);
            player.TakeControl();
        }
        else if (entity is IGrabbable weapon and (RangeWeapon or MeleeWeapon))
        {
            game.Look(pitch: Maths.DeltaAngle(game.View.Angles.X, 0f));
            player.GrabItem(weapon);
            game.Run(0.6f);
            game.Hold(MouseButton.Left, 0.5f);
        }
        else
        {
            // An entity with nothing to explode is only spawned and removed.
            entity.GetInChildren<ExplodeableAccessor>()?.Explode();
        }
    }

    /// <summary>
    /// All of this is timed as one use, from the first frames after the spawning to those after the
    /// removal.
    /// </summary>
    private void Remove<T>(T entity, Action<T> after) where T : InteractableObject
    {
        game.Run(0.1f);
        after(entity);
        game.Run(0.3f);
        // The use may have destroyed the entity already, as an explosion can, so it is destroyed
        // only if it is still alive.
        entity.IfAlive()?.SceneObject.Destroy();
        game.RunFrames(2);
    }

    private void Press(Key key)
    {
        game.Press(key);
        // The wait is part of the use, so stalls shortly after the key press are caught, and the
        // next use starts from a settled window.
        game.Run(0.6f);
    }

    private void Click(string control)
    {
        game.Click(control);
        game.Run(0.6f);
    }
}
