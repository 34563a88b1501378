/*
 * Makes one random move at a time for the monkey. MakeAMove either types into a focused text field
 * or draws from the weighted table in Moves, lets some frames run and remembers the host the
 * player is then bound to. DestroyAHost later picks its victim from those remembered hosts. Every
 * choice draws on the one seeded _random, so an added, removed or reordered draw changes all that
 * follows for a seed.
 */
namespace Tarnwick.Scenarios.Reliability;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.UI;

/// <content>What it does at random.</content>
public sealed partial class Monkey
{
    /// <summary>Beyond this nothing more is dropped into the scene, or a long run would only measure a heap.</summary>
    private const int MostBodies = 600;
    private const int HostsRemembered = 4;

    /// <summary>
    /// None is left out because it stands for no key and pressing it would waste a move.
    /// </summary>
    private static readonly Key[] Keys = [.. Enum.GetValues<Key>().Where(key => key != Key.None)];
    /// <summary>
    /// W is listed twice, so it is drawn twice as often as any other key here.
    /// </summary>
    private static readonly Key[] HeldKeys = [Key.W, Key.W, Key.A, Key.S, Key.D, Key.Q, Key.E, Key.Space, Key.LeftShift];
    private static readonly string[] Texts = ["", "a", "My save", "../up", "CON", " . ", "a:b*c?", "-12.5", "1e40", new string('w', 300)];

    /// <summary>What the player controls, and what they have left of late.</summary>
    private readonly List<Component> _hosts = [];

    /// <summary>
    /// The weights add up to 104, and a move's chance is its weight out of that sum, so a new entry
    /// makes the others rarer.
    /// </summary>
    private (int Weight, Action Make)[] Moves => field ??=
    [
        (25, ClickAControl), (20, PressAShownKey), (10, PressAnyKey), (15, HoldKeys), (8, ClickSomewhere), (8, TurnTheView),
        (4, Drag), (2, TurnTheWheel), (6, DropSomething), (2, DestroyAHost), (4, () => _game.Run(Between(0.1f, 1.5f))),
    ];

    private void MakeAMove()
    {
        if (UiFocus.IsTyping && _random.Next(2) == 0)
        {
            string text = Pick(Texts);
            Note($"type \"{text[..Math.Min(text.Length, 10)]}\"");
            _game.Type(text);
            return;
        }

        // The roll runs from 0 to 103 and loses each weight in turn until it drops below zero. A
        // roll of 50 goes to 25, 5 and then -5, which picks PressAnyKey.
        int roll = _random.Next(Moves.Sum(move => move.Weight));
        Moves.First(move => (roll -= move.Weight) < 0).Make();
        _game.RunFrames(_random.Next(1, 12));
        if (_generation.Bound is { } host && !_generation.IsFlying && !_hosts.Contains(host))
            _hosts.Add(host);
    }

    private void ClickAControl()
    {
        if (UsableControls() is not { Count: > 0 } controls)
            return;

        UiRect control = Pick(controls);
        // The move is noted before the click, so that a failure the click causes has it in its
        // message.
        Note($"click {control.SceneObject.Name}");
        _clicked.Add(control.SceneObject.Name);
        _game.ClickAt(control.ScreenCenter);
    }

    private void PressAShownKey()
    {
        List<string> texts = UiSearch.VisibleTexts();
        if (Array.FindAll(Keys, key => texts.Contains(Keyboard.Caption(key))) is { Length: > 0 } shown)
            Press(Pick(shown));
    }

    private void PressAnyKey() => Press(Pick(Keys));

    private void HoldKeys()
    {
        // GetItems may draw the same key twice, and then only one is held.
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

    /// <summary>No player has this move, or the next. Clicks alone would seldom get as far as flying the helicopter.</summary>
    private void DropSomething()
    {
        if (KeyGate.IsShut || _generation.IsFlying || Scene.FindAll<Body>().Count > MostBodies || _generation.Bound is not { } host)
            return;

        Vector3 from = _generation.MiddleOf(host);
        // Only the yaw of the view is used, so looking up or down does not lift or sink the spot.
        Vector3 spot = from + Quaternion.FromAngles(0f, _game.View.Angles.Y, 0f) * Vector3.Forward * Between(1f, 6f);
        if (WorldChecks.IsClearOfScenery(from, spot))
            Note($"drop {_generation.Drop(spot, _random)}");
    }

    private void DestroyAHost()
    {
        _hosts.RemoveAll(host => !host.IsAlive());
        // The dead went first, so they take no places. Of six living hosts the two oldest are
        // dropped here.
        _hosts.RemoveRange(0, Math.Max(0, _hosts.Count - HostsRemembered));
        if (_hosts.Count == 0)
            return;

        Component victim = Pick(_hosts);
        (string name, Action befall) = Pick([.. _generation.FatesOf(victim)]);
        Note($"{name} {victim.SceneObject.Name}");
        befall();
    }

    private float Between(float least, float most) => least + _random.NextSingle() * (most - least);

    private Vector2 AnyPoint() => Host.ScreenSize * new Vector2(_random.NextSingle(), _random.NextSingle());
}
