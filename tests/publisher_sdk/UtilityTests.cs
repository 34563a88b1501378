/*
 * Exercises the SDK's helpers one by one: JSON, web requests, link opening, the service locator,
 * localization, the phone's native helpers, task deadlines and saved data. Tests that need running
 * services start a rig fully, others only launch one, and the JSON and link tests need none.
 * Results that arrive through callbacks or tasks are checked after the rig has run some frames or
 * seconds.
 */
namespace OstrelSDK.Tests;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Analytics.Filtering;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.RemoteConfig;
using Tarnwick.Engine.UI;
using Tarnwick.Providers;
using Tarnwick.Providers.Web;

/// <summary>The SDK's small tools.</summary>
public sealed class UtilityTests
{
    /// <summary>
    /// The values are compared as objects, so the number's type has to survive too: 2 comes back as
    /// an int, and 5000000000, which does not fit one, as a long.
    /// </summary>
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
        // Starts as null, so a request that calls neither callback fails the test for every code.
        bool? hasSucceeded = null;
        rig.Providers.Network.ResponseCode = code;
        WebRequestUtility.SendWebRequest("https://example.test", () => hasSucceeded = true, () => hasSucceeded = false);
        rig.RunFrames(3);
        Assert.Equal(expected, hasSucceeded);
    }

    /// <summary>
    /// The viewer is switched off, so only the returned verdict is tested and nothing opens on the
    /// machine. A space in a web address is accepted, while text like a command option, a script or
    /// a program's path is refused.
    /// </summary>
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
        // Bound under the interface, while the first filter is bound under its class. ResolveMany
        // finds both, because it also looks at bindings whose type implements the interface.
        locator.Bind<IEventFilter>()?.FromMethod(() => new EventsFilter("second"));

        Assert.Null(locator.Bind<EventsFilter>());
        // EventFilter is a different type from EventsFilter and has no binding, so the answer is
        // null and not an exception.
        Assert.Null(locator.Resolve<EventFilter>());
        Assert.Equal(["first", "second"], locator.ResolveMany<IEventFilter>().SelectMany(filter => filter.GetBlockedEvents()));
    }

    [Fact]
    public void ALabelFollowsTheLanguageAndFallsBackOnEnglish()
    {
        using var rig = SdkRig.Started();
        ILocalizationManager texts = SdkRig.Service<ILocalizationManager>();
        // The French text is blank, which counts as missing and makes the label show the English
        // one.
        texts.AddTranslations(new LocalizationModel(["en", "de", "fr"], [new EntryModel("play", ["Play", "Spielen", " "])]));
        // The key already has a German text, and the earlier one stays.
        texts.AddTranslation("play", Language.German, "Too late");
        texts.SetLanguage(Language.German);
        Label label = new SceneObject("Label").Add<Label>();
        // The key and the label are set before Add, so the localizer has them when it becomes part
        // of the object.
        label.SceneObject.Add(new TextLocalizer { _textKey = "play", _textComponent = label });
        Assert.Equal("Spielen", label.Text);

        texts.SetLanguage(Language.French);
        Assert.Equal("Play", label.Text);
    }

    [Fact]
    public void APhonesHelpersAnswerForTheDeviceAndKeepAPageClearOfItsNotch()
    {
        UiRect page = null!;
        using var rig = SdkRig.Started(prepare: rig =>
        {
            NativeClassTable phone = rig.Providers.Native;
            // The volume is a share of the maximum: 3 / 12 = 0.25.
            phone.Register(AndroidSoundUtility.ClassName, (method, _) =>
                method switch { "getVolume" => 3, "getMaxVolume" => 12, _ => null });
            // The left and bottom insets move the page's lower corner to (80, 30), and the right
            // and top ones take (10, 0) off its upper corner. The density of 2 leaves these
            // figures unscaled.
            phone.Register(AndroidScreenUtility.ClassName, (method, _) => method == "GetDensity"
                ? 2f
                : new Dictionary<string, int> { ["top"] = 0, ["right"] = 10, ["bottom"] = 30, ["left"] = 80 });
            phone.Register(AndroidUserData.ClassName, (_, arguments) =>
            {
                var proxy = (AndroidUserDataProxy)arguments[0]!;
                proxy.setCpuInfo("Abacus", "label", "Beads", 2, 1);
                // Sent after the processor's data, because the completion is what lets GetUserInfo
                // call back with the name.
                proxy.sendCompleted();
                return null;
            });

            SceneObject canvas = new SceneObject("Canvas").Add<Canvas>().SceneObject;
            (page = canvas.AddChild("Page").Add<Image>().Rect).Fill();
            canvas.Add(new CanvasSafeAreaApplier { _safeAreaTransforms = [page] });
        });

        var device = new UserAnalyticsInfo();
        string? processor = null;
        device.GetUserInfo(() => processor = device.CpuName);

        Assert.Equal(0.25f, SoundUtility.Volume);
        Assert.Equal("Abacus", processor);
        Assert.InRange(Vector2.Distance(new Vector2(80f, 30f), page.ScreenBounds.Min), 0f, 0.1f);
        Assert.InRange(Vector2.Distance(Host.ScreenSize - new Vector2(10f, 0f), page.ScreenBounds.Max), 0f, 0.1f);
    }

    [Fact]
    public void AWaitForATaskEndsWithItsResultOrAtItsDeadline()
    {
        using var rig = SdkRig.Launch();
        var answer = new TaskCompletionSource<int>();
        Task<int> hasty = answer.Task.TaskWithTimeoutAndException(TimeSpan.FromSeconds(1));
        Task<int> patient = answer.Task.TaskWithTimeoutAndException(TimeSpan.FromSeconds(3));
        // Two seconds lie between the deadlines of 1 and 3, so the result comes too late for the
        // first wait and in time for the second.
        rig.Run(2f);
        answer.SetResult(7);

        Assert.IsType<TimeoutException>(hasty.Exception?.InnerException);
        Assert.Equal(7, rig.Finish(patient));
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

        // The kind is checked separately because equality of DateTime values ignores it.
        Assert.Equal((date, DateTimeKind.Utc), (saver.GetDate("date"), saver.GetDate("date").Kind));
        Assert.Equal(date, saver.GetDate("broken", date));
        Assert.Null(saver.Get<EventConfig>("broken"));
    }
}
