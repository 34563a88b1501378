/*
 * Plays through the older main menu and checks its wardrobe, tasks, votes, coin shop, craft editor
 * and tester window. Each test gets its own PlayedGame, started at the menu by the field
 * initialiser and ended by Dispose, so progress made in one test is not held in another's
 * instance. Clicks and key presses drive the game, while private window fields and services are
 * read to check what the screen alone cannot show. UnreachableVoting takes the place of the voting
 * service where a count has to fail.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Services;
using CodeBase.UI.Crafts;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

public sealed class OlderMenuScenarios : IDisposable
{
    private readonly PlayedGame _game = PlayedGame.StartAt("older-menu");

    public void Dispose() => _game.Dispose();

    [Scenario("older-menu")]
    public void TheMenuLeadsToASandboxInTheChosenSkin()
    {
        _game.Click("ACCEPT");
        Assert.False(_game.Sees("Testing"));
        _game.Picture("title");

        _game.Click("WARDROBE");
        _game.Click("PILOT");
        // Clicking a card leaves the stored skin as it was, so Player is still selected until WEAR
        // IT is clicked.
        Assert.Equal(SkinID.Player, _game.Service<IPersistanceDataService>().GetSelectedPlayerSkin());
        _game.Click("WEAR IT");
        // Assert.Single also fails when two cards carry the dot, so the one worn before must have
        // lost it.
        Assert.Equal(SkinID.Pilot,
            Assert.Single(Scene.FindAll<UIWardrobeCharacterSkinButton>(), card => card._applyedDot.IsActive).SkinEntity.SkinID);
        Assert.True(Scene.Find<PlayerSkinPresentor>()!.playerSkins[SkinID.Pilot][0].IsActiveInScene);
        _game.Picture("wardrobe");

        _game.Click("GALLERY");
        _game.Click("BACKDROP");
        _game.Drag("Colour wheel", new Vector2(400f, 0f));
        Assert.Equal(0f, Scene.Find<UIPlayerSkinsPanel>()!.Require<Image>().Color.G, 0.02f);
        _game.Picture("gallery");
        _game.Press(Key.Escape);
        _game.Press(Key.Escape);

        _game.Click("PLAY");
        Assert.False(_game.Sees("ACCEPT"));
        _game.Click("SANDBOX");
        _game.WaitFor("Town");
        _game.Picture("sandboxes");
        _game.Click("Town");
        _game.WaitForScene("older-town");
        ChangeSkin kits = _game.OlderPlayer.BindedInteractable!.Root.GetInChildren<ChangeSkin>()!;
        // Lists the kits whose skins are all running. TrueForAll is true for an empty list, so a
        // kit without skins would be listed too and break the equality.
        Assert.Equal([SkinID.Pilot], kits._skins.Where(kit => kit.Value.TrueForAll(skin => skin.IsRunning)).Select(kit => kit.Key));
        // The test completes no task itself, so playing from the menu into the town must have done
        // it.
        Assert.True(_game.Service<IGameplayTasksService>().HasAnyCompletedTasks());
    }

    [Scenario("older-rewards")]
    public void ATaskIsRewardedOnceAndThenAVoteIsCastAndCoinsAreBought()
    {
        _game.Service<IGameplayTasksService>().CompleteTaskProgressByID(TaskID.GoToWork);
        SceneObject badge = Scene.Find<UITasksButton>()!._completed;
        Assert.True(badge.IsActive);
        _game.Click("TASKS");
        _game.WaitFor("0/1");
        _game.Click("GO TO WORK");
        _game.Picture("tasks");

        _game.Click("SPIN FOR COINS");
        _game.Run(0.3f);
        _game.Picture("roulette");
        int rewards = 0;
        // Subscribed after the task was completed above, so that change is not counted and the
        // total covers what happens from the claim onwards.
        _game.Service<IGameplayTasksService>().TaskStateChanged += _ => rewards++;
        UIButton take = Scene.Find<UITasksRewardWindow>()!._takeUsualReward;
        _game.Click("TAKE 40");
        // The kept reference lets the same button be clicked a second time, even if the window has
        // moved on. That click must not pay again.
        take.SimulateClick();
        _game.WaitFor("40 COINS");
        _game.Click("OK");
        _game.WaitFor("COMPLETED");
        // Completing a task that has already been paid for must neither light the badge nor offer
        // the reward again.
        _game.Service<IGameplayTasksService>().CompleteTaskProgressByID(TaskID.GoToWork);
        _game.RunFrames();
        Assert.False(badge.IsActive || _game.Sees("TAKE 40") || _game.Sees("SPIN FOR COINS"));
        Assert.Equal(1, rewards);
        _game.Press(Key.Escape);

        _game.Click("Coins");
        _game.Click("Vote");
        _game.WaitFor("0%");
        _game.Picture("voting");
        _game.Click("VOTE PICKUP");
        _game.WaitFor("Thanks for voting!");
        _game.Click("OK");

        // Five hundred is matched on the card's own count, and Single fails if no card or several
        // show it.
        Scene.FindAll<UICoinsShopCard>().Single(card => card._count.Text == "500")._buyButton.SimulateClick();
        _game.WaitFor("500 COINS");
        Assert.Equal(500, Assert.Single(Scene.Find<UICoinsPurshasedWindow>()!._coinsImages, pile => pile.Value.IsActive).Key);
        _game.Picture("coins");
    }

    [Scenario("older-notices")]
    public void SupportIsThankedAndAVoteThatCannotBeCountedSaysWhy()
    {
        _game.Click("Credits");
        _game.Click("SUPPORT US");
        _game.Run(0.3f);
        _game.Click("OK");

        // Bound before Vote is clicked, so the window that opens meets the failing service.
        SceneDirector.SceneContainer.BindInstance<IVotingService>(new UnreachableVoting());
        _game.Click("Vote");
        _game.WaitFor(UnreachableVoting.Reason);
        _game.Run(0.3f);
        _game.Picture("no-votes");
        _game.Click("OK");
        Assert.Null(Scene.Find<UIVotingWindow>());
    }

    [Fact]
    public void TheCoinPopsUpAfterHalfAMinuteAndPaysWhenCaught()
    {
        // Twenty-five seconds pass without the coin, which proves that it waits. The later wait
        // then covers the rest of the half minute.
        _game.Run(25f);
        Assert.False(_game.Sees("Catch the coin"));
        _game.WaitFor("Catch the coin");
        _game.Run(0.5f);
        _game.Click("Catch the coin");
        _game.WaitFor("200 COINS");
    }

    /// <summary>
    /// The first three inputs lie around one eighth: 0.12 pays 160, exactly 0.125 pays 80 and 0.13
    /// pays 120. The fourth, 0.38, pays 80 again, so a sum can belong to more than one stretch.
    /// </summary>
    [Fact]
    public void TheRoulettePaysByWhereThePointerIs() =>
        Assert.Equal([160, 80, 120, 80], ((float[])[0.12f, 0.125f, 0.13f, 0.38f]).Select(UITasksRewardWindow.AmountAt));

    [Scenario("older-craft-editor")]
    public void BuildLeadsToTheCraftEditorAndBack()
    {
        _game.Click("BUILD");
        _game.RunUntil(() => Scene.Find<UIVehicleBuildingWindow>() is { IsOpen: true }, seconds: 30f);
        // The pattern fails on null as well, so this waits for the saver to exist and then for its
        // default save to finish loading.
        _game.RunUntil(() => Scene.Find<CodeBase.Gameplay.Crafts.VehicleBuildingDataSaver>() is { DefaultSaveIsLoading: false });
        _game.Run(0.5f);
        _game.Press(Key.F);
        _game.Press(Key.Escape);
        _game.Click("MAIN MENU");
        _game.Click("Yes");
        _game.WaitForScene("older-menu");
    }

    [Scenario("older-tester")]
    public void ATesterCanSkipAdsAndWipeTheProgress()
    {
        IGameplayTasksService tasks = _game.Service<IGameplayTasksService>();
        _game.Finish(_game.Service<CodeBase.Infrastructure.Services.UIService>().OpenWindow<UITestingWindowOld>());
        _game.Click("Switches");
        _game.Click("Skip rewarded ads");
        Assert.True(_game.Service<AdvertisingService>().SkipRewards);
        Assert.False(_game.Sees("Take control of what is spawned"));

        // Two ways to wipe the progress are held to the same result. A task is completed before
        // each, so the second also has something to delete.
        Action[] wipes = [Scene.Find<UIMainMenuBootstraper>()!.DropAllData, Scene.Find<UIMainMenuWindowOld>()!.DeleteDataButtonClicked];
        foreach (Action wipe in wipes)
        {
            tasks.CompleteTaskProgressByID(TaskID.Sapper);
            wipe();
            Assert.False(tasks.HasAnyCompletedTasks());
        }
    }

    private sealed class UnreachableVoting : ServiceComponent, IVotingService
    {
        public const string Reason = "The counter is out of reach.";

        /// <summary>
        /// Fails the test if the window sends a vote although the count could not be fetched.
        /// </summary>
        public void SendVote(string entity) => Assert.Fail("A vote was sent.");

        /// <summary>
        /// The task itself succeeds and the failure travels inside the Vote, so the window has to
        /// look at Failed rather than catch an exception.
        /// </summary>
        public Task<Vote> GetVote(string entity) => Task.FromResult(new Vote(0, Failed: true, Reason));
    }
}
