/*
 * Runs a custom map card through its download. The test wires the card's fields by hand to toolkit
 * widgets, gives it the game's services and then a map entity, and clicks as a player would.
 * Clicks on the card count only after the fetch button has gone.
 */
namespace Tarnwick.Gameplay.Tests;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

public sealed class CustomMapCardTests
{
    [Fact]
    public void ACardShowsItsRatingAndTakesPressesOnlyOnceItIsDownloaded()
    {
        using var game = PlayedGame.Start();
        ButtonNode look = Ui.Card();
        var card = new UIWorkshopLocationButton
        {
            _locationImage = look.Icon,
            _locationName = look.Caption,
            _stars = [Ui.Picture(), Ui.Picture(), Ui.Picture()],
            _fullStar = Icons.Check,
            _shallowStar = Icons.Close,
            _loadingBlocker = Ui.Spinner().Hidden(),
        };
        // The out argument fills a field of the card, so the button must exist before Construct is
        // called.
        Node download = Ui.Button("Fetch").AsHighlighted(out card._downloadButton);
        Ui.Window("Custom maps", 400f, look.Height(200f).AsButton(card), download).SortedAt(Theme.PopupOrder);
        card.Construct(game.Service<FileManagementService>(), game.Service<PersistentDataService>());
        card.Construct(new CustomSceneEntity { ID = "custom", Name = "Quarry", Rating = 2 });
        int presses = 0;
        card.ButtonClicked += _ => presses++;
        // A rating of 2 fills the first two stars and leaves the third shallow.
        Assert.Equal([Icons.Check, Icons.Check, Icons.Close], card._stars.Select(star => star.Sprite));

        game.Click("Fetch");
        game.Click("QUARRY");
        // The download is still running: the press is ignored and the blocker is showing.
        Assert.Equal((0, true), (presses, card._loadingBlocker.IsActive));

        game.RunUntil(() => !game.Sees("Fetch"), seconds: 3f);
        game.Click("QUARRY");
        // The finished download is also recorded in the preferences under the map's ID.
        Assert.Equal((1, 1), (presses, Preferences.GetInt("custom")));
    }
}
