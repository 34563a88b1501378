/*
 * Keeps helpers in two public lists, sorted by the relationship in their ID_Script.
 */
namespace Pelloran.Ironrut;

/// <summary>Knows the tanks of each side in a scene.</summary>
public sealed class AI_Headquaters_Unit : SceneUnit<AI_Headquaters_Unit>
{
    public List<AI_Headquaters_Helper_Unit> Friendly_Tanks_List { get; } = [];

    public List<AI_Headquaters_Helper_Unit> Hostile_Tanks_List { get; } = [];

    public void Receive_Helpers(AI_Headquaters_Helper_Unit helper) => SideOf(helper)?.Add(helper);

    public void Remove_From_List(AI_Headquaters_Helper_Unit helper) => SideOf(helper)?.Remove(helper);

    /// <summary>
    /// Looked up anew at each call, so a removal searches the list of the helper's relationship at
    /// that moment. Without an ID_Script, or with another relationship, null makes adding and
    /// removing do nothing.
    /// </summary>
    private List<AI_Headquaters_Helper_Unit>? SideOf(AI_Headquaters_Helper_Unit helper) => helper.ID_Script?.Relationship switch
    {
        ID_Settings_Unit.Friendly => Friendly_Tanks_List,
        ID_Settings_Unit.Hostile => Hostile_Tanks_List,
        _ => null,
    };
}
