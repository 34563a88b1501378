/// <summary>Chooses among the skin kits that a character's template carries, hidden.</summary>
public sealed class ChangeSkin : Component
{
    [Authored] internal CharacterAppearance _characterAppearance = null!;
    [Authored] internal Dictionary<SkinID, List<Skin>> _skins = [];

    /// <summary>A number without a kit leaves the character unseen.</summary>
    public void SetSkinByNumber(SkinID id)
    {
        List<Skin>? kit = _skins.GetValueOrDefault(id);
        _characterAppearance.SetSkinsKit(kit);
        kit?.ForEach(static skin => skin.IfAlive()?.SceneObject.SetActive(true));
    }
}
