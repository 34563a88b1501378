/*
 * Sends event trees through the analytics service of a started game and checks both places where
 * they come out: the journal of the local provider and the line passed to OnEventSended. The
 * malformed trees go first, under the same name as the good tree, so the single journal entry and
 * the single line at the end also prove that no bad tree got through.
 */
namespace Tarnwick.Gameplay.Tests;

using CodeBase.Infrastructure.Services;
using Tarnwick.Providers;
using static CodeBase.Infrastructure.Services.AnalyticsEventParam;

public sealed class AnalyticsTests
{
    [Fact]
    public void ATreeReachesTheProviderWholeOrNotAtAll()
    {
        using var game = PlayedGame.Start();
        AnalyticsService analytics = game.Service<AnalyticsService>();
        List<string> lines = [];
        analytics.OnEventSended += (line, _) => lines.Add(line);

        (AnalyticsEventParam[] Tree, string Fault)[] malformed =
        [
            ([Chain("a", "b", "c", "d", "e")], "Key 'e' exceeds AppMetrica depth limit of 5"),
            ([P("a"), P("a", 1)], "Duplicate key 'a' at depth 1"),
            ([Chain("a", " ")], "Encountered empty key at depth 2"),
            ([P("a", (object?)null)], "Unsupported value type 'null' for key 'a'"),
            ([P("a", (short)1)], "Unsupported value type 'Int16' for key 'a'"),
        ];
        foreach ((AnalyticsEventParam[] tree, string fault) in malformed)
        {
            game.ExpectError(fault);
            analytics.SendNestedEvent(AnalyticsEventType.Other, "probe", tree);
            Assert.Equal(1, game.CountLines(fault));
        }

        analytics.SendNestedEvent(AnalyticsEventType.Other, "probe", P("<a>", P("x", 1.5f), P("y")));
        string payload = ((LocalProviders)OutsideServices.Current).Journal.Entries.Single(entry => entry.Name == "probe").PayloadText;
        Assert.Contains("{\"x\":1.5,\"y\":{}}", payload);

        // The angle brackets of the key must come out escaped, or rich text would read them as a
        // tag. Both leaves carry their whole path, so Top stands before x and again before y,
        // which has no value to show.
        const string Top = "<color=#9E9E9E> | </color><color=#00E5FF>&lt;a&gt;</color><color=#9E9E9E> > </color>";
        const string Leaf = "<color=#FFD600>x</color><color=#9E9E9E>=</color><color=#FFD600>1.5</color>";
        Assert.Equal([$"<color=#FFFFFF>probe</color>{Top}{Leaf}{Top}<color=#FFD600>y</color>"], lines);
    }
}
