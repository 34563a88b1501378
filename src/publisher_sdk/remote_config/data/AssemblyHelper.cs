namespace OstrelSDK.Module.RemoteConfig;

using OstrelSDK.Module.Core;

/// <summary>Finds the classes that belong on the list of remote data types. Nothing uses it.</summary>
public static class AssemblyHelper
{
    private const string TestAssembly = "OstrelSDK.RemoteConfig.Tests";

    public static IEnumerable<Type> GetRemoteDataTypes() =>
        ReflectionUtility.GetTypes().Where(type => RemoteDataTypes.IsDataClass(type) && type.Assembly.GetName().Name != TestAssembly);
}
