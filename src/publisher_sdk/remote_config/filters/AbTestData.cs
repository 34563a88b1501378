namespace OstrelSDK.Module.RemoteConfig;

/// <summary>The A/B tests in which the remote service has put this player.</summary>
[RemoteConfigData(isPermanent: false)]
public sealed class AbTestData : AbstractRemoteData<AbTestData>
{
    public ABTest[] ABTests { get; private set; } = [];

    public int ActiveABTestsCount => ABTests.Length;

    public bool ActiveABTestsExist => ActiveABTestsCount > 0;

    /// <summary>A list in which a test lacks its name or its group is ignored whole.</summary>
    public void SetAbTestData(ABTest[] tests)
    {
        if (tests.Any(test => test.Name is null || test.Group is null))
            return;

        ABTests = tests;
        UpdateNotify();
    }

    protected override AbTestData GetInstance() => this;
}

/// <summary>A test, and the player's group in it.</summary>
public readonly record struct ABTest(string Name, string Group);
