/*
 * Runs the review service in ten-second frames, first with a prompt that fails and then with one
 * that works, and counts log lines to see what it did.
 */
namespace Tarnwick.Gameplay.Tests;

using Tarnwick.Providers;

public sealed class ReviewServiceTests
{
    [Fact]
    public void AFailedLaunchIsTriedAgainAndASuccessfulOneNever()
    {
        using var engine = TestEngine.Start();
        engine.FrameLength = 10f;
        var store = new LocalReviewPrompt();
        ReviewService service = new SceneObject("review").Add(new ReviewService { _reviewManager = store });
        engine.Run(100f);
        store.Misbehaviour = Misbehaviour.Fails;
        engine.Run(600f);
        Assert.Equal(0, engine.CountLines("Review launched!"));

        store.Misbehaviour = Misbehaviour.None;
        // Two starts are expected in all: the failed first run and the first visit, which launches
        // the review. The second visit must add neither a start nor a launch.
        for (int visit = 0; visit < 2; visit++)
        {
            service.IsEnabled = false;
            service.IsEnabled = true;
            engine.Run(700f);
        }

        Assert.Equal((2, 1), (engine.CountLines("routine started"), engine.CountLines("Review launched!")));
    }
}
