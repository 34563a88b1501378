namespace Pelloran.Ironrut;

/// <summary>How the kit tells a destroyed tank, and its shells, from a living one: by the tag of the root.</summary>
public static class Wrecks
{
    public const string Tag = "Finish";

    public static bool IsWreck(this Transform part) => part.Root.SceneObject.Tag == Tag;
}
