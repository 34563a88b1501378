namespace Pelloran.Ironrut;

/// <summary>How the names of a battle and of its menu follow from each other.</summary>
public static class BattleScenes
{
    private const string MenuSuffix = "_Menu";
    private const string MenuNumber = "_00_";
    private const string BattleNumber = "_01_";

    internal static string CurrentName => SceneDirector.Current?.AssetName ?? "";

    public static string MenuOf(string battle) => battle.Replace(BattleNumber, MenuNumber) + MenuSuffix;

    public static string BattleOf(string menu) => menu.Replace(MenuSuffix, "").Replace(MenuNumber, BattleNumber);
}
