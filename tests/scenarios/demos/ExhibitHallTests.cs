/*
 * Steps through a hall by paging, pressing digit keys at each stop, until the tour returns to its
 * first title.
 */
namespace Tarnwick.Scenarios.Demos;

using Tarnwick.Engine.Input;
using Tarnwick.Testing;

public sealed class ExhibitHallTests
{
    [Theory]
    [InlineData("puppet-lab", 9)]
    [InlineData("trials", 7)]
    public void EveryButtonCanBePressedTwiceWithoutAnErrorAndTheTourComesRound(string hall, int exhibits)
    {
        using var game = PlayedGame.StartAt(hall);
        for (int number = 1; number <= exhibits; number++)
        {
            // Integer division yields 0, 0, 1, 1 up to 5, 5, so Digit1 to Digit6 each get two
            // presses in a row.
            for (int press = 0; press < 12; press++)
                game.Choose(Key.Digit1 + press / 2, 0.05f);

            game.GoOnTo($"{number % exhibits + 1} of {exhibits}");
        }
    }
}
