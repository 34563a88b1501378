/// <summary>The skins that an entity wears, which are shown and hidden together.</summary>
public interface IAppearance
{
    List<Skin>? CurentSkins { get; }

    void SetSkinsKit(List<Skin>? skins);

    List<Skin> GetSkinsByMaterial(PaintMaterialType type);

    void Show();

    void Hide();
}
