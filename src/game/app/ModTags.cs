/// <summary>The tags that decide how a mod is played.</summary>
public static class ModTags
{
    public const string Map = "Map";
    public const string Stickman = "Stickman";
    public const string Craft = "Craft";
    public const string Monster = "Monster";
    public const string Monsters = "Monsters";
}
