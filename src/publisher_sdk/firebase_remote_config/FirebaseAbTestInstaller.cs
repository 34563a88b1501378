/*
 * Joins two sets of remote keys into tests. The part of a key after its prefix is the id, so
 * AbTestName7 and AbTestGroup7 form one test with the id 7. UpdateABTestData hands the tests to
 * AbTestData, or an empty list when the status shows no fetched values or when reading fails.
 */
namespace OstrelSDK.Module.FirebaseRemoteConfig;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.RemoteConfig;
using Tarnwick.Providers;

/// <summary>Reads the A/B tests, each of which is a pair of remote keys with one id behind the two prefixes.</summary>
public sealed class FirebaseAbTestInstaller : AbTestInstallerBase
{
    public const string AbTestNamePrefix = "AbTestName";
    public const string AbTestGroupPrefix = "AbTestGroup";

    private const string LogLabel = FirebaseRemoteConfigService.LogLabel;

    protected override void UpdateABTestData()
    {
        bool hasFetched = RemoteConfig.Status is RemoteConfigStatus.Remotes or RemoteConfigStatus.Cached;
        ServiceLocator.Require<AbTestData>().SetAbTestData(hasFetched ? ReadTests() : []);
    }

    /// <summary>
    /// Called only for ids that have both keys, so a name without a group, or a group without a
    /// name, is left out with no warning.
    /// </summary>
    private static bool IsGiven(string text, string what, string id)
    {
        if (text.Length == 0)
            Ostrel.Logger.LogWarning($"{LogLabel} Test {what} for id {id} is null or empty");

        return text.Length > 0;
    }

    private ABTest[] ReadTests()
    {
        Ostrel.Logger.LogInfo($"{LogLabel} Ab test check");
        try
        {
            Dictionary<string, string> groups = ValuesById(AbTestGroupPrefix);
            // The spread runs the lazy query inside the try, so an exception from reading a value
            // is caught here and gives an empty list, not a partial one.
            return
            [
                .. from name in ValuesById(AbTestNamePrefix)
                   where groups.ContainsKey(name.Key) && IsGiven(name.Value, "name", name.Key) &&
                       IsGiven(groups[name.Key], "group", name.Key)
                   select new ABTest(name.Value, groups[name.Key]),
            ];
        }
        catch (Exception error)
        {
            Ostrel.Logger.LogError($"{LogLabel} Error occurs during name/group request {error}");
            return [];
        }
    }

    private Dictionary<string, string> ValuesById(string prefix) =>
        OutsideServices.Current.RemoteValues.KeysStartingWith(prefix).ToDictionary(key => key[prefix.Length..], RemoteConfig.GetString);
}
