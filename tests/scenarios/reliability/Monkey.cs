/*
 * Drives a running game with random input and checks at intervals that it is still sound and can
 * still be played. Play and PlayAt start a game and hand it to the private Play, which owns it,
 * runs the wandering and turns a failure into a message with seed, time, scene and last moves.
 * Wander makes weighted moves until a check is due, then looks for numbers that are not finite
 * and, on the full tour, calls GetFree. The choices are drawn from one Random, so an added,
 * dropped or reordered draw changes what a seed does.
 */
namespace Tarnwick.Scenarios.Reliability;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>
/// Plays the game at random: keys, visible controls, the mouse. It fails on an exception, on a body or camera that is nowhere,
/// on a window that cannot be left and on a player who controls nothing. A seed always makes the same choices.
/// </summary>
public sealed class Monkey
{
    private const float SecondsBetweenChecks = 15f;
    /// <summary>
    /// Each try ends in half a second of play, so the player has about 30 s to get free.
    /// </summary>
    private const int TriesToGetFree = 60;
    private const int MovesRemembered = 12;

    /// <summary>Beyond this the scene is cleared of what was dropped into it, or a long run would only measure a heap.</summary>
    private const int MostBodies = 600;

    private static readonly Key[] Keys = [.. Enum.GetValues<Key>().Where(key => key != Key.None)];
    /// <summary>
    /// W stands twice and so is drawn twice as often as any other key.
    /// </summary>
    private static readonly Key[] HeldKeys = [Key.W, Key.W, Key.A, Key.S, Key.D, Key.Q, Key.E, Key.Space, Key.LeftShift];
    /// <summary>
    /// Awkward as names and as numbers: empty, a path upwards, a reserved Windows name, forbidden
    /// characters, a value beyond float's range, and sheer length.
    /// </summary>
    private static readonly string[] Texts = ["", "a", "My save", "../up", "CON", " . ", "a:b*c?", "-12.5", "1e40", new string('w', 300)];

    private static readonly ResourceTag[] Droppable =
        [ResourceTag.Creature, ResourceTag.Vehicle, ResourceTag.Weapon, ResourceTag.Prop, ResourceTag.Cloth];

    private readonly PlayedGame _game;
    private readonly Random _random;
    private readonly Queue<string> _lastMoves = [];
    private readonly HashSet<string> _clicked = [];
    private readonly (int Weight, Action Make)[] _moves;

    private Monkey(PlayedGame game, int seed)
    {
        (_game, _random) = (game, new Random(seed));
        // The weights add up to 100, so each reads as a percentage.
        _moves =
        [
            (25, ClickAControl), (20, PressAShownKey), (10, PressAnyKey), (15, HoldKeys), (8, ClickSomewhere), (8, TurnTheView),
            (4, Drag), (2, TurnTheWheel), (4, DropSomething), (4, () => _game.Run(Between(0.1f, 1.5f))),
        ];
    }

    private static float Now => (float)Clock.RealTime;

    /// <summary>Shares the time out among all scenes. Where the monkey wanders from each is up to it.</summary>
    public static Report Play(int seed, float seconds) =>
        Play(PlayedGame.Start(seed: seed), seed, monkey => monkey.VisitEveryScene(seconds));

    /// <summary>Starts in a side scene. Those have many kinds of player, so only exceptions and lost bodies count there.</summary>
    public static Report PlayAt(string scene, int seed, float seconds) =>
        Play(PlayedGame.StartAt(scene, seed: seed), seed, monkey => monkey.Wander(seconds, afterEachCheck: () => { }));

    private static Report Play(PlayedGame started, int seed, Action<Monkey> play)
    {
        using PlayedGame game = started;
        // Logged errors are let through and reported as complaints, unless their text speaks of an
        // exception.
        game.ToleratesError = static text => !text.Contains("Exception", StringComparison.Ordinal);
        var monkey = new Monkey(game, seed);
        try
        {
            play(monkey);
        }
        catch (Exception failure)
        {
            // Read here because the game is disposed as soon as the exception leaves this method.
            string? scene = SceneDirector.Current?.AssetName;
            throw new InvalidOperationException(
                $"Seed {seed} failed at {Now:F1} s in {scene}, after: {string.Join(", ", monkey._lastMoves)}", failure);
        }

        return new Report(
            monkey._clicked.Count, [.. game.Lines.Where(line => line.Severity == LogSeverity.Error).Select(line => line.Text).Distinct()]);
    }

    /// <summary>
    /// NaN or infinity in one component carries over into the sum, so one test covers all three.
    /// </summary>
    private static bool IsFinite(Vector3 vector) => float.IsFinite(vector.X + vector.Y + vector.Z);

    /// <summary>
    /// A control that cannot be reached at its centre is left out, since that is where
    /// ClickAControl clicks.
    /// </summary>
    private static List<UiRect> UsableControls() =>
        UiSearch.Shown().FindAll(rect => rect.Get<Control>() is { IsUsable: true } && UiSearch.Reaches(rect, rect.ScreenCenter));

    private void VisitEveryScene(float seconds)
    {
        StaticDataService data = _game.Service<StaticDataService>();
        SceneTag[] kinds = [SceneTag.MainMenu, SceneTag.Sandbox, SceneTag.MapEditor, SceneTag.CraftEditor, SceneTag.StickmansEditor];
        SceneEntity[] scenes = [.. kinds.SelectMany(data.GetAllScenesByTag)];
        _random.Shuffle(scenes);
        foreach (SceneEntity scene in scenes)
        {
            Note($"enter {scene.Name}");
            _game.Enter(scene);
            // Each scene's share starts after it was entered, so entering is not taken from it.
            Wander(seconds / scenes.Length, afterEachCheck: GetFree);
        }
    }

    private void Wander(float seconds, Action afterEachCheck)
    {
        for (float end = Now + seconds; Now < end;)
        {
            // With 40 s to go, checks fall due at about 15, 30 and 40 s; a move under way is
            // finished first, so each may come late.
            for (float check = MathF.Min(end, Now + SecondsBetweenChecks); Now < check;)
                MakeAMove();

            CheckThatAllIsFinite();
            afterEachCheck();
        }
    }

    private void MakeAMove()
    {
        // Typing takes only half the turns in a text field, so the other moves still get their
        // chance there.
        if (UiFocus.IsTyping && _random.Next(2) == 0)
        {
            string text = Pick(Texts);
            Note($"type \"{text[..Math.Min(text.Length, 10)]}\"");
            _game.Type(text);
            return;
        }

        int roll = _random.Next(_moves.Sum(move => move.Weight));
        // Each weight is taken off the roll until it falls below 0: a roll of 30 gives 5 after
        // ClickAControl and -15 after PressAShownKey, which is made. The roll starts below the
        // sum, so some move is always found.
        _moves.First(move => (roll -= move.Weight) < 0).Make();
        _game.RunFrames(_random.Next(1, 12));
    }

    private void ClickAControl()
    {
        if (UsableControls() is not { Count: > 0 } controls)
            return;

        UiRect control = Pick(controls);
        Note($"click {control.SceneObject.Name}");
        _clicked.Add(control.SceneObject.Name);
        _game.ClickAt(control.ScreenCenter);
    }

    private void PressAShownKey()
    {
        List<string> texts = UiSearch.VisibleTexts();
        // Looks for keys whose caption is a whole text on the screen, not part of one; without
        // such a key the move does nothing.
        if (Array.FindAll(Keys, key => texts.Contains(Keyboard.Caption(key))) is { Length: > 0 } shown)
            Press(Pick(shown));
    }

    private void PressAnyKey() => Press(Pick(Keys));

    private void Press(Key key)
    {
        Note($"press {key}");
        _game.Press(key);
    }

    private void HoldKeys()
    {
        // The draw may repeat a key, so one or two are held.
        Key[] keys = [.. _random.GetItems(HeldKeys, 2).Distinct()];
        Note($"hold {string.Join('+', keys)}");
        _game.Hold(keys, Between(0.1f, 1.2f));
    }

    private void ClickSomewhere()
    {
        MouseButton button = _random.Next(4) == 0 ? MouseButton.Right : MouseButton.Left;
        Note($"{button} button");
        if (!Cursor.IsCaptured)
            _game.MoveMouse(AnyPoint());

        _game.Hold(button, Between(0f, 0.6f));
    }

    private void TurnTheView()
    {
        if (Cursor.IsCaptured)
            _game.Look(Between(-90f, 90f), Between(-20f, 30f));
    }

    private void Drag()
    {
        Note("drag");
        _game.Drag(AnyPoint(), AnyPoint());
    }

    private void TurnTheWheel() => _game.Wheel(_random.Next(-5, 6));

    /// <summary>The one move that no player has. Clicks alone would seldom get as far as flying the helicopter.</summary>
    private void DropSomething()
    {
        // Above MostBodies no more is dropped; what already lies there stays.
        if (KeyGate.IsShut || Scene.FindAll<Body>().Count > MostBodies)
            return;

        // A NewPlayer with something bound is served from the older catalogue; otherwise a drop
        // needs the sandbox and a Humanoid under control.
        if (Scene.Find<NewPlayer>() is { BindedInteractable: { } played })
            DropAnOlderEntity(played.Place.Position + played.Place.Forward * Between(1f, 6f) + Vector3.Up);
        else if (_game.ActiveScene?.SceneTag == SceneTag.Sandbox && _game.Controlled is Humanoid)
            DropAnEntity();
    }

    private void DropAnOlderEntity(Vector3 place)
    {
        Game.Older.ResourceEntity entry = Pick(_game.Service<IStaticDataService>().GetAllEntitiesData());
        Note($"drop {entry.ResourceName}");
        EntitiesFactory factory = _game.Service<EntitiesFactory>();
        _game.Finish(entry is Game.Older.CharacterEntity
            ? factory.CreateCharacter(entry.ID, place, Quaternion.Identity, spawnDefaultGrabObject: true)
            : factory.CreateProp(entry.ID, place, Quaternion.Identity));
    }

    private void DropAnEntity()
    {
        // The tag is drawn before the entity, so a kind with few entries comes up as often as one
        // with many.
        ResourceEntity entry =
            Pick([.. _game.Service<StaticDataService>().GetEntitiesByTag(Pick(Droppable)).Where(UIEntitiesGrid.IsOffered)]);
        Note($"drop {entry.Name}");
        InteractableObject dropped = _game.Spawn(entry, _game.Ahead(Between(1f, 6f)) + Vector3.Up, Between(0f, 360f));
        if (_random.Next(2) == 0)
            dropped.TakeControl();
    }

    private void CheckThatAllIsFinite()
    {
        foreach (Body body in Scene.FindAll<Body>())
            Assert.True(
                IsFinite(body.Position) && IsFinite(body.Velocity), $"{body.Transform.Root.SceneObject.Name} has left the numbers.");

        // A scene without a main camera passes.
        Assert.True(Camera.Main is not { } camera || IsFinite(camera.Transform.Position), "The camera has left the numbers.");
    }

    /// <summary>Leaves every window as a player would, by Esc, by waiting, or by one of its buttons.</summary>
    private void GetFree()
    {
        for (int tried = 0; !IsFree(); tried++)
        {
            Assert.True(tried < TriesToGetFree, $"The player is stuck. The screen shows: {string.Join(" | ", UiSearch.VisibleTexts())}");
            // Two tries press Esc and the third clicks a control; with the gate open there is no
            // window to leave, so it only waits.
            if (KeyGate.IsShut && tried % 3 == 2)
                ClickAControl();
            else if (KeyGate.IsShut)
                Press(Key.Escape);

            _game.Run(0.5f);
        }
    }

    /// <summary>
    /// The key gate must be open in either case. With a PlayerManager, something must be under
    /// control or the sandbox controller active; without one, a single usable control is enough.
    /// </summary>
    private bool IsFree() => !KeyGate.IsShut && (Scene.Find<PlayerManager>() is { } player
        ? player.CurrentInteractableObjectController is not null || Scene.Find<SandboxGameplayController>() is { IsActive: true }
        : UsableControls().Count > 0);

    private void Note(string move)
    {
        _lastMoves.Enqueue(move);
        if (_lastMoves.Count > MovesRemembered)
            _lastMoves.Dequeue();
    }

    /// <summary>
    /// Needs at least one item: with none, the index 0 is out of range.
    /// </summary>
    private T Pick<T>(IReadOnlyList<T> items) => items[_random.Next(items.Count)];

    private float Between(float least, float most) => least + _random.NextSingle() * (most - least);

    private Vector2 AnyPoint() => Host.ScreenSize * new Vector2(_random.NextSingle(), _random.NextSingle());

    /// <param name="Controls">How many differently named controls were clicked.</param>
    /// <param name="Complaints">The errors that the game logged on purpose, such as a refusal.</param>
    public sealed record Report(int Controls, List<string> Complaints);
}
