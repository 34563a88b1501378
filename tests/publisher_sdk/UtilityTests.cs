namespace OstrelSDK.Tests;

using OstrelSDK.Module.Analytics.Filtering;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.RemoteConfig;
using Tarnwick.Providers.Web;

/// <summary>The SDK's small tools.</summary>
public sealed class UtilityTests
{
    [Theory]
    [InlineData(1.5f, "1.5")]
    [InlineData(1e30, "1E+30")]
    [InlineData(5_000_000_000, "5000000000")]
    [InlineData(2, "2")]
    [InlineData("é\n\"", "\"\\u00e9\\n\\\"\"")]
    public void JsonReadsWhatItWrites(object value, string json)
    {
        Assert.Equal(json, JsonUtility.Serialize(value));
        Assert.Equal(value, JsonUtility.Deserialize(json));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(204, true)]
    [InlineData(404, false)]
    public void AWebRequestSucceedsOnlyWithAGoodResponse(int code, bool expected)
    {
        using var rig = SdkRig.Started();
        bool? hasSucceeded = null;
        rig.Providers.Network.ResponseCode = code;
        WebRequestUtility.SendWebRequest("https://example.test", () => hasSucceeded = true, () => hasSucceeded = false);
        rig.RunFrames(3);
        Assert.Equal(expected, hasSucceeded);
    }

    [Theory]
    [InlineData("https://example.test/a b", true)]
    [InlineData("--help", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("file:///bin/sh", false)]
    public void OnlyWebAddressesAndDocumentsAreOpened(string url, bool expected) =>
        Assert.Equal(expected, new LocalLinkOpener(startsViewer: false).Open(url));

    [Fact]
    public void TheLocatorKeepsTheFirstBindingAndAnswersInBindingOrder()
    {
        using var rig = SdkRig.Launch();
        using var locator = new ServiceLocator();
        locator.Bind<EventsFilter>()?.FromInstance(new EventsFilter("first"));
        locator.Bind<IEventFilter>()?.FromMethod(() => new EventsFilter("second"));

        Assert.Null(locator.Bind<EventsFilter>());
        Assert.Null(locator.Resolve<EventFilter>());
        Assert.Equal(["first", "second"], locator.ResolveMany<IEventFilter>().SelectMany(filter => filter.GetBlockedEvents()));
    }

    [Fact]
    public void TheDataSaverRoundTripsDatesAndSurvivesBrokenText()
    {
        using var rig = SdkRig.Launch();
        var saver = new PreferencesDataSaver();
        var date = new DateTime(2031, 5, 6, 7, 8, 9, DateTimeKind.Utc);
        saver.SetDate("date", date);
        saver.SetString("broken", "{");
        rig.ExpectError("from key \"broken\"");

        Assert.Equal((date, DateTimeKind.Utc), (saver.GetDate("date"), saver.GetDate("date").Kind));
        Assert.Equal(date, saver.GetDate("broken", date));
        Assert.Null(saver.Get<EventConfig>("broken"));
    }
}
