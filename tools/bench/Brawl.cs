/*
 * Stages a repeatable scene of play for benchmarks to measure. The constructor starts the town,
 * arms the player, and places the people and the cars; Play then advances the game frame by frame,
 * hands each frame to the caller's measure and turns the fire to the next person every 90 frames.
 * The frame counter lives on between calls of Play, so a warm-up call can be followed by a
 * measured one without restarting the order of targets. Dispose ends the game.
 */
namespace Tarnwick.Bench;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Weapons;
using Tarnwick.Engine.Input;
using Tarnwick.Testing;

/// <summary>Ordinary play: on the town square the player fires into twenty people, while three cars circle on the road.</summary>
internal sealed class Brawl : IDisposable
{
    private const int PeopleCount = 20;
    private const int CarCount = 3;
    private const int FramesBetweenTargets = 90;

    private readonly Humanoid[] _people;
    private int _frames;

    public Brawl(int quality)
    {
        Game = Newcomer.StartIn("Town", quality);
        Game.PickUp(Firearms.Rifle);
        // Needs Game to be set already, as SpawnPerson spawns through it.
        _people = [.. Enumerable.Range(0, PeopleCount).Select(SpawnPerson)];
        for (int i = 0; i < CarCount; i++)
        {
            Car car = Game.Spawn<Car>(Cars.All[i], new Vector3(i * 28f - 28f, 0.3f, 28f), yaw: 90f);
            car.RunEngine(true);
            (car.Acceleration, car.Horizontal) = (0.2f, 1f);
        }
    }

    public PlayedGame Game { get; }

    /// <summary>
    /// Looks at the people as they are now; it is not a running total of hits.
    /// </summary>
    public int PeopleHit => _people.Count(person => person.IsDead || person.IsRagdollFalling);

    /// <summary>Fires a burst at the next person, and gives what each frame of it measured.</summary>
    public List<T> Play<T>(int frames, Func<Action, T> measure)
    {
        List<T> measured = [];
        // Made once, outside the measured call. The measure has to invoke it, or the game does not
        // advance.
        Action frame = () => Game.RunFrames();
        for (int i = 0; i < frames; i++)
        {
            if (_frames++ % FramesBetweenTargets == 0)
                TurnToNextTarget();
            measured.Add(measure(frame));
        }

        return measured;
    }

    public void Dispose() => Game.Dispose();

    private void TurnToNextTarget()
    {
        // The button is released before it is pressed again, so each burst begins with a new
        // press. It then stays down until the next turn.
        InputQueue.MouseButton(MouseButton.Left, false);
        // The counter was already raised, so it reads 1, 91, 181 here and gives people 0, 1 and 2,
        // and starts over after 1,800 frames. The aim is taken once and does not follow the person
        // during the burst.
        Game.LookAt(_people[_frames / FramesBetweenTargets % PeopleCount].RagdollAnimator.Anchor.Body.Position);
        InputQueue.MouseButton(MouseButton.Left, true);
    }

    private Humanoid SpawnPerson(int index)
    {
        CharacterEntity[] townsfolk =
        [
            CharactersContent.Citizen, CharactersContent.Builder, CharactersContent.Doctor,
            CharactersContent.Chef, CharactersContent.Runner, CharactersContent.Granny,
        ];
        // Two rows of ten. Index 13, for example, is a Builder, as 13 % 6 = 1, at x = 3 * 1.5 - 7
        // = -2.5 and z = 2 - 11 = -9.
        return Game.Spawn<Humanoid>(
            townsfolk[index % townsfolk.Length], new Vector3(index % 10 * 1.5f - 7f, 0.2f, index / 10 * 2f - 11f), yaw: 180f);
    }
}
