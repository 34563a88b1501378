/*
 * Gives the resource path from which the console loads its templates, and an editor asset path
 * built on the package path.
 */
namespace OstrelSDK.Module.Debug;

/// <summary>Where the panel's templates are found.</summary>
public static class DebugConstants
{
    public const string DebugObjectsResourcesPath = "DebugObjects";
    public const string DebugModulePath = "Packages/com.ostrelsdk.module.debug";
    public const string DebugObjectsEditorPath = DebugModulePath + "/Editor/Files/DebugObjects.asset";
}
