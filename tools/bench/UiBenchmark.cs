/*
 * Times 300 rounds of scrolling the catalogue, running the engine and painting, with the pointer
 * resting on one card, and reports the median round and the painter's batches.
 */
namespace Tarnwick.Bench;

using Tarnwick.Engine.UI;
using Tarnwick.Scenarios.Showroom;
using Tarnwick.Testing;

/// <summary>What a catalogue of 200 cards costs the processor while it is being scrolled.</summary>
internal static class UiBenchmark
{
    private const int Runs = 300;

    [Benchmark("ui")]
    public static void Run(Report report)
    {
        using var engine = TestEngine.Start();
        ScrollView view = UiShowroom.Catalogue(cards: 200).SceneObject.GetInChildren<ScrollView>()!;
        var painter = new UiPainter();
        engine.Hover("Truck 1");

        report.Figure("ui.scroll_and_paint", Measure.MedianMilliseconds(Runs, ScrollAndPaint), "ms", limit: 4);
        // Batches is read after the timed rounds, because the painter has painted nothing before
        // them.
        report.Figure("ui.draw_calls", painter.Batches.Length, "calls", limit: 20);

        void ScrollAndPaint()
        {
            view.Position += new Vector2(0f, 5f);
            engine.RunFrames();
            painter.PaintFrame();
        }
    }
}
