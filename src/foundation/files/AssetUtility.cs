/*
 * Treats asset paths as plain strings, trims names of cloned objects and loads two preview assets
 * from fixed paths. FixPath and CombinePath convert backslashes, but the parent and relative path
 * methods look for forward slashes only, so fix a path before passing it to them.
 */
using Tarnwick.Engine.Animation;

/// <summary>Asset paths, always with forward slashes, and the assets that previews need.</summary>
public static class AssetUtility
{
    public const string PreviewCameraPrefabPath = "StaticData/Other/PreviewCamera";
    public const string CharacterIdleAnimationClipPath = "StaticData/Other/Idle";

    private const string CloneSuffix = "(Clone)";

    public static string FixPath(string path) => path.Replace('\\', '/');

    /// <summary>
    /// A later part that is rooted discards those before it: "a" and "/b" give "/b".
    /// </summary>
    public static string CombinePath(params string[] parts) => FixPath(Path.Combine(parts));

    /// <summary>
    /// "a/b/c" gives "a/b". Without a slash the index is -1, raised to 0, so the result is empty.
    /// </summary>
    public static string GetParentPath(string path) => path[..Math.Max(path.LastIndexOf('/'), 0)];

    public static bool HasParentPath(string path) => GetParentPath(path).Length > 0;

    /// <summary>The path without the program's own folder.</summary>
    public static string MakeProjectRelativePath(string path) => path.Replace(FixPath(AppContext.BaseDirectory), "");

    /// <summary>
    /// Takes off one suffix per call: "Saw(Clone)(Clone)" becomes "Saw(Clone)".
    /// </summary>
    public static string? TryRemoveCloneSuffix(string? name) =>
        name is not null && name.EndsWith(CloneSuffix, StringComparison.Ordinal) ? name[..^CloneSuffix.Length] : name;

    public static void TryRemoveCloneSuffix(Component component) =>
        component.SceneObject.Name = TryRemoveCloneSuffix(component.SceneObject.Name)!;

    public static SceneObject LoadPreviewCameraPrefab() => Assets.ByPath.Load<SceneObject>(PreviewCameraPrefabPath)!;

    public static MotionClip LoadCharacterIdleAnimationClip() => Assets.ByPath.Load<MotionClip>(CharacterIdleAnimationClipPath)!;
}
